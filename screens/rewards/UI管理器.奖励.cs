/*
 * Opens the reward panel, also on behalf of rule code, which reaches it through the 告诉玩家.显示奖励 hook
 * set before the first scene.
 */
using Ink;

namespace 青砚山;

public sealed partial class UI管理器
{
    [BeforeFirstScene]
    static void 听规则给奖励() => 告诉玩家.显示奖励 = static 奖励 => 显示奖励面板(奖励);

    /// <summary>把刚得到的摆给玩家看；没有东西就不打扰。</summary>
    public static Node? 显示奖励面板(IReadOnlyCollection<奖励数据?>? 奖励列表, Node? 父组件 = null)
    {
        if (奖励列表 is not { Count: > 0 }) return null;
        Node? 面板 = 创建叠加点击关闭面板("奖励显示面板", 父组件, 是否已注册UI: true);
        面板?.Get<奖励脚本>()?.初始化(奖励列表);
        return 面板;
    }
}
