/*
 * Holds replaceable callbacks that start out doing nothing, so rules can call them without a null
 * check.
 */
namespace 青砚山;

/// <summary>规则有话要说，有东西要给玩家看。怎样给他看，是界面的事；没有界面就没有人听。</summary>
public static class 告诉玩家
{
    public static Action<string> 文本提示 { get; set; } = static _ => { };

    /// <summary>刚得到的摆给玩家看；没有东西就不打扰。</summary>
    public static Action<IReadOnlyCollection<奖励数据>?> 显示奖励 { get; set; } = static _ => { };
}
