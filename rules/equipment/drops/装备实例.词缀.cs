/*
 * Rolls the affixes of a fresh drop from its slot, tier and quality. 生成新版掉落词缀 keeps one list of
 * the kinds drawn so far, and 随机新版词缀 reads and extends it on each draw. Fixed affixes therefore
 * limit what the rerollable ones can be.
 */
using Ink;

namespace 青砚山;

public sealed partial class 装备实例
{
    /// <summary>固定词缀一到三条，都是满值，种类不重复；可洗练的按品质有几条，同一种至多两条。</summary>
    public void 生成新版掉落词缀()
    {
        var 成色 = 装备配置库.等阶返回T级(当前等级);
        var 已有 = new List<属性列表>();
        不可洗练词缀 = new 词缀数据[Dice.Rules.Int(1, 4)];
        可洗练词缀 = new 词缀数据?[可洗练词缀槽数];
        foreach (ref var 词缀 in 不可洗练词缀.AsSpan()) 词缀 = 随机新版词缀(已有, 同种上限: 1, () => (1, 成色));
        // The cap of two counts the fixed affixes as well: a kind already fixed once can appear
        // here only once more.
        foreach (ref var 词缀 in 可洗练词缀.AsSpan(0, 装备生成器.获取可洗练词缀数量(品质))) 词缀 = 随机新版词缀(已有, 同种上限: 2, () => (Dice.Rules.Float(), 成色));
    }

    /// <summary>从部位能有的属性里抽一种，记进已有；掷 说它在区间的什么位置，零是下限，一是上限。</summary>
    词缀数据 随机新版词缀(List<属性列表> 已有, int 同种上限, Func<(float 位置, 品质等级 成色)> 掷)
    {
        // Sorting makes the pick depend on the roll and the available kinds, not on the order in
        // which the table lists them.
        属性列表[] 可选 = [.. 装备配置库.获取可洗练属性列表(类型).Order().Where(种类 => 已有.Count(有 => 有 == 种类) < 同种上限)];
        var 属性 = 可选[Dice.Rules.Int(0, 可选.Length)];
        var (位置, 成色) = 掷();
        装备配置库.尝试获取词缀区间(当前等级, 属性, out var 区间);
        已有.Add(属性);
        return new(属性, 装备配置库.取整(属性, 区间.最小 + (区间.最大 - 区间.最小) * 位置), 成色);
    }
}
