/*
 * Scores equipment by folding attributes into an offence power and a survival power. 计算装备评分 adds
 * both for a single piece. 本身变化 puts the candidate into the worn set, sums the old and new sets,
 * and weighs the two ratios; 是评分提升装备 compares the result with a threshold. Both paths share
 * 计算标准化战力, where crit and damage reduction run through piecewise curves.
 */
using static 青砚山.属性列表;

namespace 青砚山;

/// <summary>
/// 装备谁更好，有两个意思，各有一个名字。「本身」比料子：把属性折成输出和生存两个战力，谁都不算强化，卡片上的箭头说的是它。
/// 「换上」比主角：现在就穿上，他会变强还是变弱；劝人换装备只看它。
/// </summary>
public static partial class 装备替换评分器
{
    const double 输出权重 = 0.6, 生存权重 = 0.4, 提升箭头阈值 = 0.01;

    /// <summary>卡片上的分数：这一件连同强化，不算套装。</summary>
    public static long 计算装备评分(装备实例 装备)
    {
        Dictionary<属性列表, double> 属性 = 创建装备属性汇总(装备.获取最终属性());
        return (long)Math.Round((计算标准化战力(属性, 输出: true) + 计算标准化战力(属性, 输出: false)) * 100);
    }

    /// <summary>卡片上的箭头：本身比身上那件好出一截。空着的部位不提示。</summary>
    public static bool 是评分提升装备(装备实例? 候选装备) => 本身变化(候选装备) >= 提升箭头阈值;

    /// <summary>
    /// 换成它，一身的战力变几成；算上套装，不算强化。没有可比的为零。
    /// 输出和生存的倍数按权重乘在一起：相加的话，两件偏科的装备会互相都显得更好。
    /// </summary>
    public static double 本身变化(装备实例? 候选装备)
    {
        // The candidate's own type picks the slot to compare; an empty slot, or a piece equal to
        // the worn one, yields 0 and so no arrow.
        if (候选装备 == null || 快捷_装备.获取装备By类型(候选装备.类型) is not { } 身上 || 身上 == 候选装备) return 0;
        List<装备实例?> 之前 = 快捷_装备.当前套!;
        var (旧, 新) = (创建装备属性汇总(之前), 创建装备属性汇总([.. 之前.Select(装备 => 装备 == 身上 ? 候选装备 : 装备)]));
        // Offence ×1.10 with survival ×0.95 gives 1.1^0.6 × 0.95^0.4 − 1 ≈ 0.037, which passes the
        // 0.01 threshold.
        return Math.Pow(倍数(输出: true), 输出权重) * Math.Pow(倍数(输出: false), 生存权重) - 1;

        // An old power of 0 counts as unchanged, which avoids dividing by zero.
        double 倍数(bool 输出) => 计算标准化战力(旧, 输出) is > 0 and var 原来 ? 计算标准化战力(新, 输出) / 原来 : 1;
    }

    static Dictionary<属性列表, double> 创建装备属性汇总(IReadOnlyList<装备实例?> 一套) =>
        创建装备属性汇总(一套.OfType<装备实例>().SelectMany(装备 => 装备.获取不含强化属性()).Concat(装备配置库.计算套装属性(一套)));

    static Dictionary<属性列表, double> 创建装备属性汇总(IEnumerable<KeyValuePair<属性列表, float>> 各项)
    {
        var 合计 = new Dictionary<属性列表, double>();
        foreach (var (种类, 数值) in 各项) 合计[种类] = 合计.GetValueOrDefault(种类) + 数值;
        return 合计;
    }

    static double 计算标准化战力(IReadOnlyDictionary<属性列表, double> 属性, bool 输出)
    {
        // Crit rate beyond 100% earns nothing, neither on the curve nor as a multiplier of crit
        // damage.
        double 物暴 = Math.Clamp(值(物理暴击), 0, 1), 法暴 = Math.Clamp(值(法术暴击), 0, 1);
        double 总分 = 输出
            ? 2.5 * 值(物理攻击) + 100 / 13.0 * 值(法术攻击) + 5 * (值(物理穿透) + 值(法术穿透))
                + 4000 * (值(物理攻击百分比) + 值(法术攻击百分比) + 值(物理穿透百分比) + 值(法术穿透百分比))
                + 计算暴击评分(物暴) + 计算暴击评分(法暴)
                + 2000 * ((物暴 + 0.25) * 正值(物理暴击伤害) + (法暴 + 0.25) * 正值(法术暴击伤害))
                + 7000 * 正值(增伤) + 3500 * 正值(普通攻击增伤) + 2000 * (正值(灼烧加成) + 正值(中毒加成))
            : 0.25 * 值(生命值) + 2.5 * (值(物理防御) + 值(法术防御))
                + 4000 * (值(生命百分比) + 值(物理防御百分比) + 值(法术防御百分比))
                + 计算减伤评分(值(减伤))
                + 4000 * (正值(抗物理暴击伤害) + 正值(抗法术暴击伤害))
                + 6000 * 正值(吸血强度) + 5000 * (正值(护盾强度) + 正值(治疗强度));
        return Math.Max(0, 总分 / 100);

        double 值(属性列表 种类) => 属性.GetValueOrDefault(种类);
        double 正值(属性列表 种类) => Math.Max(0, 值(种类));
    }

    public static double 计算暴击评分(double 暴击率) => 分段评分(暴击率 * 100, (20, 40), (50, 80), (80, 120), (100, 60));

    public static double 计算减伤评分(double 减伤率) => 分段评分(减伤率 * 100, (20, 50), (50, 90), (70, 140), (80, 220));

    /// <summary>每一段到哪里为止，段里每点几分。</summary>
    static double 分段评分(double 点数, params ReadOnlySpan<(double 到, double 每点)> 各段)
    {
        // A crit rate of 60% scores 20×40 + 30×80 + 10×120 = 4400; points beyond the last bound
        // add nothing.
        double 总分 = 0, 起点 = 0;
        foreach (var (到, 每点) in 各段)
        {
            总分 += Math.Clamp(点数 - 起点, 0, 到 - 起点) * 每点;
            起点 = 到;
        }
        return 总分;
    }
}
