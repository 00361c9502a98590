/*
 * Switches between equipment sets, where a tab's position among the children is the index of its
 * set.
 */
using Ink;

namespace 青砚山;

/// <summary>三套装备，点哪套穿哪套。弱了许多就说一声：后两套起初是一身旧衣裳。</summary>
public sealed class 装备栏切换按钮 : Behaviour
{
    const double 弱了许多 = 0.2;

    改动哨 装备改动;

    protected override void OnFirstFrame() => Node.打开时(static 套 =>
    {
        double 原来 = 装备替换评分器.主角实力();
        // 原来 must be measured before the switch: 1000 falling to 700 gives 0.3 and a notice of
        // 30%.
        if (快捷_装备.当前数据?.切换套装(套) == true && 1 - (装备替换评分器.主角实力() / 原来) is >= 弱了许多 and var 弱了)
            UI管理器.文本提示($"换上这一套，主角弱了{弱了:0%}");
    });

    protected override void OnUpdate()
    {
        if (!装备改动.变了(快捷_装备.当前数据)) return;
        // Silent, so that showing the current set does not trigger a switch.
        foreach ((int 套, Node 页签) in Node.Children.Index()) 页签.Get<Toggle>()!.SetSilently(套 == 快捷_装备.当前数据?.当前使用的装备套索引);
    }
}
