/*
 * Describes three pictures, each a size plus a callback that scales, shifts or clips the canvas
 * before handing the drawing itself to 山水 and, for the window icon, 主角 and 纹样.
 */
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山.画师;

public sealed class 山水图 : 图片族
{
    /// <summary>够最宽的屏幕用；一个点正好是 1080p 屏幕上的一个点。</summary>
    const float 远景外 = 1900, 远景比例 = 0.5f;

    public IEnumerable<图片> 各图() => [
        new("图标/界面/山水", 1080, 2340, 布 =>
        {
            布.Scale(0.75f);
            山水.画(布);
        }) { 必须无损 = true },
        new("图标/界面/远景", (int)((1440 + (2 * 远景外)) * 远景比例), (int)(3120 * 远景比例), 布 =>
        {
            // Scaling first keeps the shift in unscaled units: x = -1900 lands on 0, and the width
            // is (1440 + 3800) * 0.5 = 2620.
            布.Scale(远景比例);
            布.Translate(远景外, 0);
            山水.画远景(布, 远景外);
        }) { 必须无损 = true },
        new("图标/界面/窗口", 256, 窗口图标)];

    /// <summary>任务栏上代表游戏的小图：圆角铜框里的月亮，夜行人正从前面跑过。</summary>
    static void 窗口图标(SKCanvas 布)
    {
        SKRect 框 = SKRect.Create(8, 8, 240, 240);
        布.Save();
        布.ClipRoundRect(new SKRoundRect(框, 52), antialias: true);
        布.Scale(0.27f);
        // Puts the moon's centre at (474, 400) * 0.27, about (128, 108) in the icon.
        布.Translate(474 - 山水.月心.X, 400 - 山水.月心.Y);
        山水.画(布);
        // Only the matrix is reset; the rounded clip stays, so the runner is placed in icon pixels
        // yet still cut by the frame.
        布.ResetMatrix();
        布.Translate(136, 232);
        主角.画(布, "run", 0.24f, 0.66f);
        布.Restore();
        using SKPath 边 = 纹样.圆角(SKRect.Inflate(框, -5, -5), 47);
        纹样.勾(布, 边, 12, 色板.漆暗);
        纹样.勾(布, 边, 8, 纹样.铜光(框));
    }
}
