/*
 * Turns an affix into coloured rich text, its ceiling in brackets. Both public writers look up a
 * range for the tier and attribute, and fall back to uncoloured text when there is none.
 */
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>词缀在宣纸上怎样写：属性和数值用成色的彩墨，上限用淡墨。</summary>
public static class 词缀文字
{
    static readonly float[] 分界 = [0.2f, 0.4f, 0.6f, 0.8f];

    public static string 写(词缀数据 词缀, int 等阶) =>
        装备配置库.尝试获取词缀区间(等阶, 词缀.属性类型, out var 区间) ? 写(词缀, 区间.最小, 区间.最大) : 不分成色(词缀);

    /// <summary>附魔能加到区间以上。</summary>
    public static string 写附魔(词缀数据 词缀, int 等阶) =>
        装备附魔系统.尝试获取附魔区间(等阶, 词缀.属性类型, out var 区间) ? 写(词缀, 区间.最小, 装备附魔系统.获取附魔上限(等阶, 词缀.属性类型)) : 不分成色(词缀);

    public static string 不分成色(词缀数据 词缀) => $"{词缀.属性类型}+{数值显示工具.返回属性文本(词缀.属性类型, 词缀.数值)}";

    static string 写(词缀数据 词缀, float 最小, float 上限) =>
        获取词缀颜色(词缀, 最小, 上限).写(不分成色(词缀)) + 色板.淡墨.写($"({数值显示工具.返回属性文本(词缀.属性类型, 上限)})");

    /// <summary>洗出来的看它的等级，其余看数值落在区间的哪个五分之一。</summary>
    static SKColor 获取词缀颜色(词缀数据 词缀, float 最小, float 上限)
    {
        if (词缀.词缀等级 >= 品质等级.洗练绿) return 色板.词缀[词缀.词缀等级 - 品质等级.洗练绿];
        // Counts the boundaries passed: 15 in 10 to 20 is 0.5, above 0.2 and 0.4, so index 2. An
        // empty range takes the last colour instead of dividing by zero.
        return 色板.词缀[上限 > 最小 ? 分界.Count(界 => (词缀.数值 - 最小) / (上限 - 最小) > 界) : 分界.Length];
    }
}
