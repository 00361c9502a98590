/*
 * Derives a stage's life, attack and defence by exponential growth from a base value, then 量化.
 * Speed is linear instead, from 25 at stage 0 to 525 at stage 299.
 */
namespace 青砚山;

/// <summary>古妖一管血接一管血，一管比一管厚。阶段从零数起。</summary>
public static partial class 太虚古妖管理器
{
    internal const float 基础暴击率 = 0.5f, 基础暴击伤害 = 3;
    const double 基础生命 = 100000, 基础双攻 = 5000, 基础双防 = 5000;
    const float 生命成长倍率 = 1.07f, 攻击成长倍率 = 1.032f, 防御成长倍率 = 1.03f;

    public static long 计算阶段生命值(int 阶段) => 战斗数值.量化(成长(基础生命, 生命成长倍率, 阶段));
    public static long 计算阶段双攻(int 阶段) => 战斗数值.量化((float)成长(基础双攻, 攻击成长倍率, 阶段));
    public static long 计算阶段双防(int 阶段) => 战斗数值.量化((float)成长(基础双防, 防御成长倍率, 阶段));
    /// <summary>到第三百阶段不再加快。</summary>
    public static float 计算阶段速度(int 阶段) => 25 + (500 * Math.Min(1, 阶段 / 299f));

    /// <summary>一下打穿之后余下的力气，从这一阶段起还能接连打穿几管。</summary>
    public static int 计算溢出击败阶段数(int 起始阶段, long 溢出伤害)
    {
        // Ignoring rounding, 250000 from stage 0 pays 100000 and 107000, then falls short of
        // 114490, so the answer is 2.
        int 阶段 = 起始阶段;
        for (; 阶段 < 太虚古妖存档数据.最大有效阶段 && 溢出伤害 >= 计算阶段生命值(阶段); 阶段++) 溢出伤害 -= 计算阶段生命值(阶段);
        return 阶段 - 起始阶段;
    }

    static double 成长(double 基础, float 倍率, int 阶段) => Math.Pow(倍率, 阶段) * 基础;
}
