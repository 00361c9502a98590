/*
 * Works through the character page by pressing its nodes, then compares the screen with the
 * equipment data behind it. The constructor stocks drops of each quality, copper and stones before
 * it opens the page, so no test runs short of material. Presses go through the local 按, which
 * advances one short frame and checks the save, making each step an integrity check too. Dispose
 * looks at the error log for the deliberate rollback message.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>像玩家那样，只用手指：打开角色页，比较、穿上、强化、洗练、附魔、分解、换一套。每一步之后存档都完好。</summary>
public sealed class 角色界面检查 : IDisposable
{
    /// <summary>
    /// Carried by the exception one test throws on purpose. Dispose requires that it does not show
    /// up among the errors, so an intended rollback must not be reported as a fault.
    /// </summary>
    const string 撤回 = "故意撤回";

    readonly 界面环境 环境 = new();

    /// <summary>
    /// Read through the current save each time, because a rolled-back transaction puts a new 装备数据
    /// in place and a kept reference would go stale.
    /// </summary>
    static 装备数据 装备 => 快捷_存档.存档.装备;
    static Node 页 => UI管理器.中层!.Find("角色面板预制体/面板")!;
    static Node 背包 => 页.Find("物品栏/背包/背包容器面板/背包容器")!;

    public 角色界面检查()
    {
        foreach (装备品质 品质 in Enum.GetValues<装备品质>())
            for (int i = 0; i < 20; i++) 装备.处理掉落装备(装备生成器.生成指定品质掉落装备(关卡: 60, 品质));
        快捷_货币.加铜币(1_000_000_000);
        // The enchanting stones are 18 consecutive ids starting at 物攻附魔石.
        foreach (int 石 in (int[])[物品编号.强化石, 物品编号.洗练石, .. Enumerable.Range(物品编号.物攻附魔石, 18)]) 快捷_物品.添加物品(石, 1000);
        Input.Press(UI管理器.UI场景!.Find("顶层/底部切换栏背景图/1")!);
        过一帧();
    }

    public void Dispose()
    {
        // The errors are read while the environment still exists and asserted after it is
        // disposed, so a failing assertion does not skip the teardown.
        string[] 错误 = 环境.错误;
        环境.Dispose();
        Assert.DoesNotContain(错误, static 一条 => !一条.Contains(撤回));
    }

    void 过一帧() => 环境.经过(0.05, 0.05);

    void 按(Node 钮)
    {
        Input.Press(钮);
        过一帧();
        存档核对.完好();
    }

    void 确定() => 按(Scene.Find<确认弹窗>()!.确定按钮!.Node);

    static 显示装备属性面板 详情 => Scene.Find<显示装备属性面板>()!;

    [Fact]
    public void 从背包里挑一件好的穿上再打磨()
    {
        // 最前面的一格是该换上的。
        装备实例?[] 原来穿着 = [.. 快捷_装备.当前套!];
        按(背包.Children[0]);
        Assert.StartsWith("换上会变强", 详情.强弱文本.Value);
        string 名称 = 详情.装备名称文本.Value;
        按(详情.装备按钮.Node);
        Assert.Null(Scene.Find<显示装备属性面板>());
        // Comparing with the copy taken before the press shows that exactly one slot changed. The
        // piece it held must now be in the bag.
        装备实例 件 = Assert.Single(快捷_装备.当前套!.Except(原来穿着))!;
        Assert.Equal(名称, 件.全名);
        Assert.Contains(Assert.Single(原来穿着.Except(快捷_装备.当前套!))!, 装备.装备背包);

        // 强化到头，弹窗自己关上。
        按(页.Find($"装备栏背景图/{件.类型}栏/装备显示实例")!);
        按(详情.强化按钮.Node);
        // The count is read once before the first press. The panel is searched anew each time, so
        // closing one press too early fails here, and closing too late fails on the next line.
        for (int i = 件.剩余强化次数; i > 0; i--) 按(Scene.Find<装备强化面板>()!.强化按钮.Node);
        Assert.Null(Scene.Find<装备强化面板>());
        Assert.Equal(件.强化次数, 件.已强化次数);
        Assert.Equal("已满", 详情.强化按钮.Label!.Value);

        // 洗练：选第二条换上。弹层的角上有印可以关，这一个不选不关。
        Assert.NotNull(关闭印(详情.Node));
        按(详情.工序按钮.Node);
        Assert.Null(关闭印(Scene.Find<装备洗练面板>()!.Node));
        Node 第二条 = Scene.Find<装备洗练面板>()!.可选词缀.Find("候选词缀二")!;
        // Read before confirming, to compare with the affix that ends up on the piece.
        string 选中 = 第二条.Find<Text>("属性文本")!.Value;
        按(第二条);
        按(Scene.Find<装备洗练面板>()!.确认洗练按钮.Node);
        Assert.Equal(选中, 词缀文字.写(件.可洗练词缀[0]!.Value, 件.当前等级));

        // 附魔：先选石头；换一种，会失去原来的，问的时候就说。
        按(详情.词缀.Find("附魔词缀1")!);
        Assert.False(详情.工序按钮.Interactable);
        附魔(第几种: 1);
        // The first enchantment replaces nothing, so the note stays hidden; the second must name
        // the one about to be lost.
        Assert.False(Scene.Find<确认弹窗>()!.附言文本!.Node.Active);
        确定();
        string 原来的 = 词缀文字.不分成色(件.附魔词缀!.Value);
        Assert.Equal("强化", 详情.工序按钮.Label!.Value);
        附魔(第几种: 2);
        Assert.Contains(原来的, Scene.Find<确认弹窗>()!.附言文本!.Value);

        // The stone comes first, because the action button cannot be pressed until one is chosen.
        void 附魔(int 第几种)
        {
            按(详情.材料.Node);
            按(Scene.Find<装备附魔面板>()!.附魔石列表.Content!.Children[第几种]);
            按(详情.工序按钮.Node);
        }
    }

    [Fact]
    public void 按规则分解_锁着的留下_背包说着规则还在()
    {
        物品栏切换按钮 背包页 = 页.Find<物品栏切换按钮>("物品栏")!;
        Assert.False(背包页.分解规则文本.Node.Active);
        装备实例 锁着的 = 装备.装备背包.First(件 => 件.品质 == 装备品质.凡品);
        // The locked piece matches the rule as well, so being the only 凡品 left proves that the
        // lock wins over the rule.
        装备.切换锁定状态(锁着的);
        long 铜币 = 快捷_货币.铜币;
        按(页.Find("装备栏背景图/分解设置按钮")!);
        按(Scene.Find<装备分解面板>()!.装备品质.Find("凡品")!);
        按(Scene.Find<装备分解面板>()!.分解按钮.Node);
        Assert.StartsWith("最好的是六阶凡品", Scene.Find<确认弹窗>()!.附言文本!.Value);
        确定();
        Assert.Null(Scene.Find<装备分解面板>());
        Assert.Same(锁着的, Assert.Single(装备.装备背包, 件 => 件.品质 == 装备品质.凡品));
        Assert.True(快捷_货币.铜币 > 铜币);
        Assert.Equal($"{装备.装备背包.Count}/300", 背包页.装备容量文本.Value);
        Assert.Contains("凡品", 背包页.分解规则文本.Value);

        // The panel is opened through the rule label this time. Only the locked piece still
        // matches, so a hint appears and no confirmation is asked.
        按(背包页.分解规则.Node);
        按(Scene.Find<装备分解面板>()!.分解按钮.Node);
        Assert.Null(Scene.Find<确认弹窗>());
        Assert.Contains("没有符合当前设置的装备", 环境.提示);
    }

    /// <summary>
    /// Text that is no number, or a negative tier, falls back to 0 for the tier and -1 for the
    /// count. Those are also the values shown after a reset, when no rule is left.
    /// </summary>
    [Theory]
    [InlineData("abc", "-1", 0, -1)]
    [InlineData("-5", "x", 0, -1)]
    [InlineData("7", "3", 7, 3)]
    public void 规则里填的数_重置就没有了(string 等阶, string 次数, int 存的等阶, int 存的次数)
    {
        按(页.Find("装备栏背景图/分解设置按钮")!);
        装备分解面板 面板 = Scene.Find<装备分解面板>()!;
        Input.Type(面板.分解等级输入框.Node, 等阶);
        Input.Type(面板.强化次数输入框.Node, 次数);
        Assert.Equal((存的等阶, 存的次数), (装备.保留设置.分解等阶上限, 装备.保留设置.分解强化次数上限));
        Assert.Equal(($"{存的等阶}", $"{存的次数}"), (面板.分解等级输入框.Value, 面板.强化次数输入框.Value));

        按(面板.重置按钮.Node);
        确定();
        Assert.Empty(装备.保留设置.各条规则());
        Assert.Equal(("0", "-1"), (面板.分解等级输入框.Value, 面板.强化次数输入框.Value));
    }

    [Fact]
    public void 换一套装备()
    {
        // The first set gets the most precious weapon, so switching to the second set has to
        // report a weaker hero.
        装备.穿上(装备.装备背包.Where(static 件 => 件.类型 == 装备类型.武器).MaxBy(static 件 => 件.珍贵)!);
        string? 第一套武器 = 快捷_装备.武器!.装备ID;
        按(页.Find("装备栏背景图/装备栏切换/第二套装备")!);
        Assert.Equal(1, 装备.当前使用的装备套索引);
        Assert.StartsWith("换上这一套，主角弱了", 环境.提示.Last());
        Assert.NotEqual(第一套武器, 快捷_装备.武器!.装备ID);
        Assert.Equal(快捷_装备.武器.装备名称, 页.Find("装备栏背景图/武器栏/装备显示实例")!.Get<装备卡>()!.名称.Value);
    }

    [Fact]
    public void 闪烁和跳动停下来都是原样()
    {
        装备卡 武器卡 = 页.Find("装备栏背景图/武器栏/装备显示实例")!.Get<装备卡>()!;
        装备卡 背包卡 = 背包.Children[0].Get<装备卡>()!;
        (object, object) 原样() => (武器卡.Node.Scale, 武器卡.图标.Color);
        var 之前 = 原样();
        float 最低 = 背包卡.提升.Position.Y;
        装备实例[] 武器 = [.. 装备.装备背包.Where(件 => 件.类型 == 装备类型.武器).Take(6)];
        foreach (装备实例 件 in 武器)
        {
            装备.穿上(件);
            // Stops 0.13 seconds into the animation, so the next piece is put on while the last
            // one is still moving. If an animation took its starting point from the half-way
            // state, scale or colour would drift and the comparison after a second would fail.
            环境.经过(0.13, 0.01);
            Assert.NotEqual(之前, 原样());
        }
        环境.经过(1);
        Assert.Equal(之前, 原样());
        Assert.InRange(背包卡.提升.Position.Y, 最低 - 4, 最低 + 4);
    }

    [Fact]
    public void 存档换过之后_开着的界面不碰旧数据()
    {
        按(背包.Children[0]);
        装备数据 旧 = 装备;
        // The action throws, so the transaction rolls back and the save data is replaced by
        // another object. The detail panel still shows a piece from the old data and has to close
        // within a frame.
        存档系统.实例!.执行立即保存事务(() => throw new InvalidOperationException(撤回), null);
        过一帧();
        Assert.NotSame(旧, 装备);
        Assert.Null(Scene.Find<显示装备属性面板>());
        存档核对.完好();
    }

    /// <summary>
    /// A mark that exists but is hidden counts as absent.
    /// </summary>
    static Node? 关闭印(Node 面板) => 面板.Find("关闭印") is { ActiveInScene: true } 印 ? 印 : null;
}
