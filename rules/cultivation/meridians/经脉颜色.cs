/*
 * The numbers are offsets from the white soul's item id in 获取经脉物品ID, so they must follow the
 * items' order.
 */
namespace 青砚山;

/// <summary>经脉的六种颜色，一色对应一种命魂。</summary>
public enum 经脉颜色
{
    白色 = 0,
    绿色 = 1,
    蓝色 = 2,
    紫色 = 3,
    黄色 = 4,
    红色 = 5,
}
