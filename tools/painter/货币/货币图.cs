/*
 * Makes one 256-pixel icon per name in 各币, drawn by 图形.画 inside a 16-pixel margin.
 */
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山.画师;

/// <summary>各种货币，与货币栏上的图形同出一笔。</summary>
public sealed class 货币图 : 图片族
{
    static readonly string[] 各币 = ["铜币", "妖晶", "异宝碎片", "内力精华", "神迹能量", "广告积分"];

    public IEnumerable<图片> 各图() => 各币.Select(币 => new 图片($"图标/货币/{币}", 256, 布 => 图形.画(布, 币, new SKRect(16, 16, 240, 240))));
}
