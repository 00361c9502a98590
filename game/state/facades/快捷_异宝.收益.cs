/*
 * Adds the bonuses together instead of multiplying them: 0.5 from VIP and 0.2 from 丹药 make 1.7
 * when the achievement bonus is 0.
 */
namespace 青砚山;

/// <summary>收益倍率：一，加上 VIP、炼丹和成就点的加成。</summary>
public static partial class 快捷_异宝
{
    public static float 获取铜币收益倍率() => VIP.获取铜币加成() + 1 + 快捷_丹药.获取铜币加成() + 成就点加成;
    public static float 获取异宝碎片收益倍率() => VIP.获取异宝碎片加成() + 1 + 快捷_丹药.获取异宝碎片加成() + 成就点加成;

    static float 成就点加成 => 存档系统.实例?.数据?.成就.收益加成 ?? 0;
}
