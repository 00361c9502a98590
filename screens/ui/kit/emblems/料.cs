/*
 * Describes what a thing is made of: a lit, a base and a shade colour, and a gloss that tells 案
 * how to lay them on. The presets give the three outright; 布, 玉石, 宝石 and 灵光 derive them from one
 * colour through 染. The struct is read-only, so 偏 returns a new value and a preset stays as it is.
 */
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>器物的料子：受光、固有、背光三色，和它的光泽。</summary>
public readonly record struct 料(SKColor 亮, SKColor 中, SKColor 暗, 光泽 光 = 光泽.哑)
{
    static 料 配(uint 亮, uint 中, uint 暗, 光泽 光 = 光泽.哑) => new(色板.色(亮), 色板.色(中), 色板.色(暗), 光);

    /// <summary>
    /// A row with no gloss is 哑.
    /// </summary>
    public static readonly 料
        草 = 配(0xD9C98A, 0xA08A4E, 0x54452A),
        木 = 配(0xC99C66, 0x8A5C36, 0x43291A),
        乌木 = 配(0x7E6454, 0x4A362E, 0x211715),
        竹 = 配(0xCFD08A, 0x8C9A52, 0x454E2A),
        麻 = 配(0xDCCBA4, 0xA8946A, 0x5A4C34),
        皮 = 配(0xC08A5C, 0x80502F, 0x3C2318, 光泽.润),
        骨 = 配(0xFFF6DF, 0xD8C7A0, 0x7D6B4E, 光泽.润),
        石 = 配(0xC3C6BC, 0x858C86, 0x414A4A),
        铁 = 配(0xB6C0C2, 0x6C7A80, 0x2C363C, 光泽.金属),
        钢 = 配(0xF4FAFA, 0xA5B6BE, 0x4A5A66, 光泽.金属),
        青铜 = 配(0xBFD3A8, 0x6F8F6C, 0x2F4638, 光泽.金属),
        铜 = 配(0xF6DDA4, 0xB8864A, 0x5E3E20, 光泽.金属),
        银 = 配(0xFFFFFF, 0xCBD6DC, 0x6F7F92, 光泽.金属),
        金 = 配(0xFFF3BE, 0xE5AE45, 0x8A521C, 光泽.金属),
        玄铁 = 配(0x9AA6C4, 0x4A5270, 0x1B1E30, 光泽.金属),
        玉 = 配(0xD6F3E4, 0x7EC2A6, 0x2F7468, 光泽.润),
        白玉 = 配(0xFFFFFF, 0xE3E6D6, 0x9AA08E, 光泽.润),
        瓷 = 配(0xFFFFFF, 0xD8E6E8, 0x7C98A4, 光泽.润),
        纸 = 配(0xFFF6DF, 0xE2D0A6, 0xA6885A),
        朱漆 = 配(0xEC7F62, 0xB33A2C, 0x5E1A16, 光泽.润),
        黑漆 = 配(0x5A7076, 0x22363B, 0x0C1518, 光泽.润),
        朱布 = 配(0xE0654C, 0xA8362A, 0x561612),
        青布 = 配(0x86B4B8, 0x3F727C, 0x1B3842),
        肤 = 配(0xFFE3C2, 0xE0AE84, 0x965E42, 光泽.润),
        墨 = 配(0x46565A, 0x1C2426, 0x0A0F11);

    /// <summary>
    /// 染 keeps the given colour as the base, mixes in white for the light (0.45, or 0.7 for 晶 and
    /// 炽) and a near-black at 0.6 for the shade.
    /// </summary>
    public static 料 布(SKColor 色) => 染(色, 光泽.哑);
    public static 料 玉石(SKColor 色) => 染(色, 光泽.润);
    public static 料 宝石(SKColor 色) => 染(色, 光泽.晶);
    public static 料 灵光(SKColor 色) => 染(色, 光泽.炽);

    /// <summary>由一种颜色推出三色。</summary>
    public static 料 染(SKColor 色, 光泽 光) => new(
        色板.混(色, SKColors.White, 光 is 光泽.晶 or 光泽.炽 ? 0.7f : 0.45f), 色, 色板.混(色, 色板.色(0x0C1020), 0.6f), 光);

    /// <summary>
    /// Tints the light with a whitened 色 and the shade with a blackened one, so the three stay
    /// apart; the gloss is kept.
    /// </summary>
    public 料 偏(SKColor 色, float 多少) => new(色板.混(亮, 色板.混(色, SKColors.White, 0.4f), 多少), 色板.混(中, 色, 多少), 色板.混(暗, 色板.混(色, SKColors.Black, 0.6f), 多少), 光);
}
