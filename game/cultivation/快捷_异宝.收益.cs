/*
 * Adds VIP, pill and achievement bonuses to a base of 1: 0.2, 0.1 and 0.05 give 1.35.
 */
namespace 青砚山;

/// <summary>主线收益的倍率。</summary>
public static partial class 快捷_异宝
{
    public static float 获取铜币收益倍率() => VIP.获取铜币加成() + 1 + 快捷_丹药.获取铜币加成() + 成就点加成;

    public static float 获取异宝碎片收益倍率() => VIP.获取异宝碎片加成() + 1 + 快捷_丹药.获取异宝碎片加成() + 成就点加成;

    public static float 计算实际获得异宝碎片(float 基础异宝碎片) => 获取异宝碎片收益倍率() * 基础异宝碎片;

    static float 成就点加成 => 存档系统.实例?.数据?.成就.收益加成 ?? 0;
}
