/*
 * Closes an overlay when its mask or seal is clicked. Both come through 点遮罩, which respects
 * 允许点击遮罩关闭, while 关上 goes straight to 点击事件 and closes regardless.
 */
using Ink;

namespace 青砚山;

/// <summary>弹层的遮罩：点在遮罩上，或者面板角上的印，就关；点在内容上不关。</summary>
public sealed class 点击关闭 : Behaviour, IClick
{
    /// <summary>玩家关掉弹层以后做什么。</summary>
    public Action? 关闭回调 { get; set; }

    /// <summary>只关这一个，不动登记的那个。</summary>
    public bool 仅关闭自身 { get; set; }

    public bool 允许点击遮罩关闭
    {
        get;
        set
        {
            field = value;
            关闭印?.Active = value;
        }
    } = true;

    Node? 关闭印;

    /// <summary>铺满窗口的一页没有角，自己说怎样回去。</summary>
    public void 盖上关闭印(Node 面板)
    {
        if (面板.AnchorMin != 面板.AnchorMax) return;
        关闭印 = Panels.Instantiate("预制体/通用/关闭印", 面板);
        关闭印?.Get<Button>()!.Clicked = 点遮罩;
    }

    public void OnClick(Pointer pointer)
    {
        // Clicks on the content may arrive here too, but with another node as Hit.
        if (pointer.Hit == Node) 点遮罩();
    }

    public void 点遮罩()
    {
        if (允许点击遮罩关闭) 点击事件();
    }

    /// <summary>里面的面板做完了事，关掉装着它的弹层。</summary>
    public static void 关上(Node 里面的) => 里面的.GetAbove<点击关闭>()?.点击事件();

    /// <summary>关掉弹层。</summary>
    public void 点击事件()
    {
        // 关闭UI returns false if the registry holds a different overlay; this one is then destroyed
        // directly.
        if (仅关闭自身 || !UI管理器.关闭UI(UI管理器.点击关闭面板, Node)) Node.Destroy();
        // Runs after closing, so the callback may open another overlay.
        关闭回调?.Invoke();
    }
}
