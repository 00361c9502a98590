/*
 * Selects a shop; 获取商品 treats any value other than the first three as the market.
 */
namespace 青砚山;

/// <summary>四家商店，次序就是页签的次序。</summary>
public enum 商店类型
{
    妖晶商店 = 0,
    /// <summary>页签上叫技能商店。</summary>
    神秘商店 = 1,
    积分商店 = 2,
    妖市商店 = 3,
}
