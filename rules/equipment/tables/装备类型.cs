/*
 * Names the equipment slots; drops cast a roll of 0 to 5 to this type, so the values must stay
 * contiguous.
 */
namespace 青砚山;

/// <summary>装备的部位。数值写进存档。</summary>
public enum 装备类型
{
    头盔 = 0,
    衣服 = 1,
    项链 = 2,
    戒指 = 3,
    武器 = 4,
    鞋子 = 5,
}
