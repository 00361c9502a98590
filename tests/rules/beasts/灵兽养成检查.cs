/*
 * Checks hatching, skill books, deployment, release and fusion of beasts against the live save.
 * 养一只 adds a beast with chosen skills, the test then acts on it, and 存档核对 confirms at the end that
 * the save's codes still match. The static properties read the current save each time, so they
 * work only after the constructor has started the environment.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 灵兽养成检查 : IDisposable
{
    readonly 存档环境 电脑 = new();

    public 灵兽养成检查() => 电脑.启动();

    public void Dispose() => 电脑.Dispose();

    static 灵兽数据 灵兽 => 快捷_存档.存档.灵兽;
    static 灵兽技能数据 技能书 => 快捷_存档.存档.灵兽技能书;

    static 灵兽基类 养一只(int 编号, params int[] 技能)
    {
        灵兽基类 兽 = new() { 灵兽ID = 编号, 灵兽名称 = $"{编号}", 技能列表 = [.. 技能] };
        灵兽.灵兽列表.Add(兽);
        // The list was changed directly, so its code must be made again or the later integrity
        // check would fail.
        灵兽.更新集合认证码();
        return 兽;
    }

    /// <summary>
    /// The wanted number of skills is held between 1 and 10: -3 gives 1 and 15 gives 10.
    /// </summary>
    [Theory]
    [InlineData(-3, 1)]
    [InlineData(7, 7)]
    [InlineData(15, 10)]
    public void 孵出的灵兽技能各不相同(int 要几个, int 得几个)
    {
        灵兽基类[] 同批 = [.. 灵兽基类.孵化(要几个, 400)];

        Assert.All(同批, 兽 =>
        {
            灵兽品种 品种 = 灵兽基类.普通灵兽品种.Concat(灵兽基类.稀有灵兽品种).Single(种 => 种.名称 == 兽.灵兽名称);
            Assert.Equal(品种.天生技能.技能ID, 兽.技能列表[0]);
            Assert.Equal((得几个, 得几个), (兽.技能列表.Count, 兽.获取有效技能列表().Count));
            // The first skill is the breed's own and is skipped; only the random ones may not be
            // 超级.
            Assert.DoesNotContain(兽.技能列表.Skip(1), 技能 => 灵兽技能名录.根据ID获得技能数据(技能)!.技能品质 == 灵兽技能品质.超级);
        });
        Assert.Equal(400, 同批.DistinctBy(兽 => 兽.灵兽ID).Count());
        // Rarity is left to chance, so the band is wide: 5 to 45 of 400 is about 1 to 11 percent.
        Assert.InRange(同批.Count(兽 => 灵兽基类.稀有灵兽品种.Any(种 => 种.名称 == 兽.灵兽名称)), 5, 45);
        灵兽.灵兽列表.AddRange(同批);
        灵兽.更新集合认证码();
        存档核对.完好();
    }

    [Fact]
    public void 打书盖掉一个技能_没学成书还在()
    {
        灵兽基类 兽 = 养一只(100001, 1, 2, 3);
        技能书.添加灵兽技能书(69, 1);
        技能书.添加灵兽技能书(2, 1);
        // Refused in turn: a skill the beast already has, a book not owned, and a beast with no
        // skill to overwrite. None of these uses up a book, so book 2 is still there at the end.
        Assert.False(兽.使用灵兽技能书(2));
        Assert.False(兽.使用灵兽技能书(5));
        Assert.False(养一只(100002).使用灵兽技能书(69));
        Assert.True(兽.使用灵兽技能书(69));

        Assert.Equal(3, 兽.获取有效技能列表().Count);
        Assert.Contains(69, 兽.技能列表);
        Assert.Equal([2], 技能书.已拥有.Select(书 => 书.技能ID));
        Assert.True(兽.遗忘技能(69));
        Assert.Equal(2, 兽.技能列表.Count);
        存档核对.完好();
    }

    [Fact]
    public void 技能书有多少算多少()
    {
        Assert.Null(技能书.添加灵兽技能书(灵兽技能名录.全部.Count + 1, 3));
        Assert.Null(技能书.添加灵兽技能书(5, 0));
        // Ten more would pass int.MaxValue by three, so the amount stops at the maximum instead of
        // wrapping to a negative number.
        技能书.添加灵兽技能书(5, int.MaxValue - 7);
        Assert.Equal(int.MaxValue, 技能书.添加灵兽技能书(5, 10)!.技能数量);
        技能书.添加灵兽技能书(6, 2);
        // Asking for more than is held removes nothing, while removing exactly all drops the
        // entry.
        Assert.False(技能书.删除灵兽技能书(6, 3));
        Assert.True(技能书.删除灵兽技能书(6, 2));
        Assert.Null(技能书.获取技能书(6));
        存档核对.完好();
    }

    [Fact]
    public void 上阵的排到最前_上阵和锁定的放不走()
    {
        灵兽基类 甲 = 养一只(100001, 1), 乙 = 养一只(100002, 1), 丙 = 养一只(100003, 1);
        甲.上阵灵兽();
        丙.上阵灵兽();
        乙.切换灵兽锁定();
        // Deploying 丙 takes 甲 out of battle but leaves it second, which is why 甲 can be released
        // below.
        Assert.Equal([丙, 甲, 乙], 灵兽.灵兽列表);
        Assert.Equal([丙], 灵兽.灵兽列表.Where(兽 => 兽.是否出战));
        Assert.Equal((false, false, true), (丙.放生(), 乙.放生(), 甲.放生()));
        Assert.Equal([丙, 乙], 灵兽.灵兽列表);
        存档核对.完好();
    }

    /// <summary>
    /// The result has one skill more than each parent. 1,2,3 with 1,2,4 makes exactly four
    /// different skills, so all are certain. 1,2,3 with 4,5,6 shares none, so four are drawn from
    /// six. Equal parents fall one short and draw it from the 61 general skills less the three they
    /// have, 58.
    /// </summary>
    [Theory]
    [InlineData("1,2,3", "1,2,4", "1,2,3,4", 0, 0)]
    [InlineData("1,2,3", "4,5,6", "", 6, 4)]
    [InlineData("1,2,3", "3,2,1", "1,2,3", 58, 1)]
    [InlineData("", "", "", 61, 1)]
    [InlineData("62", "63", "62,63", 0, 0)]
    public void 合成多一个技能(string 主, string 副, string 必定, int 候选, int 抽几个)
    {
        灵兽基类 主宠 = 养一只(100001, 读(主)), 副宠 = 养一只(100002, 读(副));
        主宠.上阵灵兽();
        灵兽合成预览数据 预览 = 灵兽基类.获取合成预览(主宠, 副宠);
        Assert.Equal(读(必定), 预览.必定保留技能);
        Assert.Equal((候选, 抽几个), (预览.概率保留技能.Count, 预览.需要随机技能数量));

        Assert.True(主宠.合成灵兽(副宠));
        Assert.Equal([主宠], 灵兽.灵兽列表);
        Assert.Equal(读(主).Length + 1, 主宠.获取有效技能列表().Count);
        // Certain skills come first and in preview order; whatever follows must come from the
        // candidates.
        Assert.Equal(读(必定), 主宠.技能列表.Take(预览.必定保留技能.Count));
        Assert.Empty(主宠.技能列表.Except(预览.必定保留技能).Except(预览.概率保留技能));
        存档核对.完好();

        static int[] 读(string 编号) => [.. 编号.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
    }

    [Fact]
    public void 不能合成的说明原因()
    {
        // Each beast breaks one rule, and the reasons are expected in the same order as the pairs
        // below. The last two hold ten skills each, so an eleventh would pass the limit.
        灵兽基类 主宠 = 养一只(100001, 1, 2), 少一个 = 养一只(100002, 1), 锁着 = 养一只(100003, 1, 2), 出战 = 养一只(100004, 1, 2);
        灵兽基类 满 = 养一只(100005, [.. Enumerable.Range(1, 10)]), 也满 = 养一只(100006, [.. Enumerable.Range(11, 10)]);
        锁着.切换灵兽锁定();
        出战.上阵灵兽();
        Assert.Equal(
            ["请先选择主宠。", "请先选择副宠。", "主宠和副宠不能为同一只灵兽。", "锁定中的灵兽无法合成，请先解锁。", "上阵中的灵兽不能作为副宠合成。", "主宠与副宠的技能数量必须相同。", "主宠已达到技能上限 10。"],
            new[] { (null, 主宠), (主宠, null), (主宠, 主宠), (主宠, 锁着), (主宠, 出战), (主宠, 少一个), (满, 也满) }
                .Select(对 => 灵兽基类.获取合成预览(对.Item1, 对.Item2).失败原因));
        Assert.False(主宠.合成灵兽(少一个));
        Assert.Equal(6, 灵兽.灵兽列表.Count);
    }

    [Fact]
    public void 合成没存上就像没有发生()
    {
        灵兽基类 主宠 = 养一只(100001, 1), 副宠 = 养一只(100002, 2);
        // Makes each disk step fail, so the fusion has to put both beasts back. The hook is shared
        // and must be cleared before later work saves.
        Disk.BeforeStep = _ => throw new IOException("磁盘满了");
        Assert.False(主宠.合成灵兽(副宠));
        Disk.BeforeStep = null;
        Assert.Equal(["1", "2"], 灵兽.灵兽列表.Select(兽 => string.Join(',', 兽.技能列表)));
        Assert.Contains("灵兽合成保存失败，主宠和副宠未发生变化", 电脑.提示);
        存档核对.完好();
    }
}
