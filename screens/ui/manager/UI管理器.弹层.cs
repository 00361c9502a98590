/*
 * Builds the overlays that close on a click beside their content. The registered kind replaces the
 * one before it through 创建UI; the stacked kind is instantiated directly and lives only in the list
 * here. Both go through 放进弹层, which sets order, close behaviour, content and entrance.
 */
using Ink;

namespace 青砚山;

/// <summary>点一下遮罩就关的弹层：登记的只有一个，叠加的想叠几个叠几个。</summary>
public sealed partial class UI管理器
{
    static readonly List<Node> 活动点击关闭面板实例 = [];

    public static 点击关闭? 最上面的弹层 => 活动点击关闭面板实例.FindLast(static 弹层 => 弹层.IsAlive())?.Get<点击关闭>();

    /// <summary>换掉登记的弹层，里面放上内容；给出内容。</summary>
    public static Node? 创建点击关闭面板(string 子内容预制体路径, Node? 父组件 = null, bool 是否已注册UI = false, Action? 回调 = null)
    {
        if (是否已打开UI(点击关闭面板)) 关闭UI(点击关闭面板);
        return 放进弹层(创建UI(点击关闭面板, 父组件 ?? 中层), 子内容预制体路径, 是否已注册UI, 回调, 仅关闭自身: false);
    }

    /// <summary>在已有的弹层上面再叠一个，只关自己；给出内容。</summary>
    public static Node? 创建叠加点击关闭面板(string 子内容预制体路径, Node? 父组件 = null, bool 是否已注册UI = false, Action? 回调 = null) =>
        放进弹层((父组件 ?? 中层) is { } 父 ? Panels.Instantiate(界面名录.路径(点击关闭面板), 父) : null, 子内容预制体路径, 是否已注册UI, 回调, 仅关闭自身: true);

    static Node? 放进弹层(Node? 弹层, string 内容, bool 是否已注册UI, Action? 回调, bool 仅关闭自身)
    {
        if (弹层 == null) return null;
        活动点击关闭面板实例.RemoveAll(static 面板 => 面板.Destroyed);
        // Ten above the highest sorted overlay, and at least 110: with 110 and 120 open the next
        // gets 130. Computed before the new one joins the list.
        int 顺序 = 活动点击关闭面板实例.Select(static 面板 => 面板.Get<Canvas>()).Where(static 画布 => 画布 is { Sorts: true })
            .Select(static 画布 => 画布!.Order + 10).Append(110).Max();
        活动点击关闭面板实例.Add(弹层);
        弹层.MoveLast();
        设置普通面板排序(弹层, 顺序);
        点击关闭 关闭 = 弹层.GetOrAdd<点击关闭>();
        (关闭.仅关闭自身, 关闭.关闭回调) = (仅关闭自身, 回调);
        // 内容 is a name to look up when 是否已注册UI is true, otherwise a prefab path. If it can't be
        // built, the empty overlay goes too, so no bare mask is left.
        if (Panels.Instantiate(是否已注册UI ? 界面名录.路径(内容) : 内容, 弹层) is not { } 面板)
        {
            弹层.Destroy();
            return null;
        }
        放得下(面板);
        关闭.盖上关闭印(面板);
        弹层.GetOrAdd<登场>().内容 = 面板;
        return 面板;
    }

    /// <summary>面板不出窗口，上边留出题匾，下边留出说话的地方：自己说了能排多矮的先变矮，再不够就整个缩小。</summary>
    public static void 放得下(Node 面板) => 面板.GetOrAdd<FitRoom>().Around = new(0, 80, 0, 134);
}
