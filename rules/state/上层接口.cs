/*
 * Lets saves and rules call upward without depending on the interface, achievement or network
 * code. Each entry is a delegate property with a default that does nothing or, for the one
 * question, answers false, so callers can invoke it without a null check. Plain assignment
 * replaces the previous handler, and assigning null would break those callers.
 */
namespace 青砚山;

/// <summary>
/// 存档和规则要告诉上层、或要问上层的事，全在这里。各子系统在程序启动时登记自己；没有登记的，按这里的中性回答。
/// </summary>
public static class 上层接口
{
    // 界面
    public static Action<string> 文本提示 { get; set; } = _ => { };
    /// <summary>刚得到的摆给玩家看；没有东西就不打扰。</summary>
    public static Action<IReadOnlyCollection<奖励数据>?> 显示奖励 { get; set; } = _ => { };
    /// <summary>
    /// Passes the save system along, so the handler works on the instance that needs recovery.
    /// </summary>
    public static Action<存档系统> 显示存档恢复中心 { get; set; } = _ => { };
    /// <summary>数据树整棵换过：打开着的界面关闭或重新取数。</summary>
    public static Action 刷新界面 { get; set; } = () => { };
    /// <summary>货币名和新的余额。</summary>
    public static Action<string, long> 显示货币 { get; set; } = (_, _) => { };

    // 战斗
    public static Func<bool> 正在持续战斗 { get; set; } = () => false;
    /// <summary>
    /// With no handler registered, this starts no battle.
    /// </summary>
    public static Action 确保主线战斗运行 { get; set; } = () => { };

    // 成就与新手任务
    public static Action 重建成就状态 { get; set; } = () => { };
    /// <summary>
    /// The argument names the kind of condition to check.
    /// </summary>
    public static Action<成就条件类型> 检查成就 { get; set; } = _ => { };
    /// <summary>做完了，或者撤销了：其间还说不准的事，现在定了。</summary>
    public static Action 事务已结束 { get; set; } = () => { };
    /// <summary>
    /// Carries no amount, so a handler can only count calls.
    /// </summary>
    public static Action 报告击败小怪 { get; set; } = () => { };
    public static Action 报告击败Boss { get; set; } = () => { };
    /// <summary>
    /// Passes the amount spent, unlike the kill reports.
    /// </summary>
    public static Action<long> 报告铜币消耗 { get; set; } = _ => { };
    public static Action<long> 报告消耗内力精华 { get; set; } = _ => { };
    /// <summary>得到、失去、穿换或强化了装备。</summary>
    public static Action 报告装备变化 { get; set; } = () => { };
    /// <summary>得到一只灵兽，或者它的技能变了。</summary>
    public static Action<灵兽基类> 报告灵兽变化 { get; set; } = _ => { };
    public static Action 报告洗练成功 { get; set; } = () => { };
    public static Action 报告附魔成功 { get; set; } = () => { };
    /// <summary>做了什么，它的参数，做了几次。</summary>
    public static Action<新手任务条件, int, int> 报告新手任务 { get; set; } = (_, _, _) => { };

    // 联网服务
    /// <summary>新档要把账号以前领过的礼包补回来。</summary>
    public static Action 同步待领取礼包 { get; set; } = () => { };
}
