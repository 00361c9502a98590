/*
 * Adds the attributes gained through growth to a battle character. 计算所有养成属性加成 gathers every source
 * that is not view-only, sums the values per kind, and passes each sum to 增加养成属性, which changes
 * one field. The per-source breakdown does no such filtering, so view-only sources appear there
 * and its totals can exceed what is applied. It also needs distinct names, because ToDictionary
 * throws on a duplicate key.
 */
namespace 青砚山;

/// <summary>养成得来的属性。</summary>
public sealed partial class 战斗角色
{
    /// <summary>给刚建立的主角加上所有养成，生命是满的。</summary>
    public void 计算所有养成属性加成()
    {
        // The query is lazy, but GroupBy reads all its input before yielding a group, so every
        // source is summarised before the first attribute changes.
        var 各种属性 = 养成来源.全部
            .Where(来源 => !来源.仅供查看)
            .SelectMany(来源 => 来源.汇总())
            .GroupBy(项 => 项.Key, 项 => 项.Value);
        // Values are summed before being applied, so a flat attribute is quantised once on its
        // total and not once per source.
        foreach (var 各处加成 in 各种属性) 增加养成属性(各处加成.Key, 各处加成.Sum());
    }

    /// <summary>来源名到它加的各种属性；什么也不加的来源不列。</summary>
    public static Dictionary<string, Dictionary<属性列表, double>> 获取养成属性来源汇总() => 养成来源.全部
        .Select(来源 => (来源.名称, 属性: 来源.汇总()))
        .Where(来源 => 来源.属性.Count > 0)
        .ToDictionary(来源 => 来源.名称, 来源 => 来源.属性);

    /// <summary>加上一种养成属性；生命上限多出来的，当前生命也多。</summary>
    public void 增加养成属性(属性列表 种类, double 数值)
    {
        // Read before the switch, so the final step can compare the cap before and after whichever
        // field changed.
        long 原上限 = 返回当前核心属性(属性.最大生命值);
        float 小数 = (float)数值;
        switch (种类)
        {
            // Flat attributes are long and go through 加, while ratios are floats and take 小数
            // directly. A kind with no case here is ignored without an error.
            case 属性列表.生命值: 最大生命 = 加(最大生命); break;
            case 属性列表.生命百分比: 生命百分比 += 小数; break;
            case 属性列表.魔化生命百分比: 魔化生命百分比 += 小数; break;
            case 属性列表.物理攻击: 物理攻击 = 加(物理攻击); break;
            case 属性列表.魔化物理攻击百分比: 魔化物理攻击百分比 += 小数; break;
            case 属性列表.物理攻击百分比: 物理攻击百分比 += 小数; break;
            case 属性列表.法术攻击: 法术攻击 = 加(法术攻击); break;
            case 属性列表.魔化法术攻击百分比: 魔化法术攻击百分比 += 小数; break;
            case 属性列表.法术攻击百分比: 法术攻击百分比 += 小数; break;
            case 属性列表.普通攻击增伤: 普通攻击增伤 += 小数; break;
            case 属性列表.物理暴击: 物理暴击 += 小数; break;
            case 属性列表.物理暴击伤害: 物理暴击伤害 += 小数; break;
            case 属性列表.魔化物理暴击伤害: 魔化物理暴击伤害 += 小数; break;
            case 属性列表.法术暴击: 法术暴击 += 小数; break;
            case 属性列表.法术暴击伤害: 法术暴击伤害 += 小数; break;
            case 属性列表.魔化法术暴击伤害: 魔化法术暴击伤害 += 小数; break;
            case 属性列表.增伤: 增伤 += 小数; break;
            case 属性列表.魔化增伤: 魔化增伤 += 小数; break;
            case 属性列表.物理伤害加成百分比: 物理伤害加成百分比 += 小数; break;
            case 属性列表.法术伤害加成百分比: 法术伤害加成百分比 += 小数; break;
            case 属性列表.吸血强度: 吸血强度 += 小数; break;
            case 属性列表.物理穿透: 物理穿透 = 加(物理穿透); break;
            case 属性列表.物理穿透百分比: 物理穿透百分比 += 小数; break;
            case 属性列表.魔化物理穿透百分比: 魔化物理穿透百分比 += 小数; break;
            case 属性列表.法术穿透: 法术穿透 = 加(法术穿透); break;
            case 属性列表.法术穿透百分比: 法术穿透百分比 += 小数; break;
            case 属性列表.魔化法术穿透百分比: 魔化法术穿透百分比 += 小数; break;
            case 属性列表.物理防御: 物理防御 = 加(物理防御); break;
            case 属性列表.物理防御百分比: 物理防御百分比 += 小数; break;
            case 属性列表.魔化物理防御百分比: 魔化物理防御百分比 += 小数; break;
            case 属性列表.法术防御: 法术防御 = 加(法术防御); break;
            case 属性列表.法术防御百分比: 法术防御百分比 += 小数; break;
            case 属性列表.魔化法术防御百分比: 魔化法术防御百分比 += 小数; break;
            case 属性列表.护盾强度: 护盾强度 += 小数; break;
            case 属性列表.治疗强度: 治疗强度 += 小数; break;
            case 属性列表.减伤: 减伤 += 小数; break;
            case 属性列表.抗物理暴击伤害: 抗物理暴击伤害 += 小数; break;
            case 属性列表.抗法术暴击伤害: 抗法术暴击伤害 += 小数; break;
            case 属性列表.忽视怪物物理防御百分比: 忽视怪物物理防御百分比 += 小数; break;
            case 属性列表.忽视怪物法术防御百分比: 忽视怪物法术防御百分比 += 小数; break;
            case 属性列表.灼烧加成: 灼烧加成 += 小数; break;
            case 属性列表.中毒加成: 中毒加成 += 小数; break;
            case 属性列表.每次触发灼烧时灼烧: 触发灼烧 += 小数; break;
            case 属性列表.每次触发中毒时中毒: 触发中毒 += 小数; break;
            case 属性列表.每受到4次伤害灼烧: 受伤灼烧 += 小数; break;
            case 属性列表.每受到4次伤害中毒: 受伤中毒 += 小数; break;
            case 属性列表.速度百分比: break; // 主角的速度只随 Buff 变
        }
        // Current life rises by exactly the growth of the cap: from 1000 to 1200 adds 200. A drop
        // counts as 0, so a negative value does not take current life away here.
        当前生命 = 战斗数值.饱和相加(当前生命, Math.Max(0, 返回当前核心属性(属性.最大生命值) - 原上限));

        // Quantises the double to a whole amount, then adds with saturation so that a huge bonus
        // cannot wrap around.
        long 加(long 原值) => 战斗数值.饱和相加(原值, 战斗数值.量化(数值));
    }
}
