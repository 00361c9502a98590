/*
 * Catalogue of built-in gifts, read by the activity list and by code redemption, with a check of
 * whether the current save already holds one.
 */
namespace 青砚山;

/// <summary>本机服务器办的活动：一个活动一个礼包码，每个账号领一次。</summary>
public sealed record 本机礼包(string 编号, string 名称, string 兑换码, string 缘起, string 图标, (string type, object id, long amount)[] 奖励)
{
    /// <summary>
    /// 兑换码 goes into the grant id, so editing a code makes that gift redeemable again for accounts
    /// that already had it.
    /// </summary>
    public static readonly 本机礼包[] 全部 = [
        new("opening", "开山贺礼", "青砚开山", "青砚山今日开山门。山门年久失修，推的时候轻一点。", "铜币箱子_26",
            [("currency", "yaojing", 300), ("item", 物品编号.强化石, 100), ("item", 物品编号.铜币箱子, 2)]),
        new("lantern", "提灯夜行", "提灯夜行", "夜里赶路的人，每人发一盏灯。灯油钱从妖怪身上找。", "神迹加速卷_137",
            [("item", 物品编号.神迹加速卷, 10), ("item", 物品编号.洗练石, 10), ("item", 物品编号.玄品技能书, 2)]),
        new("tavern", "掌柜请客", "掌柜请客", "山下酒肆的掌柜难得大方一回，趁他还没酒醒。", "玄品妖灵箱子_38",
            [("item", 物品编号.玄品妖灵箱子, 2), ("item", 物品编号.普通兽决, 3), ("currency", "copper", 20000)])];

    /// <summary>服务器的记录丢了再兑一次，也还是这一份：存档认得出已经领过。</summary>
    public string 发放编号(string? 账号) => 加密工具.计算SHA256($"{账号}|{兑换码}");

    /// <summary>
    /// Asks the save, not the server's records; with no save loaded the comparison gives false.
    /// </summary>
    public bool 领过 => 存档系统.实例?.数据?.自建CDK.已处理奖励.Exists(项 => 项.grant_id == 发放编号(Tap账户临时数据.unionId)) == true;
}
