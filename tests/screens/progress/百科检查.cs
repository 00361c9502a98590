/*
 * Checks the in-game encyclopedia: folding categories, searching, layout, and whether the numbers
 * it quotes match the rules. The constructor opens the panel from the side bar and keeps it for
 * the whole case, and Dispose demands an empty error list. Most cases go through 搜, which types a
 * word and runs one step, then read the title and text the panel shows. The last case skips the
 * screen and compares the entry data with values taken from the rule classes.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 百科检查 : IDisposable
{
    readonly 界面环境 环境 = new();
    readonly 百科面板控制器 面板;

    public 百科检查()
    {
        环境.按(界面环境.侧栏 + "百晓生按钮");
        面板 = Scene.Find<百科面板控制器>()!;
    }

    public void Dispose()
    {
        Assert.Empty(环境.游戏.Errors);
        环境.Dispose();
    }

    /// <summary>
    /// Worked out anew on each read, in tree order. Category headings are buttons too, so nodes
    /// named Header are left out.
    /// </summary>
    string[] 看得见的条目 => [.. 面板.大节点容器.GetAllBelow<Button>().Where(static 钮 => 钮.Shown && 钮.Node.Name != "Header").Select(static 钮 => 钮.Label!.Value)];

    void 搜(string 词)
    {
        Input.Type(面板.输入框.Node, 词);
        环境.游戏.Step();
    }

    [Fact]
    public void 点开门类_点开条目()
    {
        Assert.Empty(看得见的条目);
        环境.按(面板.大节点容器.Find("装备/Header")!);
        Assert.Equal(["掉落", "换上", "强化", "词缀", "洗练", "附魔", "套装", "自动分解"], 看得见的条目);
        环境.按(面板.大节点容器.GetAllBelow<Button>().First(static 钮 => 钮.Shown && 钮.Label!.Value == "强化").Node);
        Assert.Equal("强化", 面板.标题文本.Value);
        // A second press on the same heading folds the category, so its entries must no longer
        // count as shown.
        环境.按(面板.大节点容器.Find("装备/Header")!);
        Assert.Empty(看得见的条目);
    }

    /// <summary>
    /// Spaces around the word are ignored, and a hit inside coloured text gets its own nested
    /// colour tag. The word color finds nothing although the texts contain such tags, so markup is
    /// not searched.
    /// </summary>
    [Theory]
    [InlineData("  炼丹等级 ", "丹药", "<color=#00AA00>炼丹等级</color>")]
    [InlineData("破限石", "升级", "<color=#B85208><color=#00AA00>破限石</color></color>")]
    [InlineData("vip", "每天都有的", "·签到和VIP每日福利")]
    [InlineData("color", "百晓生", "请选择左侧条目")]
    [InlineData("<>", "百晓生", "请选择左侧条目")]
    [InlineData("", "百晓生", "请选择左侧条目")]
    public void 搜到的头一条自己打开_词标出来(string 词, string 标题, string 内容)
    {
        // Another word is searched first so that an entry is already open. The rows without a hit
        // then prove that the panel goes back to its starting text, not that it never left it.
        搜("修行");
        搜(词);
        Assert.Equal(标题, 面板.标题文本.Value);
        Assert.Contains(内容, 面板.显示内容文本.Value);
    }

    /// <summary>玩家会来问的词，头一条就说它。</summary>
    [Fact]
    public void 问什么答什么()
    {
        (string 词, string 标题)[] 各问 = [
            ("红点", "红点"), ("金点", "红点"), ("穿透", "敌人的攻击"), ("中毒", "中毒、灼烧、冻结"), ("魔化", "魔化"), ("箭头", "打不过怎么办"), ("评分", "换上"),
            ("词缀", "词缀"), ("附魔", "附魔"), ("血怒", "技能怎样算"), ("战神", "技能怎样算"), ("月卡", "月卡和永久卡"), ("广告", "广告"), ("礼包码", "礼包码"), ("猜词", "猜词")];
        // Assert.All tries each question and reports the failures together.
        Assert.All(各问, 问 =>
        {
            搜(问.词);
            Assert.Equal(问.标题, 面板.标题文本.Value);
        });
    }

    /// <summary>每一条都写得下，颜色都标对了。</summary>
    [Fact]
    public void 每一条都读得了()
    {
        foreach (指南大类 大类 in 游戏指南数据.全部大类)
        {
            搜(大类.标题);
            foreach (Button 钮 in 面板.大节点容器.GetAllBelow<Button>().Where(static 钮 => 钮.Shown && 钮.Node.Name != "Header"))
            {
                环境.按(钮.Node);
                Assert.Empty(面板检查.写坏的字(面板.Node));
            }
        }
    }

    /// <summary>规则里的数目改了，百科那一句也要改。</summary>
    [Fact]
    public void 说到的数目和规则一样()
    {
        (string 标题, string 句)[] 各句 = [
            ("VIP", $"一天最多{VIP.每日有效广告}点"),
            ("商店", $"看一段广告有{VIP.每个广告积分}，每天算前{VIP.每日有效广告}段"),
            ("离线收益", $"最多攒{VIP.获取最大离线秒数(1) / 3600}小时，VIP越高攒得越久，最多{VIP.获取最大离线秒数(VIP.最大VIP等级) / 3600}小时"),
            ("广告", $"一天{广告奖励系统.获取每日上限(广告位.妖晶)}次"), ("广告", $"看满{广告奖励系统.每日免广告所需观看次数}段"),
            .. 特权卡.各卡.Select(static 卡 => ("月卡和永久卡", $"{卡.名称}{卡.价格}妖晶")),
            ("掉落", $"背包装{装备数据.装备背包容量}件"),
            ("升级", $"最高{技能成长.最高等级}级"),
            ("合成", $"最多{灵兽基类.最大技能数量}个技能"),
            ("异宝", $"共{异宝配置库.全部.Count}件"),
            ("从哪里来", 开放(红点Key.技能功能)), ("经脉", 开放(红点Key.经脉功能)), ("丹药", 开放(红点Key.合成功能)), ("异宝", 开放(红点Key.异宝功能)),
            ("锁妖塔", 开放(红点Key.锁妖塔功能)), ("孵化和上阵", 开放(红点Key.灵兽功能)), ("妖族圣地", 开放(红点Key.妖族圣地功能)), ("太虚古妖", 开放(红点Key.太虚古妖功能))];
        // A lookup lets several entries share a title, and a missing title gives an empty group,
        // so the check fails with a plain message and not a key error.
        ILookup<string, string> 百科 = 游戏指南数据.全部大类.SelectMany(static 大类 => 大类.小类列表).ToLookup(static 条 => 条.标题, static 条 => 条.内容);
        // It is enough that one entry under the title holds the sentence word for word.
        Assert.All(各句, 项 => Assert.Contains(百科[项.标题], 内容 => 内容.Contains(项.句)));

        // Builds the expected sentence from the level table that 红点系统 holds, so a changed unlock
        // level fails here until the text follows.
        static string 开放(string 功能) => $"通关第{红点系统.功能开放关卡[功能]}关";
    }
}
