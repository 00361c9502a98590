/*
 * Numbers equipment quality from 0 to 5; 奖励数据 carries this number as its ID.
 */
namespace 青砚山;

/// <summary>装备的品质。数值写进存档。</summary>
public enum 装备品质
{
    凡品 = 0,
    玄品 = 1,
    天品 = 2,
    仙品 = 3,
    帝品 = 4,
    套装 = 5,
}
