/*
 * Tells victory from defeat; 败因 gives text only for defeat.
 */
namespace 青砚山;

public enum 战斗结束类型
{
    胜利 = 0,
    失败 = 1,
}
