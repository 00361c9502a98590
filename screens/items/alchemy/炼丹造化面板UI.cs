/*
 * Lists the pills whose item passes the quality filter, one 炼丹造化行 each. A filter change scrolls to
 * the top and rebuilds; OnCreated also builds once, since no tab has been pressed yet.
 */
using Ink;

namespace 青砚山;

/// <summary>每种丹药炼过几次，到一档长一份属性。</summary>
public sealed class 炼丹造化面板UI : Behaviour
{
    public 品质切换栏 品质切换栏 { get; set; } = null!;
    public ScrollView 列表 { get; set; } = null!;
    public Node 内容容器 { get; set; } = null!;

    protected override void OnCreated()
    {
        品质切换栏.切换了 = () =>
        {
            列表.ScrollTo(default);
            刷新列表();
        };
        刷新列表();
    }

    void 刷新列表() =>
        内容容器.铺开([.. 丹药炼制属性配置表.全部.Where(丹药 => 品质切换栏.通过(丹药.物品ID))], static (行, 丹药) => 行.Get<炼丹造化行>()!.显示(丹药));
}
