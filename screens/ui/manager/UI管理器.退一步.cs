/*
 * Handles one press of back: the branches run from the topmost layer down, and the first that
 * applies ends the search.
 */
using Ink;

namespace 青砚山;

/// <summary>键盘上的返回：从最上面的一层开始，一次关一层。</summary>
public sealed partial class UI管理器
{
    /// <summary>什么也没开着，就没有可退的。</summary>
    public static bool 退一步()
    {
        if (Dropdown.Opened is { } 下拉框) 下拉框.Close();
        else if (最上面(临时确认弹窗实例)?.Get<确认弹窗>() is { } 弹窗) 弹窗.取消();
        else if (最上面(活动点击关闭面板实例)?.Get<点击关闭>() is { } 弹层) 弹层.点遮罩();
        else if (!有页开着) return false;
        else if (当前打开的互斥面板!.GetAllBelow<I可退一步>().Any(static 页 => 页.退一步())) { }
        else if (Scene.Find<底部按钮>() is { } 底栏) 底栏.切换到战斗标签();
        else 关闭所有互斥面板();
        // Also reached when an overlay refuses to close, so the press doesn't fall through to the
        // page below.
        return true;
    }

    static Node? 最上面(List<Node> 各层) => 各层.FindLast(static 层 => 层 is { Destroyed: false, ActiveInScene: true });
}
