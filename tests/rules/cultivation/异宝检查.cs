/*
 * Checks prices, drawing, upgrading, breaking and recovering of treasures, then the bonuses they
 * give in battle and income. Tests set up ownership through 拥有 or 调试设置异宝 and then ask 快捷_异宝, which
 * works on the current save. Broken treasures move to a store of their own, and several prices
 * depend on how many are held or broken.
 */
namespace 青砚山.检查;

public sealed class 异宝检查 : IDisposable
{
    const int 神晶 = 2, 开天图 = 3, 定海珠 = 7, 混沌珠 = 8, 齐天棍 = 12, 引水古记 = 18, 相柳之首 = 28, 古代战矛 = 36, 水波图 = 42, 化蛇毒涎 = 53;

    readonly 存档环境 环境 = new();

    public 异宝检查() => 环境.启动();

    public void Dispose() => 环境.Dispose();

    static 游戏数据 树 => 快捷_存档.存档;

    static void 拥有(int 件数)
    {
        foreach (异宝配置类 异宝 in 异宝配置库.全部.Take(件数)) 快捷_异宝.调试设置异宝(异宝.id, 1);
    }

    /// <summary>
    /// At X=1 the first formula gives 130+100. A missing closing bracket is accepted, and an empty
    /// formula is worth 1. Reading stops at a second power, a minus or a space, so 100*X-5 at 3
    /// stays 300. Results too large for a long stop at its maximum.
    /// </summary>
    [Theory]
    [InlineData("100*1.3^X+100*X^3", 1, 230)]
    [InlineData("50*2^X", 1, 100)]
    [InlineData("(1+2", 0, 3)]
    [InlineData("2*(X+1)^2", 2, 18)]
    [InlineData("2^3^2", 0, 8)]
    [InlineData("100*X-5", 3, 300)]
    [InlineData("100 *X", 3, 100)]
    [InlineData("", 3, 1)]
    [InlineData("X", 0.5, 1)]
    [InlineData("10^X", 30, long.MaxValue)]
    public void 价格照公式算(string 公式, double X, long 价格) => Assert.Equal(价格, 快捷_异宝.转换为价格(快捷_异宝.计算成长曲线(公式, X)));

    /// <summary>
    /// With three held, breaking returns 600, the price paid when two were held. With none held the
    /// refund stays at the first price, 200.
    /// </summary>
    [Theory]
    [InlineData(0, 200, 200)]
    [InlineData(1, 200, 200)]
    [InlineData(2, 600, 200)]
    [InlineData(3, 1200, 600)]
    [InlineData(11, 41292, 11000)]
    public void 越抽越贵_破碎退回上一次的价(int 已有, long 抽取, long 返还)
    {
        拥有(已有);
        Assert.Equal((抽取, 返还), (快捷_异宝.计算抽取所需异宝碎片(), 快捷_异宝.计算破碎获得异宝碎片()));
    }

    [Fact]
    public void 抽尽五十八件_每件一次_再抽不花钱()
    {
        // One short of the first price, 200.
        快捷_货币.异宝碎片 = 199;
        Assert.False(快捷_异宝.尝试抽取异宝(out _));
        快捷_货币.异宝碎片 = long.MaxValue;
        while (快捷_异宝.尝试抽取异宝(out 异宝配置类? 抽到)) Assert.Equal(1, 快捷_异宝.获取已拥有异宝(抽到.id)!.等级);

        long 剩下 = 快捷_货币.异宝碎片;
        // Equality with the whole library in ID order proves that nothing was drawn twice or left
        // out.
        Assert.Equal(异宝配置库.全部.Select(static 异宝 => 异宝.id), 快捷_异宝.所有异宝.Select(static 异宝 => 异宝.id).Order());
        Assert.False(快捷_异宝.尝试抽取异宝(out _));
        Assert.Equal(剩下, 快捷_货币.异宝碎片);
        存档核对.完好();
    }

    [Fact]
    public void 升级_破碎_找回_等级一直跟着它()
    {
        拥有(2);
        // Exactly the price from level 1 to 2. The next step costs 100*1.3^2+100*2^3, which is
        // 969, as the message below says.
        快捷_货币.异宝碎片 = 230;
        Assert.True(快捷_异宝.升级异宝(1));
        Assert.False(快捷_异宝.升级异宝(1));
        Assert.Equal(["异宝【女娲图】升级到 Lv.2", "升级异宝失败：需要 969 异宝碎片，当前仅有 0。"], 环境.提示);

        Assert.False(快捷_异宝.破碎异宝(1));
        快捷_货币.妖晶 = 10;
        Assert.True(快捷_异宝.破碎异宝(1));
        // Breaking took all 10 妖晶 and returned 200 fragments for two held treasures; the next
        // break costs 20.
        Assert.Equal((0, 200, 20), (快捷_货币.妖晶, 快捷_货币.异宝碎片, 快捷_异宝.计算下次破碎所需妖晶()));
        Assert.Equal((1, 2), (快捷_异宝.获取当前异宝数量(), 快捷_异宝.获取当前所有异宝数量()));
        存档核对.完好();

        Assert.True(快捷_异宝.找回异宝(1));
        Assert.False(快捷_异宝.找回异宝(1));
        // Recovery costs the 200 fragments again, keeps level 2 and puts the treasure at the end
        // of the list.
        Assert.Equal((0, 2, 1), (快捷_货币.异宝碎片, 快捷_异宝.所有异宝[^1].等级, 快捷_异宝.所有异宝[^1].id));
        存档核对.完好();
    }

    /// <summary>
    /// The VIP discount applies to the whole price: at level 4, 10 becomes 7, and at level 2, 80
    /// becomes 72.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 10)]
    [InlineData(3, 1, 80)]
    [InlineData(4, 1, 100)]
    [InlineData(10, 1, 700)]
    [InlineData(0, 4, 7)]
    [InlineData(3, 2, 72)]
    public void 破碎越多越费妖晶(int 已破碎, int VIP等级, long 妖晶)
    {
        // The VIP level is worked out from experience, so the threshold of the wanted level is
        // stored.
        树.通用.VIP经验 = VIP.VIP等级表[VIP等级 - 1].经验阈值;
        树.异宝.破碎库 = [.. 异宝配置库.全部.Take(已破碎).Select(static 异宝 => new 存档异宝类 { id = 异宝.id })];
        Assert.Equal(妖晶, 快捷_异宝.计算下次破碎所需妖晶());
    }

    /// <summary>
    /// With 12 held, 1% each gives 12%. Forty cleared stages at +2 give 80, and at the +15 shown
    /// for level 99 they give 600. No skill is owned, so the last total is 0%.
    /// </summary>
    [Theory]
    [InlineData(齐天棍, 1, "每拥有一个异宝，物理伤害加成百分比+1%", "总加成:12%/58%")]
    [InlineData(相柳之首, 3, "2号格子伤害加成+6%", "总加成:6%/40%")]
    [InlineData(引水古记, 2, "每突破一关，物理攻击+2", "总加成:80/7500")]
    [InlineData(引水古记, 99, "每突破一关，物理攻击+15", "总加成:600/7500")]
    [InlineData(化蛇毒涎, 2, "人物凡品武学全部满级时，铜币收益+10%", "总加成:0%/50%")]
    public void 说明写着这一级的数值和现在的总加成(int 异宝ID, int 等级, string 描述, string 总加成)
    {
        树.通关到(40);
        拥有(12);
        异宝配置类 异宝 = 异宝配置库.根据ID获取(异宝ID)!;
        Assert.Equal((描述, 总加成), (异宝.获取描述(等级), 异宝.获取总加成文本(等级)));
    }

    [Fact]
    public void 按玩家走到哪一步加主角的属性()
    {
        树.通关到(40);
        树.技能.已拥有 = [new(技能表.全部[0].技能ID, 20, 1), new(技能表.全部[1].技能ID, 9, 1)];
        foreach (int 异宝 in (int[])[齐天棍, 引水古记, 古代战矛, 水波图]) 快捷_异宝.调试设置异宝(异宝, 2);

        Dictionary<属性列表, double> 来源 = 战斗角色.获取养成属性来源汇总()["异宝"];
        Assert.Equal(40 * 2 + 2 * 2 + 2 * 10, 来源[属性列表.物理攻击]);
        Assert.Equal(0.04, 来源[属性列表.物理伤害加成百分比], 1e-6);
        快捷_异宝.删除所有异宝();
        // Without treasures the source is missing altogether, not present with zeros.
        Assert.DoesNotContain("异宝", 战斗角色.获取养成属性来源汇总().Keys);
    }

    [Fact]
    public void 加格子的伤害_少几只小怪_压低它们的生命()
    {
        快捷_异宝.调试设置异宝(相柳之首, 3);
        快捷_异宝.调试设置异宝(神晶, 4);
        快捷_异宝.调试设置异宝(定海珠, 10);
        快捷_异宝.调试设置异宝(混沌珠, 50);

        // Level 3 adds 6% to cell 2 alone; the neighbouring cell stays at 0.
        Assert.Equal((0.06f, 0), (快捷_异宝.获取格子伤害加成(2), 快捷_异宝.获取格子伤害加成(3)));
        Assert.Equal((6, 6, 11), (关卡掉落信息.返回指定大关总小关卡(1), 关卡掉落信息.返回指定大关总小关卡(41), 关卡掉落信息.返回指定大关总小关卡(91)));
        Assert.Equal(0.1f, 快捷_异宝.获取主线怪物生命降低比例(怪物类型.精英), 1e-6f);
        Assert.Equal(0.5f, 快捷_异宝.获取主线怪物生命降低比例(怪物类型.Boss), 1e-6f);
    }

    [Fact]
    public void 一门技能没满级就没有那份铜币()
    {
        树.灵兽.灵兽列表 = [new() { 灵兽ID = 1, 技能列表 = [1, 2, 3] }];
        快捷_异宝.调试设置异宝(开天图, 10);
        快捷_异宝.调试设置异宝(化蛇毒涎, 4);
        树.技能.已拥有 = [.. 技能表.全部.Where(static 技能 => 技能.技能品质 == 品质.凡品).Select(static 技能 => new 存档技能类(技能.技能ID, 20, 1))];
        Assert.Equal(1.5f, 快捷_异宝.获取铜币收益倍率(), 1e-6f);
        // One skill at 19 instead of 20 takes away the whole 0.2 that 化蛇毒涎 gives at level 4, not
        // just a share, and leaves 1.3.
        树.技能.已拥有[^1].技能等级 = 19;
        Assert.Equal(1.3f, 快捷_异宝.获取铜币收益倍率(), 1e-6f);
        Assert.Equal(1, 快捷_异宝.获取异宝碎片收益倍率());
    }
}
