/*
 * Passes a click on to the topmost popup's mask handler, except while UI管理器.问着 holds.
 */
using Ink;

namespace 青砚山;

/// <summary>窗口比界面宽的时候，两边露着山。点在山里，跟点在弹层的遮罩上一样。</summary>
public sealed class 窗外 : Behaviour, IClick
{
    public void OnClick(Pointer pointer)
    {
        if (!UI管理器.问着) UI管理器.最上面的弹层?.点遮罩();
    }
}
