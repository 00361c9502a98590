/*
 * Turns two saved flags into separate factors, 2 when set and 1 otherwise, also when no save is
 * loaded.
 */
namespace 青砚山;

/// <summary>看过翻倍广告，当天的收益翻倍。</summary>
public static partial class 广告奖励系统
{
    public static float 铜币收益独立倍率 => 存档系统.实例?.数据?.通用 is { 铜币收益双倍已激活: true } ? 2 : 1;
    public static float 异宝碎片收益独立倍率 => 存档系统.实例?.数据?.通用 is { 异宝碎片收益双倍已激活: true } ? 2 : 1;
}
