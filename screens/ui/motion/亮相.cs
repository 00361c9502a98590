/*
 * Swells an image to 1.2 times its size while a coloured light on it fades, using 跳动 and 图像闪光.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>得到了、变强了，图像鼓起来亮一下；从暗色褪回来，就是从影子里现身。</summary>
public static class 亮相
{
    const float 鼓起秒数 = 0.4f, 褪色秒数 = 0.9f;

    public static void 亮个相(this Image 图, SKColorF 光)
    {
        图.Node.GetOrAdd<跳动>().跳(鼓起秒数, 1.2f);
        图.Node.GetOrAdd<图像闪光>().闪(光, 褪色秒数);
    }
}
