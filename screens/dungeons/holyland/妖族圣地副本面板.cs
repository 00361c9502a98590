/*
 * Shows a running 妖族圣地 trip: its cards, treasure box, bag, exits and battle. 刷新 is the hub: it
 * reads the run's 副本情形, switches the regions, starts or tears down the battle, and closes the page
 * once the run is gone. Many buttons wrap their action in 做, so the run changes first and the page
 * is redrawn after; steps that cannot be undone ask through 问 first. 打完 handles the end of a
 * battle, and OnUpdate keeps the enemy labels current.
 */
using Ink;

namespace 青砚山;

/// <summary>一趟妖族圣地的画面。自己什么也不记：做完一步，就照这一趟现在的情形重新摆一次。</summary>
public sealed partial class 妖族圣地副本面板 : Behaviour
{
    public const string 副本UI名称 = "妖族圣地";

    /// <summary>
    /// Null when no battle is set up; 刷新 uses that to tell whether one has to be closed.
    /// </summary>
    战斗流程管理器? 妖族圣地副本战斗;
    确认弹窗? 问着的;
    /// <summary>
    /// Compared in 刷新 so that a message appears on entering a situation, not on each redraw.
    /// </summary>
    副本情形 上次情形;
    限速 连点 = 限速.防连点;

    public Text 圣地名称文本 { get; set; } = null!;
    public Text 当前秘境层数文本 { get; set; } = null!;
    /// <summary>这一趟翻到的好处，离开就散。</summary>
    public Text 加持文本 { get; set; } = null!;
    public Text 死亡带出文本 { get; set; } = null!;
    public Text 剩余探索次数文本 { get; set; } = null!;
    /// <summary>打起来就收起的。</summary>
    public Node 灯 { get; set; } = null!;
    /// <summary>一层一颗珠子。</summary>
    public Node 层珠 { get; set; } = null!;
    public 圣地牌桌 牌桌 { get; set; } = null!;
    public Button 刷新按钮 { get; set; } = null!;

    public Node 宝箱面板 { get; set; } = null!;
    public Node 宝箱格子 { get; set; } = null!;
    public Button 全部领取按钮 { get; set; } = null!;
    public Button 关闭宝箱按钮 { get; set; } = null!;

    public Node 背包面板 { get; set; } = null!;
    public Node 背包格子 { get; set; } = null!;
    public Text 背包容量文本 { get; set; } = null!;
    public Node 满袋提示 { get; set; } = null!;
    public Node 空袋提示 { get; set; } = null!;

    public Button 跑路按钮 { get; set; } = null!;
    public Node 跑路提示 { get; set; } = null!;
    public Button 撤离按钮 { get; set; } = null!;
    public Button 下一层按钮 { get; set; } = null!;

    public Node 战场 { get; set; } = null!;
    public Node 战况 { get; set; } = null!;
    public Text 敌人名称文本 { get; set; } = null!;
    public Text 剩余战斗次数文本 { get; set; } = null!;
    public Text 剩余时间文本 { get; set; } = null!;

    /// <summary>
    /// Callers need a live run. Where the run may have ended, the code tests 实例 itself.
    /// </summary>
    static 妖族圣地副本系统 副本 => 妖族圣地副本系统.实例!;

    /// <summary>有什么没存下，界面都随存档还原关掉了；这一趟还在，就重新摆出来。</summary>
    [BeforeFirstScene]
    static void 听存档() => 存档系统.战斗可继续 += static () =>
    {
        // Recreates the page only when a run exists and the page is not already open, which
        // prevents a duplicate.
        if (妖族圣地副本系统.实例 != null && !UI管理器.是否已打开UI(副本UI名称)) UI管理器.创建UI(副本UI名称);
    };

    protected override void OnCreated()
    {
        战斗场景载入.实例?.借出战斗(Node);
        牌桌.探索按钮.Clicked = 点击探索按钮;
        刷新按钮.Clicked = 做(() =>
        {
            if (!连点.放行()) return; // 新的一手还没有翻过来
            副本.刷新卡牌();
            UI管理器.文本提示($"已刷新卡牌选项，剩余刷新次数 {副本.卡牌刷新次数}。");
        });
        全部领取按钮.Clicked = 领取全部;
        关闭宝箱按钮.Clicked = 关闭宝箱;
        撤离按钮.Clicked = () => 问("撤离", "确定要撤离并结算吗？撤离后将离开副本并结算当前所有战利品。\n提前撤离不算作通关，击杀最后一层秘境 Boss 才算通关。", static () => 副本.撤离());
        下一层按钮.Clicked = 点击前往下一层;
        跑路按钮.Clicked = () => 问("跑路", "现在跑路，储物袋里的战利品都丢了。\n找到传送阵或打倒守护者，才带得走。", static () =>
        {
            妖族圣地副本系统.放弃副本();
            UI管理器.文本提示("已通过跑路按钮强制撤离妖族圣地，本次不结算任何奖励，正在切换主线战斗。");
        });
    }

    protected override void OnFirstFrame() => 刷新();

    /// <summary>
    /// Wraps an action so that the page is redrawn after it, including when the action returns
    /// early.
    /// </summary>
    Action 做(Action 操作) => () =>
    {
        操作();
        刷新();
    };

    /// <summary>等他想好，战斗也停着。</summary>
    void 问(string 标题, string 消息, Action 操作, string? 附言 = null)
    {
        问着的 = UI管理器.显示确认弹窗(消息, 做(操作), 标题: 标题, 附言: 附言);
        // The time stop sits on the dialog's node, tying it to the dialog rather than to this
        // page; a null dialog adds none.
        问着的?.Node.Add<停住时间>();
    }

    void 刷新()
    {
        // The run can end inside an action, such as leaving or giving up, so this check comes
        // before anything is read from it.
        if (妖族圣地副本系统.实例 is not { } 趟)
        {
            UI管理器.关闭UI(副本UI名称, Node);
            return;
        }
        if (Destroyed) return; // 没存下，已经重新摆过了
        副本情形 情形 = 趟.情形;
        bool 交战 = 情形 == 副本情形.交战;

        圣地名称文本.Value = 趟.圣地.难度名称;
        当前秘境层数文本.Value = $"第{趟.当前层数}秘境(共{趟.圣地.总层数}秘境)";
        加持文本.Value = 加持(趟);
        死亡带出文本.Value = 趟.死亡额外可带出数量 > 0 ? $"死亡可带出{趟.死亡额外可带出数量}件" : "";
        剩余探索次数文本.Value = $"剩余探索次数:{趟.当前层剩余探索次数}";
        // Lights the beads up to the current layer: on layer 3 of 5, the first three. Setting them
        // silently keeps this from acting as input.
        层珠.铺开([.. Enumerable.Range(1, 趟.圣地.总层数)], (珠, 层) => 珠.Get<Toggle>()!.SetSilently(层 <= 趟.当前层数));

        摆牌(趟);
        宝箱面板.Active = 情形 == 副本情形.开匣;
        if (宝箱面板.Active) 战利品格.摆放(宝箱格子, 趟.宝箱, "获 取", 领取);

        背包面板.Active = !交战;
        空袋提示.Active = 趟.临时背包.Count == 0;
        背包容量文本.Value = $"储物袋容量：{趟.临时背包.Count}/{趟.背包格子上限}";
        满袋提示.Active = 趟.获取当前可用背包格子() == 0;
        // 做 returns an action, and the trailing call runs it at once: discard the item, then
        // redraw with the new indexes.
        战利品格.摆放(背包格子, 趟.临时背包, "丢 弃", 第几 => 做(() => 副本.丢弃(第几))());

        (撤离按钮.Node.Active, 下一层按钮.Node.Active) = (趟.可以撤离, 趟.可以进入下一层);
        跑路按钮.Node.Active = 跑路提示.Active = !趟.终关页面已显示;

        (战况.Active, 灯.Active) = (交战, !交战);
        // Fighting starts or keeps the battle. In any other situation a leftover one is closed, so
        // the battle follows the run's state.
        if (交战) 创建副本战斗界面();
        else if (妖族圣地副本战斗 != null) 关闭副本战斗界面();

        // Speaks only when the situation has changed and has something to say; 上次情形 is updated
        // afterwards, since the comparison needs the old value.
        if (情形 != 上次情形 && 遇上什么(趟) is { } 话) UI管理器.文本提示(话);
        上次情形 = 情形;
    }

    static string? 遇上什么(妖族圣地副本系统 趟) => 趟.情形 switch
    {
        副本情形.遇敌 => $"触发了战斗事件：{趟.当前怪物事件!.类型}。",
        副本情形.神秘空间 => $"触发神秘空间事件，已生成 {趟.当前神秘空间选项.Count} 个不重复选项。",
        副本情形.开匣 => $"秘境宝箱奖励已发放 {趟.宝箱.Count} 次。",
        副本情形.层尽 when !趟.当前层存在下一层入口 => "当前层探索次数已耗尽，已自动开放下一层入口。",
        副本情形.终关 when !趟.终关页面已显示 && !趟.当前层存在撤离点 => "当前层探索次数已耗尽，请挑战终关守护者。 ",
        _ => null,
    };

    /// <summary>打起来，旁边就是敌人的名字和血条：一行只写一样。</summary>
    static string 加持(妖族圣地副本系统 趟)
    {
        (string 名, float 数)[] 各样 = [("物伤+", 趟.副本内物理伤害加成), ("法伤+", 趟.副本内法术伤害加成), ("敌物防-", 趟.怪物物理防御降低百分比), ("敌法防-", 趟.怪物法术防御降低百分比)];
        // Bonuses at zero are dropped and 0.15 is written as 15%. Four bonuses take two lines
        // outside battle and four during it.
        return string.Join('\n', 各样.Where(static 样 => 样.数 > 0).Select(static 样 => $"{样.名}{MathF.Round(样.数 * 100)}%")
            .Chunk(趟.情形 == 副本情形.交战 ? 1 : 2).Select(static 一行 => string.Join("  ", 一行)));
    }

    void 点击探索按钮()
    {
        // Asks first when the last look would cost the player an open way out; otherwise the card
        // is turned at once.
        if (副本 is { 只剩一看: true, 可以撤离: true }) 问("最后一张牌", "翻开这张牌，传送阵就关上了，只有打倒守护者才出得去。\n确定不撤离，接着探索吗？", 翻牌);
        else 翻牌();
    }

    void 翻牌()
    {
        // 探索 changes the run and returns what was found. The two kinds of exit get their own
        // notice, and the rest goes straight to a redraw.
        switch (副本.探索())
        {
            case 妖族圣地事件类型.撤离点: 显示传送提示("传送阵", "发现了传送阵\n可提前离开妖族圣地", "传送阵"); break;
            case 妖族圣地事件类型.下一层入口: 显示传送提示("秘境入口", "发现了前往下一秘境的入口\n可以提前进入下一秘境了", "秘境入口"); break;
            default: 刷新(); break;
        }
    }

    void 点击前往下一层() => 问("下一层", "确定要进入下一秘境吗？进入后将无法返回当前层。", static () => 副本.进入下一层());

    /// <summary>打点掉的，在袋里淡去给他看。</summary>
    void 应对(怪物事件操作 操作)
    {
        // A copy taken before handling, because the event may remove items from the bag.
        副本奖励[] 原有 = [.. 副本.临时背包];
        副本.处理怪物事件(操作);
        foreach ((int 第几, 副本奖励 件) in 原有.Index())
            if (!副本.临时背包.Exists(还在 => ReferenceEquals(还在, 件))) 淡去.留影(背包格子.Children[第几 + 1]);
        刷新();
    }

    // 秘匣

    void 领取(int 第几)
    {
        // A false result means there was no room, so the player is told and the page is redrawn
        // either way.
        if (!副本.领取宝箱(第几)) UI管理器.显示确认弹窗("储物袋已满，无法获得更多战利品。请整理储物袋后再继续领取。", null);
        刷新();
    }

    void 领取全部()
    {
        if (!副本.领取全部宝箱()) UI管理器.显示确认弹窗($"储物袋格子不足，当前剩余 {副本.获取当前可用背包格子()} 格，无法一次领取全部 {副本.宝箱.Count} 件奖励。", null);
        刷新();
    }

    void 关闭宝箱() => UI管理器.显示确认弹窗("确定要关闭妖族秘宝奖励界面吗？未领取的奖励将无法再获得。", 做(static () => 副本.放弃宝箱()));

    // 战斗

    void 创建副本战斗界面()
    {
        // Captured now because 实例 may already be null when the battle ends, while 打完 still needs
        // the bag and carry-out count.
        妖族圣地副本系统 趟 = 副本;
        // ??= keeps repeated refreshes during a fight from starting a second battle.
        妖族圣地副本战斗 ??= 副本战斗.开战(战场, new 副本战斗流程适配器(() => 打完(趟)));
        // Fills the enemy labels immediately instead of waiting for the next frame.
        OnUpdate();
    }

    /// <summary>倒下的那一刻正问着，就不用答了。</summary>
    void 打完(妖族圣地副本系统 趟)
    {
        if (问着的.IsAlive()) 问着的.Node.Destroy();
        // A missing run here means the fight was lost and the trip is over, so the defeat and what
        // was kept are reported from the captured 趟.
        if (妖族圣地副本系统.实例 == null) UI管理器.显示确认弹窗("你败在了秘境里。" + 带出了什么(趟), null, 标题: "战败", 附言: 副本战斗.败因);
        if (!Destroyed) 关闭副本战斗界面(); // 战败没能存下，这一仗重新打过
        刷新();
    }

    /// <summary>
    /// Compares the carry-out count with the bag: with 5 items, 0 loses all, 2 keeps the blessed
    /// ones, and 5 or more keeps everything. An empty bag adds no sentence.
    /// </summary>
    static string 带出了什么(妖族圣地副本系统 趟) =>
        趟.临时背包.Count == 0 ? ""
        : 趟.死亡额外可带出数量 == 0 ? "\n储物袋里的战利品都丢了。"
        : 趟.死亡额外可带出数量 < 趟.临时背包.Count ? "\n只有受过妖灵祝福的战利品带了出来。"
        : "\n战利品都受过妖灵祝福，全带了出来。";

    void 关闭副本战斗界面()
    {
        副本战斗.收场();
        // Set to null so that the next encounter opens a new battle instead of reusing the closed
        // one.
        妖族圣地副本战斗 = null;
    }

    protected override void OnUpdate()
    {
        if (妖族圣地副本系统.实例 == null) 刷新(); // 存档换过了
        // The labels need both a battle scene and a current monster event; with either missing
        // they keep their last text.
        if (妖族圣地副本战斗?.Node.Get<战斗管理器>() is not { } 场 || 妖族圣地副本系统.实例?.当前怪物事件 is not { } 怪) return;
        string 等级 = 怪.类型 == 怪物类型.Boss ? "BOSS" : $"{怪.类型}";
        敌人名称文本.Value = $"{等级}:{场.敌人脚本.数据.名称}";
        剩余战斗次数文本.Value = $"剩余怪物数量:{怪.击杀数量}";
        // Rounded up, so 0.3 seconds left still shows as 1 and zero appears only when time is out.
        剩余时间文本.Value = $"剩余时间：{数值显示工具.分秒((int)Math.Ceiling(场.获取剩余战斗时间()))}";
    }
}
