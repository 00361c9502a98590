/*
 * One shared test that the banner, floating numbers and defeat display make before showing
 * anything.
 */
using Ink;

namespace 青砚山;

public static class 战斗画面
{
    /// <summary>一闪而过的数字、剑光、掉落和音效，没人看就省下：没有窗口，窗口收起来了，或者有一页盖着战斗。</summary>
    public static bool 有人看 => Screen.Watched && !UI管理器.是否有遮挡战斗的页面打开;
}
