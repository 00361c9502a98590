/*
 * Draws items from a pool with chance proportional to weight. 抽取多个不重复 repeats 抽取一个 on a shrinking
 * copy, leaving the caller's pool alone.
 */
using Ink;

namespace 青砚山;

/// <summary>按轻重从池里抽。池的次序也是规则：同一个点数，次序不同抽到的就不同。</summary>
public static class 权重随机工具
{
    /// <summary>全都没有重量时，人人机会均等。</summary>
    public static T 抽取一个<T>(IReadOnlyCollection<权重条目<T>> 池)
    {
        if (池.Count == 0) throw new InvalidOperationException("权重池为空，无法抽取。");
        float 总重 = 0, 累计 = 0;
        foreach (权重条目<T> 项 in 池) 总重 += 项.权重;
        if (总重 <= 0) return 池.ElementAt(Dice.Rules.Int(0, 池.Count)).值;

        float 点 = Dice.Rules.Float(0, 总重);
        // With weights 1 and 3, a 点 of 0.5 takes the first item and 2 takes the second, since 2 <
        // 4.
        foreach (权重条目<T> 项 in 池)
            if (点 < (累计 += 项.权重)) return 项.值;
        return 池.Last().值;
    }

    /// <summary>抽这么多个，没有两个相同；池小就抽完为止。</summary>
    public static List<T> 抽取多个不重复<T>(IEnumerable<权重条目<T>> 池, int 数量)
    {
        List<权重条目<T>> 余下 = [.. 池];
        List<T> 抽到 = [];
        while (抽到.Count < 数量 && 余下.Count > 0)
        {
            T 值 = 抽取一个(余下);
            抽到.Add(值);
            // Removes by value, so a value listed twice cannot be drawn again.
            余下.RemoveAll(项 => Equals(项.值, 值));
        }
        return 抽到;
    }
}
