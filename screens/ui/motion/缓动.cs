/*
 * Smoothstep clamped to 0..1: 0.25 gives 0.156, 0.5 gives 0.5.
 */
namespace 青砚山;

public static class 缓动
{
    /// <summary>从零走到一：起步和收尾都慢。</summary>
    public static float 缓(float 程)
    {
        程 = Math.Clamp(程, 0, 1);
        return 程 * 程 * (3 - (2 * 程));
    }
}
