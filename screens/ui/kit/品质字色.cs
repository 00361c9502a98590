/*
 * Looks up a text colour by using the 品质 number as an index, so 色板.品质字 must follow the enum's
 * order.
 */
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

public static class 品质字色
{
    /// <summary>写这种品质的字用的颜色。</summary>
    public static SKColorF 返回品质字体颜色(品质 品质) => 色板.品质字[(int)品质];
}
