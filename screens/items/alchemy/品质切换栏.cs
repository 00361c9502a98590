/*
 * Holds the quality filter that lists query through 通过, and announces tab changes through 切换了.
 */
using Ink;

namespace 青砚山;

/// <summary>六个页签：全部，或者只看一种品质的物品。</summary>
public sealed class 品质切换栏 : Behaviour
{
    品质? 当前品质筛选;

    public Action? 切换了 { get; set; }

    protected override void OnCreated() => Node.打开时(第几个 =>
    {
        // Tab 0 means no filter; tab 1 maps to enum value 0.
        当前品质筛选 = 第几个 == 0 ? null : (品质)(第几个 - 1);
        切换了?.Invoke();
    });

    public bool 通过(int 物品ID) => 当前品质筛选 == null || 快捷_物品.获取物品配置(物品ID)?.品质 == 当前品质筛选;

    public void 看全部()
    {
        当前品质筛选 = null;
        // Silent, so the caller must refresh its own list.
        Node.Children[0].Get<Toggle>()!.SetSilently(true);
    }
}
