/*
 * Holds one reward as type, amount and related ID.
 */
namespace 青砚山;

/// <summary>一份奖励：给什么、给多少。</summary>
public sealed class 奖励数据(奖励 类型, long 数量, int 相关ID = 0)
{
    public 奖励 奖励类型 { get; set; } = 类型;
    public long 数量 { get; set; } = 数量;

    /// <summary>物品、妖灵、技能书或灵兽的编号；装备是品质；货币为零。</summary>
    public int ID { get; set; } = 相关ID;

    public 奖励数据(装备品质 品质, long 数量) : this(奖励.装备, 数量, (int)品质) { }

    /// <summary>
    /// Leaves out an ID of 0, so equipment of quality 0 shows no number.
    /// </summary>
    public override string ToString() => ID > 0 ? $"{奖励类型}{ID} x{数量}" : $"{奖励类型} x{数量}";
}
