/*
 * Describes one immutable reward, with a constructor that stores equipment quality in ID. Quality
 * 0 therefore prints without a number, just as currency does.
 */
namespace 青砚山;

/// <summary>一份奖励：给什么、给多少。各张表里的就是发给玩家的，所以不能改，只能另写一份。</summary>
/// <param name="ID">物品、妖灵、技能书或灵兽的编号；装备是品质；货币为零。</param>
public sealed record 奖励数据(奖励 奖励类型, long 数量, int ID = 0)
{
    public 奖励数据(装备品质 品质, long 数量) : this(奖励.装备, 数量, (int)品质) { }

    /// <summary>各张奖励表里写成「物(强化石, 10)」。</summary>
    public static 奖励数据 物(int 物品ID, long 数量) => new(奖励.物品, 数量, 物品ID);

    /// <summary>写进日志的；给玩家看的名字问「奖励样子」。</summary>
    public override string ToString() => ID > 0 ? $"{奖励类型}{ID} x{数量}" : $"{奖励类型} x{数量}";
}
