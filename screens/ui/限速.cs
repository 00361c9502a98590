/*
 * Lets the first call through, then refuses calls until the interval after it has passed; a
 * refused call does not extend the wait.
 */
using Ink;

namespace 青砚山;

/// <summary>隔这么久才放行一次：手快点了两下只算一下，界面也不必每帧都刷新。</summary>
public struct 限速(double 间隔秒数)
{
    /// <summary>用在按钮上。</summary>
    public static 限速 防连点 => new(0.5);

    double 再放行于;

    public bool 放行()
    {
        if (Clock.UnscaledNow < 再放行于) return false;
        再放行于 = Clock.UnscaledNow + 间隔秒数;
        return true;
    }
}
