/*
 * Describes one encounter with numbers derived from the value of 怪物类型: value 0 means 5 kills and a
 * bribe of 1, value 2 means 1 kill and 3.
 */
namespace 青砚山;

/// <summary>遇上的一伙猎妖人，要打倒几个才算完。</summary>
public sealed class 怪物事件数据(怪物类型 类型)
{
    public 怪物类型 类型 { get; } = 类型;
    public int 击杀数量 { get; set; } = 5 - (2 * (int)类型);

    /// <summary>零是还没有动手；激怒过的，下手更重。</summary>
    public float 额外攻击倍率 { get; set; }

    public bool 正在战斗 => 额外攻击倍率 > 0;
    public int 贿赂消耗数量 => (int)类型 + 1;
    public int 奖励最小值 => 类型 == 怪物类型.Boss ? 2 : 1;
    public int 奖励最大值 => (int)类型 + 2;
}
