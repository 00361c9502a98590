/*
 * Builds shapes from SVG path text on a grid of 100 by 100, for 案 to paint. 圆, 椭圆, 星 and 多边 return
 * text that 读 turns into a path. 对称, 描粗 and 葵花 return finished paths, which the caller must
 * dispose.
 */
using System.Globalization;
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>拼路径的小工具，坐标都在一百格里。</summary>
public static class 形状
{
    public static SKPath 读(string 路径) => SKPath.ParseSvgPathData(路径) ?? throw new FormatException("画不出的路径：" + 路径);

    public static SKPath 对称(string 左半)
    {
        using SKPath 左 = 读(左半), 右 = 读(左半);
        // Mirrors about x = 50, so a point at 30 lands on 70.
        右.Transform(SKMatrix.CreateScale(-1, 1, 50, 0));
        return 左.Op(右, SKPathOp.Union);
    }

    public static SKPath 描粗(string 路径, float 粗, bool 圆头 = true)
    {
        using SKPath 线 = 读(路径);
        using var 笔 = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 粗, StrokeCap = 圆头 ? SKStrokeCap.Round : SKStrokeCap.Butt, StrokeJoin = 圆头 ? SKStrokeJoin.Round : SKStrokeJoin.Miter };
        using SKPath 粗线 = 笔.GetFillPath(线, 4f);
        // Merges overlaps in the outline; where a line crosses itself they could become holes
        // under the even-odd fill in 案.
        return 粗线.Simplify();
    }

    public static string 圆(float x, float y, float 径) => 椭圆(x, y, 径, 径);

    /// <summary>
    /// Two half arcs, since an SVG arc that ends where it starts draws nothing.
    /// </summary>
    public static string 椭圆(float x, float y, float 横, float 纵) => 写($"M{x + 横} {y} A{横} {纵} 0 1 1 {x - 横} {y} A{横} {纵} 0 1 1 {x + 横} {y} Z");

    /// <summary>几角星；内径越小角越尖。</summary>
    public static string 星(float x, float y, int 角数, float 外径, float 内径, float 起角 = -90) =>
        多边(x, y, 角数 * 2, 序 => 序 % 2 == 0 ? 外径 : 内径, 起角);

    /// <summary>
    /// 径 gives the radius for each corner by index. A five-pointed star asks for 10 corners 36°
    /// apart, far and near in turn, beginning at -90°, which is straight up because y grows
    /// downward.
    /// </summary>
    public static string 多边(float x, float y, int 边数, Func<int, float> 径, float 起角 = -90)
    {
        var 点 = Enumerable.Range(0, 边数).Select(序 => 极(x, y, 径(序), 起角 + 360f * 序 / 边数));
        return "M" + string.Join(" L", 点.Select(一 => 写($"{一.X} {一.Y}"))) + " Z";
    }

    /// <summary>葵花镜的外形：一圈圆瓣。</summary>
    public static SKPath 葵花(float x, float y, int 瓣数, float 外径)
    {
        // For 8 petals and an outer radius of 40 this is 40 × sin 22.5° × 1.12, about 17.1. The
        // centres then lie 22.9 from the middle, and neighbours 17.5 apart overlap.
        float 瓣 = 外径 * MathF.Sin(MathF.PI / 瓣数) * 1.12f;
        SKPath 形 = 读(圆(x, y, 外径 - 瓣 * 0.8f));
        for (int i = 0; i < 瓣数; i++)
        {
            SKPoint 心 = 极(x, y, 外径 - 瓣, 360f * i / 瓣数);
            using SKPath 一瓣 = 读(圆(心.X, 心.Y, 瓣)), 旧 = 形;
            形 = 旧.Op(一瓣, SKPathOp.Union);
        }
        return 形;
    }

    public static SKPoint 极(float x, float y, float 径, float 角) => new(x + 径 * MathF.Cos(角 * MathF.PI / 180), y + 径 * MathF.Sin(角 * MathF.PI / 180));

    /// <summary>路径文字里的小数点不随系统语言变。</summary>
    public static string 写(FormattableString 文) => 文.ToString(CultureInfo.InvariantCulture);
}
