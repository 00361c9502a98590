using Ink;

namespace 青砚山;

/// <summary>三套装备，点哪套穿哪套。</summary>
public sealed class 装备栏切换按钮 : Behaviour
{
    改动哨 装备改动;

    protected override void OnFirstFrame() => Node.打开时(static 套 => 快捷_装备.当前数据?.切换套装(套));

    protected override void OnUpdate()
    {
        if (!装备改动.变了(快捷_装备.当前数据)) return;
        foreach ((int 套, Node 页签) in Node.Children.Index()) 页签.Get<Toggle>()!.SetSilently(套 == 快捷_装备.当前数据?.当前使用的装备套索引);
    }
}
