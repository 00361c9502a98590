/*
 * Works out material and 命魂 drops. 获取Boss材料掉落规则 yields chance, count and pool for a stage, and
 * both the real roll and the average read it, so they stay in step. The 命魂 average likewise uses
 * the same chance and boss count as the real drops.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山;

/// <summary>首领掉的炼丹材料，和小怪、首领都掉的命魂。</summary>
public static partial class 关卡掉落信息
{
    const float 普通怪经脉掉落概率 = 0.2f;

    /// <summary>打到哪一关起，多出哪些材料。</summary>
    static readonly (int 关卡, int[] 材料)[] 主线Boss材料池 =
    [
        (1, [赤芒草, 厚土参, 凝露花, 石皮藤]),
        (51, [固元根, 玄龟苔, 长生菌, 寒潭莲]),
        (101, [破甲棘, 河心沙参, 裂地根, 锁心果]),
        (201, [战骨花, 火鸦藤, 烈阳椒]),
        (301, [鸿蒙芝, 黄泉水仙, 不死木心]),
    ];

    static readonly int[] 各色命魂 = [白色命魂, 绿色命魂, 蓝色命魂, 紫色命魂, 黄色命魂, 红色命魂];

    static (float 掉落概率, int 掉落数量, int[] 可掉落物品池) 获取Boss材料掉落规则(int 大关卡)
    {
        var (概率, 数量) = 大关卡 switch { > 300 => (0.2f, 2), > 200 => (0.15f, 2), > 100 => (0.1f, 2), > 50 => (0.1f, 1), _ => (0.05f, 1) };
        // Pools add up: stage 120 draws from the first three, 12 materials in all. 至少一 keeps stage
        // 0 on the first pool, so the pool is never empty.
        return (概率, 数量, [.. 主线Boss材料池.Where(池 => 池.关卡 <= 至少一(大关卡)).SelectMany(池 => 池.材料)]);
    }

    /// <summary>至多一种；没掉为空。</summary>
    public static (int 物品ID, int 数量)? 计算Boss材料掉落(int 大关卡)
    {
        var (概率, 数量, 池) = 获取Boss材料掉落规则(大关卡);
        return Dice.Rules.Chance(概率) ? (池[Dice.Rules.Int(0, 池.Length)], 数量) : null;
    }

    public static Dictionary<int, float> 计算Boss材料期望掉落数量(int 大关卡)
    {
        var (概率, 数量, 池) = 获取Boss材料掉落规则(大关卡);
        // At stage 120 each of the 12 averages 0.1 × 2 / 12, about 0.017. A material listed in two
        // pools would throw here as a duplicate key.
        return 池.ToDictionary(物品 => 物品, _ => 概率 * 数量 / 池.Length);
    }

    public static int 计算随机经脉物品ID() => 各色命魂[Dice.Rules.Int(0, 各色命魂.Length)];

    /// <summary>没掉为 0；掉就是一个。</summary>
    public static int 计算普通怪经脉掉落物品ID() => Dice.Rules.Chance(普通怪经脉概率) ? 计算随机经脉物品ID() : 0;

    /// <summary>首领必掉一种，有几个看 VIP。</summary>
    public static int 计算Boss经脉掉落数量() => 1 + VIP.获取Boss命魂额外掉落数量();

    /// <summary>打完整整一关，各色平均得几个。</summary>
    public static Dictionary<int, float> 计算经脉各颜色期望掉落数量(int 大关卡)
    {
        int 小怪 = 返回指定大关总小关卡(大关卡) - 1;
        // With a chance of 0.2, 9 mobs and 1 from the boss, each colour averages 2.8 / 6, about
        // 0.47.
        return 各色命魂.ToDictionary(命魂 => 命魂, _ => (普通怪经脉概率 * 小怪 + 计算Boss经脉掉落数量()) / 各色命魂.Length);
    }

    static float 普通怪经脉概率 => Math.Min(1, 普通怪经脉掉落概率 + VIP.获取小怪命魂掉落概率加成());
}
