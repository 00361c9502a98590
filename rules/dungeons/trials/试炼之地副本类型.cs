/*
 * Identifies the trial dungeons; renumbering a member would pair saved array entries with the
 * wrong dungeon.
 */
namespace 青砚山;

/// <summary>试炼之地的三处副本。数值是存档数组的下标。</summary>
public enum 试炼之地副本类型
{
    妖森腹地 = 0,
    绝岭之心 = 1,
    龙宫秘地 = 2,
}
