/*
 * Works out what a number of items will give, without touching the save. 生成使用结果 picks a case by
 * the item's effect: random draws from a pool, a fixed amount for each item, or offline income
 * from the best stage. Null means the use must fail, while an empty list is a success with nothing
 * to pay out, as for hatching and pills. The caller pays the result later.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山;

public static partial class 物品使用系统
{
    const float 多跟来一只的概率 = 0.3f;

    /// <summary>炼丹材料，按品质。</summary>
    static readonly int[][] 炼丹材料ID池 =
    [
        [赤芒草, 厚土参, 凝露花, 石皮藤, 雷击木, 铁骨藤],
        [固元根, 玄龟苔, 长生菌, 寒潭莲, 幽冥苔, 金线莲],
        [破甲棘, 河心沙参, 裂地根, 锁心果, 坠星草, 武火莲, 星叶草, 冰髓晶],
        [战骨花, 火鸦藤, 烈阳椒, 紫气兰, 千机藤, 融灵雪莲, 轮回花, 天晶碧龙泉, 魔渊两极莲],
        [鸿蒙芝, 黄泉水仙, 不死木心, 凰羽梧桐叶, 万灵果, 造化青莲, 归宗菩提子, 阴阳造化果, 太古龙元晶],
    ];

    /// <summary>
    /// Takes in every ID from the first stone to the last, hence the + 1; the pool is right only
    /// while these numbers are consecutive.
    /// </summary>
    static readonly int[] 附魔石池 = [.. Enumerable.Range(物攻附魔石, 法防增幅附魔石 - 物攻附魔石 + 1)];

    /// <summary>这些物品一共给什么，还没有给；给不了为空。孵出来的灵兽另外放着。</summary>
    static List<奖励数据>? 生成使用结果(物品类 物品, int 数量)
    {
        int 参数 = 物品.使用参数;
        return 物品.使用效果 switch
        {
            道具使用效果.随机锁妖塔 => 随机(奖励.锁妖塔, 锁妖塔表.全部.Where(妖灵 => 妖灵.品质 == (品质)参数).Select(static 妖灵 => 妖灵.id), 数量, 多跟来一只的概率),
            道具使用效果.随机技能书 => 随机(奖励.人物技能书, 技能表.全部.Where(技能 => 技能.技能品质 == (品质)参数 && 技能数据.可从随机技能书获得(技能)).Select(static 技能 => 技能.技能ID), 数量),
            道具使用效果.随机灵兽技能书 => 随机(奖励.灵兽技能书, 灵兽技能名录.全部.Where(技能 => 技能.技能品质 == (灵兽技能品质)参数).Select(static 技能 => 技能.技能ID), 数量),
            道具使用效果.随机附魔石 => 随机(奖励.物品, 附魔石池, 数量),
            道具使用效果.随机炼丹材料 => 随机(奖励.物品, 炼丹材料ID池[参数], 数量),
            道具使用效果.离线铜币 => 各给(奖励.铜币, 最高收益(参数, static 收益 => 收益.铜币), 数量),
            道具使用效果.离线异宝碎片 => 各给(奖励.异宝碎片, 最高收益(参数, static 收益 => 收益.异宝碎片), 数量),
            道具使用效果.神迹能量 => 各给(奖励.神迹能量, 参数, 数量),
            道具使用效果.孵化技能灵兽 => [],
            道具使用效果.丹药属性 => 快捷_丹药.获取配置(物品.id) == null ? null : [],
            _ => 生成固定奖励(物品, 数量),
        };
    }

    /// <summary>每个物品机会均等地给一样，有时多给一样。</summary>
    static List<奖励数据>? 随机(奖励 类型, IEnumerable<int> 候选, int 数量, float 多给概率 = 0)
    {
        // Copied to an array because the draws need an index and a length; an empty pool gives
        // null, so the item is not spent.
        int[] 各种 = [.. 候选];
        return 各种.Length == 0 ? null : [.. 逐个().CountBy(static ID => ID).Select(项 => new 奖励数据(类型, 项.Value, 项.Key))];

        IEnumerable<int> 逐个()
        {
            for (int i = 0; i < 数量; i++)
            {
                yield return 各种[Dice.Rules.Int(0, 各种.Length)];
                // The extra roll is made per item: ten items at 0.3 give between 10 and 20 draws,
                // 13 on average. The extra draw may repeat the first.
                if (多给概率 > 0 && Dice.Rules.Float() < 多给概率) yield return 各种[Dice.Rules.Int(0, 各种.Length)];
            }
        }
    }

    /// <summary>
    /// Multiplied as double before quantising; a total that is not positive gives null and so fails
    /// the use.
    /// </summary>
    static List<奖励数据>? 各给(奖励 类型, long 每个, int 数量) =>
        战斗数值.量化((double)每个 * 数量) is > 0 and long 总数 ? [new(类型, 总数)] : null;

    /// <summary>照通过的各关里最赚的一关算；一关也没有通过时没有收益。</summary>
    static long 最高收益(int 分钟, Func<(long 铜币, long 异宝碎片), long> 哪一种) =>
        Enumerable.Range(0, 快捷_存档.存档.最高已通关大关卡 + 1).Max(关卡 => 哪一种(离线结算.计算道具收益(关卡, 分钟 * 60)));

    /// <summary>照关卡的收益算的，要先通过一关。</summary>
    public static bool 还没有收益(物品类 物品) => 物品.使用效果 is 道具使用效果.离线铜币 or 道具使用效果.离线异宝碎片 && 快捷_存档.存档.最高已通关大关卡 == 0;

    static List<奖励数据> 生成固定奖励(物品类 物品, int 数量)
    {
        奖励? 类型 = 物品.使用奖励类型 switch
        {
            物品奖励类型.铜币 => 奖励.铜币,
            物品奖励类型.妖晶 => 奖励.妖晶,
            物品奖励类型.物品 => 奖励.物品,
            _ => null,
        };
        // Each item rolls separately. The upper bound of the roll is exclusive, so + 1 lets the
        // maximum come up; a range of 2 to 4 over three items totals 6 to 12.
        long 总数 = Enumerable.Range(0, 数量).Sum(_ => (long)Dice.Rules.Int(物品.最小奖励数量, 物品.最大奖励数量 + 1));
        return 类型 is { } 有 && 总数 > 0 ? [new(有, 总数, 物品.使用获得ID)] : [];
    }
}
