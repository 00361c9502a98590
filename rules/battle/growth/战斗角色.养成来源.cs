/*
 * Applies the totals from 养成来源 to the hero, and separately reports them by source for display.
 */
namespace 青砚山;

/// <summary>主角上场之前，各处的养成都加在他身上。</summary>
public sealed partial class 战斗角色
{
    /// <summary>给刚建立的主角加上所有养成，生命是满的。</summary>
    public void 计算所有养成属性加成()
    {
        // Sources marked 仅供查看 are left out here, because battle skills add them later and they
        // would count twice.
        var 各种属性 = 养成来源.全部
            .Where(来源 => !来源.仅供查看)
            .SelectMany(来源 => 来源.汇总())
            .GroupBy(项 => 项.Key, 项 => 项.Value);
        // Sums across sources first, so each attribute is applied in one call.
        foreach (var 各处加成 in 各种属性) 增加养成属性(各处加成.Key, 各处加成.Sum());

        套装造成伤害触发冻结概率 = 快捷_装备.获取套装概率(套装特效类型.造成伤害触发冻结);
        套装造成伤害触发中毒概率 = 快捷_装备.获取套装概率(套装特效类型.造成伤害触发中毒);
        套装造成伤害触发灼烧概率 = 快捷_装备.获取套装概率(套装特效类型.造成伤害触发灼烧);
        套装普攻额外攻击概率 = 快捷_装备.获取套装概率(套装特效类型.普攻额外攻击);
    }

    /// <summary>来源名到它加的各种属性；什么也不加的来源不列。</summary>
    public static Dictionary<string, Dictionary<属性列表, double>> 获取养成属性来源汇总() => 养成来源.全部
        .Select(来源 => (来源.名称, 属性: 来源.汇总()))
        .Where(来源 => 来源.属性.Count > 0)
        .ToDictionary(来源 => 来源.名称, 来源 => 来源.属性);
}
