/*
 * Paints the night mountains behind the scene. 背景 covers a frame with one picture and crops the
 * excess, while 远景 fills the screen strips outside that frame with a second picture drawn at the
 * same height. Both place their image through 摆在, so crop and ridges line up. Decoded images sit
 * behind weak references and are read again when collected; 先读好的 holds the preloaded one until 铺满
 * has drawn it.
 */
using System.Numerics;
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>画面最后面的夜山。</summary>
static class 山水画法
{
    /// <summary>框比画矮时，裁掉的有这么多是天空：岩台总在战斗环的下半圈里。</summary>
    const float 裁在上边 = 0.65f;

    /// <summary>月亮的中心在画上从上往下的几成处。</summary>
    const float 月亮高低 = 1400 / 3120f;

    /// <summary>框外多远都画得到。</summary>
    public const float 远景外 = 6000;

    /// <summary>
    /// 一边 grows a strip by this much and 画远景 shrinks the hole it leaves by the same, so the two
    /// pictures overlap under the seam.
    /// </summary>
    const float 垫 = 4;

    /// <summary>远山到头以前，有这么宽渐渐没入夜里。</summary>
    const float 没入夜里 = 0.12f;

    const string 山水 = "图标/界面/山水", 远山 = "图标/界面/远景";

    // 原画很大，画进部件就放手；窗口变了大小，再读一遍
    static readonly WeakReference<SKImage?> 读过的山水 = new(null), 读过的远山 = new(null);
    /// <summary>
    /// A strong reference: without it the preloaded image could be collected before its first
    /// drawing.
    /// </summary>
    static SKImage? 先读好的;

    static SKImage? 读山水() => 读(读过的山水, 山水);

    static SKImage? 读(WeakReference<SKImage?> 读过, string 路径)
    {
        // The preload task and a drawing can ask at once; the second waits here and finds the
        // image decoded. Locking the reference itself keeps the two pictures from blocking each
        // other.
        lock (读过)
        {
            // A missing or undecodable file stores null, which counts as no target, so the next
            // call tries again.
            if (!读过.TryGetTarget(out SKImage? 图))
                读过.SetTarget(图 = Ink.Resources.Bytes(路径 + ".webp") is { } 码 ? SKImage.FromEncodedData(码)?.ToRasterImage(true) : null);
            return 图;
        }
    }

    /// <summary>头一幅画面就要用它，趁别的还没搭好先去读。</summary>
    [Ink.BeforeFirstScene]
    static void 先读() => Task.Run(static () => (先读好的, _) = (读山水(), 大小.Value));

    /// <summary>原画多大。首领一来就要问，那时再去读文件会卡一下。</summary>
    static readonly Lazy<Vector2> 大小 = new(static () => 读山水() is { } 图 ? new(图.Width, 图.Height) : Vector2.One);

    /// <summary>
    /// Stays known after the image is collected. Without a picture it is 1×1, which keeps the
    /// divisions by it defined.
    /// </summary>
    static Vector2 原大 => 大小.Value;

    /// <summary>青、靛、紫、秋、翠：山影里红、绿、蓝各添减多少。亮处不动，月亮还是那个月亮。</summary>
    static readonly SKColorFilter?[] 各时令 = [null, 调(-6, -22, 16), 调(22, -22, 12), 调(40, -4, -30), 调(-10, 10, -22)];

    /// <summary>
    /// The tables go in the order alpha, red, green, blue; the zero curve leaves alpha as it was.
    /// </summary>
    static SKColorFilter 调(int 红, int 绿, int 蓝) => SKColorFilter.CreateTable(曲线(0), 曲线(红), 曲线(绿), 曲线(蓝));

    static byte[] 曲线(int 添减)
    {
        const int 亮处 = 210;
        // A hump that is zero at 0 and from 210 up, and reaches exactly 添减 at 105: with 40, 105
        // becomes 145.
        return [.. Enumerable.Range(0, 256).Select(值 => (byte)Math.Clamp(值 + (添减 * 值 * Math.Max(0, 亮处 - 值) * 4 / (亮处 * 亮处)), 0, 255))];
    }

    public static int 夜数 => 各时令.Length;

    /// <summary>眼下是第几种夜色，走完一轮又从头来。</summary>
    public static int 时令 { get; set => field = value % 夜数; }

    public static void 背景(SKCanvas 画布, SKRect 框, int 时令) => 铺满(画布, 框, 各时令[时令]);

    /// <summary>染上颜色就是另一处天地。</summary>
    public static void 背景(SKCanvas 画布, SKRect 框, SKColor 天色)
    {
        using SKColorFilter 染 = 纹样.染成(天色);
        铺满(画布, 框, 染);
    }

    /// <summary>铺满框，多出来的裁掉。</summary>
    static void 铺满(SKCanvas 画布, SKRect 框, SKColorFilter? 染)
    {
        if (读山水() is not { } 图) return;
        using var 笔 = new SKPaint { ColorFilter = 染 };
        // There is no Save here, so the clip stays on the canvas until the caller restores it.
        画布.ClipRect(框);
        // The larger of the two ratios makes the picture reach across both directions; the smaller
        // would leave bare strips.
        画布.DrawImage(图, 摆在(框, 原大, Math.Max(框.Width / 原大.X, 框.Height / 原大.Y)), new SKSamplingOptions(SKFilterMode.Linear), 笔);
        先读好的 = null;
    }

    /// <summary>铺满这么大的框时，月亮的中心离左下角多远。</summary>
    public static Vector2 月心(Vector2 框)
    {
        // Must use the same scale as 铺满, or the answer drifts off the drawn moon. The result's y
        // is then counted upward from the bottom edge.
        SKRect 处 = 摆在(SKRect.Create(框.X, 框.Y), 原大, Math.Max(框.X / 原大.X, 框.Y / 原大.Y));
        return new(处.MidX, 框.Y - 处.Top - (处.Height * 月亮高低));
    }

    public static void 远景(SKCanvas 画布, SKRect 框) => 远景(画布, 框, "远景", 时令, 各时令[时令]);

    /// <summary>框外接着的山。窗口比界面宽出、高出多少，就画多少，存成图；正好一样大，原画连读都不用读。</summary>
    public static void 远景(SKCanvas 画布, SKRect 框, string 名, int 变体, SKColorFilter? 染)
    {
        // Maps the screen back into canvas units; a matrix that can't be inverted leaves nothing
        // to draw.
        if (!画布.TotalMatrix.TryInvert(out SKMatrix 回来)) return;
        SKRect 屏 = 回来.MapRect(SKRect.Create(Ink.Screen.Size.X, Ink.Screen.Size.Y));
        // Left and right take the full screen height, top and bottom only the frame's width, so
        // the corners are covered once.
        一边("左", new(屏.Left, 屏.Top, 框.Left, 屏.Bottom));
        一边("右", new(框.Right, 屏.Top, 屏.Right, 屏.Bottom));
        一边("上", new(框.Left, 屏.Top, 框.Right, 框.Top));
        一边("下", new(框.Left, 框.Bottom, 框.Right, 屏.Bottom));

        void 一边(string 哪边, SKRect 处)
        {
            // Also drops negative sizes, which arise where the screen ends inside the frame.
            if (处.Width < 1 || 处.Height < 1) return;
            // 往框里垫一点，接缝才不露
            处.Inflate(垫, 垫);
            贴图.画(画布, 处, 0, $"{名}.{哪边}", 变体, (框, 处, 染), static (画布, _, 样) =>
            {
                // Moves the strip's corner to the origin, so 画远景 can go on working in the frame's
                // coordinates.
                画布.Translate(-样.处.Left, -样.处.Top);
                画远景(画布, 样.框, 样.染);
            });
        }
    }

    static void 画远景(SKCanvas 画布, SKRect 框, SKColorFilter? 染)
    {
        if (读(读过的远山, 远山) is not { } 图) return;
        // 和中间那张同一个高矮，山脊才接得上
        float 比例 = Math.Max(框.Width / 原大.X, 框.Height / 原大.Y) * 原大.Y / 图.Height;
        SKRect 处 = 摆在(框, new(图.Width, 图.Height), 比例);
        using SKShader 铺 = 图.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateScaleTranslation(比例, 比例, 处.Left, 处.Top));
        using var 笔 = new SKPaint { Shader = 铺, IsDither = true, ColorFilter = 染 };
        // Leaves out the frame itself, less the overlap, since the other picture belongs there.
        画布.ClipRect(SKRect.Inflate(框, -垫, -垫), SKClipOperation.Difference);
        画布.DrawRect(SKRect.Inflate(框, 远景外, 远景外), 笔);
        using SKShader 夜 = SKShader.CreateLinearGradient(new(处.Left, 0), new(处.Right, 0), [色板.漆暗, 色板.漆暗.透(0), 色板.漆暗.透(0), 色板.漆暗], [0, 没入夜里, 1 - 没入夜里, 1], SKShaderTileMode.Clamp);
        // Clamping repeats the last 漆暗 beyond both ends, which covers the stretched edge pixels of
        // the picture below.
        笔.Shader = 夜;
        画布.DrawRect(SKRect.Inflate(框, 远景外, 远景外), 笔);
        画边(画布, 框, 框.Left, -1);
        画边(画布, 框, 框.Right, 1);
    }

    /// <summary>挂在夜山前面的画，两边各一道漆边，镶着铜线。</summary>
    static void 画边(SKCanvas 画布, SKRect 框, float x, int 向)
    {
        using var 漆 = new SKPaint { Color = 色板.漆暗 };
        using var 铜 = new SKPaint { Shader = 纹样.竖染(框, 色板.铜暗, 色板.铜, 色板.铜亮, 色板.铜, 色板.铜暗) };
        // 离 is the distance outward to the middle of a band: the lacquer spans 0 to 24 and goes
        // first, then copper lands on it at 5 to 7 and 17.5 to 22.5.
        foreach ((float 离, float 粗, SKPaint 笔) in ((float, float, SKPaint)[])[(12, 24, 漆), (6, 2, 铜), (20, 5, 铜)])
            画布.DrawRect(x + (向 * 离) - (粗 / 2), 框.Top, 粗, 框.Height, 笔);
    }

    /// <summary>
    /// With a frame 1000 high and a picture drawn 1400 high, 260 of the extra 400 is cut from the
    /// top and 140 from the bottom. Sideways it is centred.
    /// </summary>
    static SKRect 摆在(SKRect 框, Vector2 图, float 比例) =>
        SKRect.Create(框.MidX - 图.X * 比例 / 2, 框.Top - (图.Y * 比例 - 框.Height) * 裁在上边, 图.X * 比例, 图.Y * 比例);
}
