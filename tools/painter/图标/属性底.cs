using SkiaSharp;
using 青砚山.界面;

namespace 青砚山.画师;

/// <summary>技能图的底：属性的颜色从中间透出来。</summary>
static class 属性底
{
    readonly record struct 样式(SKColor 亮, SKColor 深, float 云移);

    static readonly Dictionary<技能属性, 样式> 样式表 = new()
    {
        [技能属性.刃] = new(色板.色(0xF0DDB2), 色板.色(0x4A4030), 135),
        [技能属性.火] = new(色板.色(0xFFB067), 色板.色(0x5C2412), 161),
        [技能属性.冰] = new(色板.色(0xBFEBFF), 色板.色(0x1D4560), 199),
        [技能属性.水] = new(色板.色(0x9CD6F2), 色板.色(0x17405C), 208),
        [技能属性.雷] = new(色板.色(0xD3C4FF), 色板.色(0x33275E), 135),
        [技能属性.风] = new(色板.色(0xBDEBD8), 色板.色(0x1D4A44), 159),
        [技能属性.土] = new(色板.色(0xE8C48A), 色板.色(0x2C3238), 53),
        [技能属性.木] = new(色板.色(0xB6E69A), 色板.色(0x24481F), 122),
        [技能属性.毒] = new(色板.色(0xCBE67A), 色板.色(0x34461A), 170),
        [技能属性.血] = new(色板.色(0xFF9A8C), 色板.色(0x5A1616), 212),
        [技能属性.影] = new(色板.色(0xC9B4EA), 色板.色(0x2C2048), 167),
        [技能属性.光] = new(色板.色(0xFFE9AE), 色板.色(0x56431A), 165),
    };

    public static SKColor 亮色(技能属性 属) => 样式表[属].亮;

    public static void 画(SKCanvas 画布, SKRect 框, 技能属性 属)
    {
        (SKColor 亮, SKColor 深, float 云移) = 样式表[属];
        using var 光 = new SKPaint { IsAntialias = true, IsDither = true };
        光.Shader = SKShader.CreateRadialGradient(new(框.MidX, 框.MidY), 框.Width * 0.72f,
            [色板.混(深, 亮, 0.25f), 深, 色板.混(深, 色板.漆暗, 0.75f)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        画布.DrawRect(框, 光);
        using SKPaint 墨 = 墨纹.云雾(色板.漆暗.透(0.5f), 框.Width / 300, 框.Width / 420, 云移);
        画布.DrawRect(框, 墨);
    }
}
