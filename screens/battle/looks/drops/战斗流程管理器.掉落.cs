/*
 * Hands drops to 掉落 together with the enemy's middle and feet, converted into that node's own
 * coordinates.
 */
using System.Numerics;

namespace 青砚山;

public sealed partial class 战斗流程管理器
{
    public 掉落展示 掉落 { get; set; } = null!;

    Vector2 敌人脚下 => 掉落.Node.ToLocal(战斗管理器.敌人脚本.Node.WorldPosition);
    Vector2 敌人身上 => 敌人脚下 + new Vector2(0, 战斗管理器.敌人脚本.Node.Size.Y / 2);

    partial void 展示掉落(主线掉落 本场) => 掉落.展示(本场, 敌人身上, 敌人脚下);

    public void 展示持久物品掉落(int 物品ID)
    {
        if (快捷_物品.获取物品配置(物品ID) is { } 物品) 掉落.展示持久物品(物品, 敌人身上, 敌人脚下);
    }
}
