/*
 * Reads the ad flags in 通用 as multipliers of 2 or 1; while 通用 is null, the perks count as off.
 */
namespace 青砚山;

/// <summary>看过广告，当天一直有的好处。</summary>
public static partial class 广告奖励系统
{
    public static float 铜币收益独立倍率 => 通用 is { 铜币收益双倍已激活: true } ? 2 : 1;
    public static float 异宝碎片收益独立倍率 => 通用 is { 异宝碎片收益双倍已激活: true } ? 2 : 1;
    public static bool 妖族圣地四选一已激活 => 通用 is { 妖族圣地四选一已激活: true };
}
