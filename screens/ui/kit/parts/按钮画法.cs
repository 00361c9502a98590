/*
 * Draws the controls a player presses or sets: buttons, tabs, seals, switches, sliders, fields,
 * scroll bars and choice marks. The methods keep no state; the caller passes the frame and the
 * current condition with each call. Layers go from glow or shadow through fill and grain to
 * outline, and later ones cover earlier ones, so their order matters. 开关 and 滑条 share 旋钮, and 下拉框
 * is an 输入框 with an arrow added.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>可以按的部件。按下时下沉、变暗。</summary>
static class 按钮画法
{
    /// <summary>
    /// Builds a dark base with a lighter face over it; pressing moves the face down onto the base
    /// and dulls its colours.
    /// </summary>
    public static void 按钮(SKCanvas 画布, SKRect 框, 按钮样 样, bool 按下)
    {
        (SKColor 亮, SKColor 中, SKColor 深) = 样 switch
        {
            按钮样.主 => (色板.色(0xF6DDA0), 色板.色(0xD3A55E), 色板.色(0x9A6E35)),
            按钮样.次 => (色板.色(0x4B7A74), 色板.色(0x2F5551), 色板.色(0x1B3836)),
            按钮样.危 => (色板.色(0xD0614A), 色板.色(0xA53A2C), 色板.色(0x6B1F19)),
            按钮样.素 => (色板.色(0xDCCFB0), 色板.色(0xC4B48F), 色板.色(0x94825C)),
            _ => (色板.色(0x566361), 色板.色(0x434E4D), 色板.色(0x333C3B)),
        };
        // Both mixes are worked out before either is assigned, so the second still sees the
        // unpressed 中.
        if (按下) (亮, 中) = (色板.混(中, 深, 0.3f), 色板.混(中, 深, 0.5f));

        float 角 = 框.Height * 0.17f, 厚 = 框.Height * 0.055f;
        // At height 100, 厚 is 5.5: the raised face spans 0 to 94.5 and shows a lip of the base,
        // which spans 5.5 to 100. Pressed, the face takes exactly the base's place and the lip
        // disappears.
        SKRect 面 = 按下 ? new(框.Left, 框.Top + 厚, 框.Right, 框.Bottom) : new(框.Left, 框.Top, 框.Right, 框.Bottom - 厚);
        using SKPath 底 = 纹样.委角(new SKRect(框.Left, 框.Top + 厚, 框.Right, 框.Bottom), 角);
        纹样.晕(画布, 底, 7, SKColors.Black.透(0.55f), 4);
        纹样.填(画布, 底, 色板.混(深, 色板.漆暗, 0.55f));

        using SKPath 形 = 纹样.委角(面, 角);
        纹样.填(画布, 形, 纹样.竖染(面, 亮, 中, 深));
        // The style's number serves as the shift, so different styles show different patches of
        // the cloud.
        纹样.铺纹(画布, 形, 墨纹.云雾(SKColors.Black.透(0.16f), 1.6f, 0.5f, (int)样));
        if (!按下) 高光(画布, 形, 面);
        纹样.勾(画布, 形, 3.5f, 样 == 按钮样.禁 ? 纹样.竖染(面, 色板.色(0x7C8279), 色板.色(0x4B5350)) : 纹样.铜光(面));
        using SKPath 内 = 纹样.委角(SKRect.Inflate(面, -框.Height * 0.085f, -框.Height * 0.085f), 角);
        纹样.勾(画布, 内, 1.8f, (样 is 按钮样.主 or 按钮样.素 ? 色板.铜暗 : 色板.铜亮).透(样 == 按钮样.禁 ? 0.15f : 0.4f));
    }

    static void 高光(SKCanvas 画布, SKPath 形, SKRect 面)
    {
        using var 光 = new SKPaint { IsAntialias = true };
        // Clear from the middle down, because clamping extends the transparent end; the whole
        // shape can therefore be painted without touching its lower half.
        光.Shader = SKShader.CreateLinearGradient(new(0, 面.Top), new(0, 面.MidY), [SKColors.White.透(0.28f), SKColors.White.透(0)], null, SKShaderTileMode.Clamp);
        画布.DrawPath(形, 光);
    }

    /// <summary>页签：选中是朱漆白字，未选是和面板一样的黑漆，只有一道细铜边。</summary>
    public static void 页签(SKCanvas 画布, SKRect 框, bool 选中, bool 按下)
    {
        float 角 = 框.Height * 0.16f;
        using SKPath 形 = 纹样.委角(框, 角);
        if (选中) 纹样.晕(画布, 形, 12, 色板.朱亮.透(0.5f));
        SKColor 上 = 选中 ? 色板.色(0xC64E3B) : 色板.色(0x30484C), 下 = 选中 ? 色板.色(0x84281F) : 色板.色(0x1C2D32);
        // The old lower colour moves to the top and a darker one replaces it, both taken from the
        // values before the swap.
        if (按下) (上, 下) = (下, 色板.混(下, 色板.漆暗, 0.25f));
        纹样.填(画布, 形, 纹样.竖染(框, 上, 下));
        纹样.铺纹(画布, 形, 墨纹.云雾(SKColors.Black.透(0.18f), 1.6f, 0.5f));
        纹样.勾(画布, 形, 选中 ? 4 : 2.5f, 选中 ? 纹样.铜光(框) : 纹样.竖染(框, 色板.铜.透(0.75f), 色板.铜暗));
        // The inner copper line belongs to the selected tab alone.
        if (!选中) return;
        using SKPath 内 = 纹样.委角(SKRect.Inflate(框, -9, -9), 角);
        纹样.勾(画布, 内, 1.8f, 色板.铜亮.透(0.5f));
    }

    /// <summary>圆章：侧边按钮的底。</summary>
    public static void 圆章(SKCanvas 画布, SKRect 框, bool 按下)
    {
        // Shrinks a local copy, so the caller's frame is unchanged. All insets come from the
        // width, so the seal is round only in a square frame.
        if (按下) 框 = SKRect.Inflate(框, -框.Width * 0.03f, -框.Width * 0.03f);
        using SKPath 圆 = 纹样.圆角(框, 框.Width / 2);
        纹样.晕(画布, 圆, 8, SKColors.Black.透(0.55f), 5);
        // The light's centre sits at 35% of the height, above the middle, which makes the disc
        // look domed.
        纹样.填(画布, 圆, SKShader.CreateRadialGradient(new(框.MidX, 框.Top + 框.Height * 0.35f), 框.Width * 0.62f, [按下 ? 色板.漆 : 色板.色(0x3A5A5C), 色板.漆, 色板.漆暗], null, SKShaderTileMode.Clamp));
        纹样.铺纹(画布, 圆, 墨纹.云雾(色板.漆暗.透(0.4f), 0.8f, 0.6f, 3));
        using SKPath 环 = 纹样.圆角(SKRect.Inflate(框, -2, -2), 框.Width / 2);
        纹样.勾(画布, 环, 框.Width * 0.045f, 纹样.铜光(框));
        using SKPath 内 = 纹样.圆角(SKRect.Inflate(框, -框.Width * 0.07f, -框.Width * 0.07f), 框.Width / 2);
        纹样.勾(画布, 内, 1.8f, 色板.铜.透(0.55f));
    }

    public static void 开关(SKCanvas 画布, SKRect 框, bool 开, bool 按下)
    {
        using SKPath 槽 = 纹样.圆角(框, 框.Height / 2);
        纹样.填(画布, 槽, 纹样.竖染(框, 开 ? 色板.玉暗 : 色板.漆暗, 开 ? 色板.玉 : 色板.漆亮));
        纹样.勾(画布, 槽, 3, 纹样.铜光(框));
        // The knob's centre stays half a height from the end. At height 50 that is 25, and the
        // radius of 22 leaves a rim of 3.
        float 半 = 框.Height * 0.5f;
        旋钮(画布, new(开 ? 框.Right - 半 : 框.Left + 半, 框.MidY), 框.Height * 0.44f, 按下);
    }

    /// <summary>滑条：槽里有一段铜色的水位，珠子可拖。</summary>
    public static void 滑条(SKCanvas 画布, SKRect 框, float 值, bool 按下)
    {
        // 值 is expected in 0 to 1 and isn't clamped. The bead's centre travels between points half
        // a height in from the ends: in a 300×40 frame starting at 0, 0.5 gives 20 + 260 × 0.5 =
        // 150.
        float 半径 = 框.Height / 2, 槽高 = 框.Height * 0.32f, 珠 = 框.Left + 半径 + (框.Width - 框.Height) * 值;
        var 槽框 = new SKRect(框.Left, 框.MidY - 槽高 / 2, 框.Right, 框.MidY + 槽高 / 2);
        面板画法.凹槽(画布, 槽框, 槽高 / 2);
        using SKPath 满 = 纹样.圆角(new SKRect(槽框.Left + 3, 槽框.Top + 3, 珠, 槽框.Bottom - 3), 槽高 / 2);
        // The fill stops at the bead's centre, so the bead, drawn last, hides its end.
        纹样.填(画布, 满, 纹样.竖染(槽框, 色板.铜亮, 色板.铜, 色板.铜暗));
        旋钮(画布, new(珠, 框.MidY), 半径 * 0.92f, 按下);
    }

    static void 旋钮(SKCanvas 画布, SKPoint 心, float 半径, bool 按下)
    {
        SKRect 框 = new(心.X - 半径, 心.Y - 半径, 心.X + 半径, 心.Y + 半径);
        using SKPath 珠 = 纹样.圆角(框, 半径);
        纹样.晕(画布, 珠, 5, SKColors.Black.透(0.6f), 3);
        // The bright spot is off centre, up and to the left, which gives the ball its roundness;
        // pressing takes away the white.
        纹样.填(画布, 珠, SKShader.CreateRadialGradient(new(心.X - 半径 * 0.3f, 心.Y - 半径 * 0.4f), 半径 * 1.5f, [按下 ? 色板.铜 : SKColors.White, 按下 ? 色板.铜 : 色板.铜亮, 色板.铜暗], null, SKShaderTileMode.Clamp));
        纹样.勾(画布, 珠, 2, 色板.铜暗);
    }

    public static void 下拉框(SKCanvas 画布, SKRect 框, bool 按下)
    {
        // Being pressed is passed on as focus, so the same bright edge serves both.
        输入框(画布, 框, 按下);
        float 边 = 框.Height * 0.34f;
        图形.画(画布, "下箭头", SKRect.Create(框.Right - 框.Height * 0.75f, 框.MidY - 边 / 2, 边, 边));
    }

    /// <summary>输入框：得到焦点时铜边发亮。</summary>
    public static void 输入框(SKCanvas 画布, SKRect 框, bool 焦点)
    {
        面板画法.凹槽(画布, 框, 14);
        using SKPath 形 = 纹样.圆角(框, 14);
        if (焦点) 纹样.晕(画布, 形, 6, 色板.铜亮.透(0.35f));
        // The groove is painted again so that what the glow laid inside the box goes under it and
        // the part outside remains.
        if (焦点) 面板画法.凹槽(画布, 框, 14);
        纹样.勾(画布, 形, 3, 焦点 ? 色板.铜亮 : 色板.铜.透(0.6f));
    }

    public static void 滚动条(SKCanvas 画布, SKRect 槽, float 起, float 长, bool 按下)
    {
        using SKPath 底 = 纹样.圆角(槽, 槽.Width / 2);
        纹样.填(画布, 底, 色板.漆暗.透(0.8f));
        // 起 and 长 are fractions of the track: 0.25 and 0.5 on a track 200 high give a block from
        // 50 to 150. Their sum must not pass 1, or the block runs out of the track.
        float 上 = 槽.Top + 槽.Height * 起;
        var 块 = new SKRect(槽.Left, 上, 槽.Right, 上 + 槽.Height * 长);
        using SKPath 形 = 纹样.圆角(块, 槽.Width / 2);
        纹样.填(画布, 形, SKShader.CreateLinearGradient(new(槽.Left, 0), new(槽.Right, 0), [按下 ? 色板.铜亮 : 色板.铜, 色板.铜暗], null, SKShaderTileMode.Clamp));
    }

    /// <summary>可以选几样的：一个方框，选中时打上金勾。</summary>
    public static void 勾框(SKCanvas 画布, SKRect 框, bool 选中)
    {
        float 大 = 框.Width;
        using SKPath 方 = 纹样.圆角(框, 大 * 0.16f);
        纹样.填(画布, 方, 纹样.竖染(框, 色板.漆暗, 色板.漆亮));
        纹样.勾(画布, 方, 大 * 0.08f, 纹样.铜光(框));
        if (!选中) return;
        using var 笔势 = new SKPathBuilder();
        // An open stroke in fractions of the box width: down to the elbow, then up to the long
        // tip.
        笔势.MoveTo(框.Left + (大 * 0.22f), 框.Top + (大 * 0.5f));
        笔势.LineTo(框.Left + (大 * 0.43f), 框.Top + (大 * 0.73f));
        笔势.LineTo(框.Left + (大 * 0.84f), 框.Top + (大 * 0.2f));
        using SKPath 勾 = 笔势.Detach();
        // The wider dark stroke comes first and leaves a rim around the gold: in a box 40 wide,
        // 10.4 against 6.4 shows 2 on each side.
        纹样.勾(画布, 勾, 大 * 0.26f, 色板.漆暗);
        纹样.勾(画布, 勾, 大 * 0.16f, 色板.金字);
    }

    /// <summary>只能选一个的：一颗空心珠，选中时点朱。</summary>
    public static void 选珠(SKCanvas 画布, SKRect 框, bool 选中)
    {
        using SKPath 圆 = 纹样.圆角(框, 框.Width / 2);
        纹样.填(画布, 圆, 纹样.竖染(框, 色板.漆暗, 色板.漆亮));
        纹样.勾(画布, 圆, 框.Width * 0.09f, 纹样.铜光(框));
        if (!选中) return;
        using SKPath 心 = 纹样.圆角(SKRect.Inflate(框, -框.Width * 0.22f, -框.Width * 0.22f), 框.Width / 2);
        // The core is inset 22% on each side, leaving 56% of the width; its glow goes down before
        // its fill.
        纹样.晕(画布, 心, 框.Width * 0.12f, 色板.朱亮);
        纹样.填(画布, 心, 纹样.竖染(框, 色板.朱亮, 色板.朱));
    }
}
