/*
 * Runs the trial screen, where each 试炼卡 has its own chosen difficulty in 记忆难度, indexed by the enum
 * value. 开始挑战 swaps the list for the battle view and gives 副本战斗 an adapter, whose 结束 callback
 * leads to 结束挑战 and through 回到列表 back to the list. 扫荡 takes the rewards without a fight. Saving
 * rewards can close the panel, so the steps after it test IsAlive before they touch nodes.
 */
using Ink;

namespace 青砚山;

/// <summary>试炼之地：三处各选一个难度，去打或者扫荡；打的时候整页换成那里的战场。</summary>
public sealed class 试炼之地副本选择面板 : 常新面板, I可退一步
{
    /// <summary>选过的难度，关了面板再开也还在；游戏重开从头选。</summary>
    static readonly int[] 记忆难度 = new int[试炼之地存档数据.副本数];

    readonly Dictionary<试炼之地副本类型, 试炼卡> UI列表 = [];

    /// <summary>平时看得见的，和打的时候看得见的。</summary>
    public Node 副本列表 { get; set; } = null!;
    public Node 战时 { get; set; } = null!;
    public Skin 战时背景 { get; set; } = null!;
    public Skin 战时远景 { get; set; } = null!;
    public Button 退出战斗按钮 { get; set; } = null!;

    /// <summary>
    /// A new array holds zeros, which lie below the lowest valid difficulty, so each slot starts at
    /// 1.
    /// </summary>
    [BeforeFirstScene]
    static void 复位() => Array.Fill(记忆难度, 1);

    protected override void OnCreated()
    {
        foreach (试炼卡 卡 in 副本列表.GetAllBelow<试炼卡>())
        {
            // The card's node name must be a member of 试炼之地副本类型, or Enum.Parse throws.
            var 类型 = Enum.Parse<试炼之地副本类型>(卡.Node.Name);
            UI列表[类型] = 卡;
            长按按钮监听器.绑定连续(卡.减少难度按钮, () => 切换难度(类型, -1));
            长按按钮监听器.绑定连续(卡.增加难度按钮, () => 切换难度(类型, 1));
            卡.挑战按钮.Clicked = () => 开始挑战(类型);
            卡.扫荡按钮.Clicked = () => 扫荡(类型);
            卡.广告增加次数按钮.Clicked = () => 请求广告次数(类型);
        }
        退出战斗按钮.Clicked = 回到列表;
    }

    protected override void 刷新显示()
    {
        foreach ((试炼之地副本类型 类型, 试炼卡 卡) in UI列表) 卡.显示(类型, 记忆难度[(int)类型]);
    }

    /// <summary>换成了就是真。</summary>
    bool 切换难度(试炼之地副本类型 类型, int 变化)
    {
        int 难度 = 记忆难度[(int)类型] + 变化;
        if (难度 is < 1 or > 试炼之地存档数据.最大难度) return false;
        // The unlock limit is tested only on the way up. With 3 as the highest choice and 6
        // remembered, stepping down to 5 works while stepping up to 7 is refused.
        if (变化 > 0 && 难度 > 试炼之地副本系统.最高可选难度(类型))
        {
            UI管理器.文本提示("请先通关上一难度");
            return false;
        }
        记忆难度[(int)类型] = 难度;
        刷新显示();
        return true;
    }

    void 开始挑战(试炼之地副本类型 类型)
    {
        int 难度 = 记忆难度[(int)类型];
        if (!试炼之地副本系统.可挑战(类型, 难度, out string 原因))
        {
            UI管理器.文本提示(原因);
            return;
        }
        (战时背景.Look, 战时远景.Look) = ($"山水.{类型}", $"远景.{类型}");
        看战斗(true);
        if (副本战斗.开战(战时.Find("战场")!, new 试炼之地战斗流程适配器(类型, 难度) { 结束 = (胜利, 所得) => 结束挑战(类型, 难度, 胜利, 所得) }) != null) return;
        // 开战 lends out the main battle before it knows whether the battle UI opens, so a failed
        // start must also return it and show the list again.
        回到列表();
        UI管理器.文本提示("副本战斗启动失败");
    }

    void 结束挑战(试炼之地副本类型 类型, int 难度, bool 胜利, List<奖励数据> 所得)
    {
        // 奖励没能存下，存档还原时面板已经关掉
        if (!this.IsAlive()) return;
        // Uses the difficulty the fight began with: winning 3 selects 4, and winning the highest
        // stays there.
        if (胜利) 记忆难度[(int)类型] = Math.Min(难度 + 1, 试炼之地存档数据.最大难度);
        else
        {
            UI管理器.文本提示("挑战失败，未消耗次数且未获得奖励");
            if (副本战斗.败因 is { } 败因) UI管理器.文本提示(败因);
        }
        回到列表();
        UI管理器.显示奖励面板(所得);
    }

    public bool 退一步()
    {
        if (!战时.Active) return false;
        回到列表();
        return true;
    }

    void 回到列表()
    {
        // Returned before the IsAlive test, so the main battle comes back even if this panel is
        // already gone.
        战斗场景载入.实例?.归还战斗();
        if (!this.IsAlive()) return; // 走的时候刚打赢，却没能存下
        看战斗(false);
        刷新显示();
    }

    void 看战斗(bool 看) => (副本列表.Active, 战时.Active, 战时远景.Node.Active) = (!看, 看, 看);

    void 扫荡(试炼之地副本类型 类型)
    {
        int 难度 = 记忆难度[(int)类型];
        if (!试炼之地副本系统.可扫荡(类型, 难度, out string 原因)) UI管理器.文本提示(原因);
        else UI管理器.显示奖励面板(试炼之地副本系统.提交通关奖励(类型, 试炼之地配置.获取难度配置(类型, 难度)));
        if (this.IsAlive()) 刷新显示(); // 没能存下，面板已经关掉
    }

    void 请求广告次数(试炼之地副本类型 类型)
    {
        int 剩余 = 快捷_存档.存档.试炼之地.获取今日广告剩余次数(类型);
        广告按钮.问($"是否观看广告，为{类型}增加1次挑战次数？\n今日剩余可获得:{剩余}次", () => 试炼之地副本系统.尝试增加广告挑战次数(类型, 加上了: () =>
        {
            if (this.IsAlive()) 刷新显示();
        }));
    }
}
