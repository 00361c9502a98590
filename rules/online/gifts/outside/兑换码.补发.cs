/*
 * Keeps owed gift-code rewards until they are paid. A record goes from a per-account queue in
 * preferences to the queue inside that account's save, and from there to the completed IDs when
 * its rewards are granted. Both moves use a save transaction, and the record ID, derived from
 * account, code and rewards, is what recognises repeats.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>
/// 兑到的奖励先按账号寄存在偏好里，再搬进那个账号的存档，发出时在同一笔事务里销账：半路断电或换了账号，都不会丢，也不会发两遍。
/// </summary>
public static partial class 兑换码
{
    static readonly HashSet<string> 货币种类 = ["铜币", "妖晶", "异宝碎片", "内力精华", "广告积分", "通用妖灵"];

    static string 获取跨账号补发键(string 账号) => 渠道存储.获取偏好键("兑换码待补发_" + 计算SHA1(账号));

    static 兑换码待补发记录 创建待补发记录(string 账号, string 礼包码, List<兑换码待补发奖励> 奖励)
    {
        兑换码待补发记录 记录 = new() { 账号ID = 账号, 礼包码 = 礼包码, 奖励列表 = 奖励 };
        // The ID comes before the signature because the signature covers it.
        记录.记录ID = 生成记录ID(记录);
        记录.签名();
        return 记录;
    }

    /// <summary>同一个账号用同一个码兑到同样的东西，是同一笔。</summary>
    static string 生成记录ID(兑换码待补发记录 记录) =>
        计算SHA1($"{记录.账号ID}|{记录.礼包码?.Trim()}|" + string.Join('|', 记录.奖励列表.Select(static 份 => $"{份.游戏奖励类型}:{份.货币类型}:{份.游戏ID}:{份.数量}")));

    static bool 能发(兑换码待补发奖励 份) => 份.数量 > 0 && 份.游戏奖励类型 switch
    {
        "物品" => 快捷_物品.获取物品配置(份.游戏ID) != null,
        "货币" => 货币种类.Contains(份.货币类型 ?? ""),
        _ => false,
    };

    static void 保存跨账号待补发记录(兑换码待补发记录 记录)
    {
        兑换码补发数据 寄存的 = 读寄存(记录.账号ID!);
        寄存的.确保集合完整性已迁移();
        // A record with the same ID is the same redemption, so storing it twice changes nothing.
        if (寄存的.待补发列表.Exists(项 => 项.记录ID == 记录.记录ID)) return;
        寄存的.待补发列表.Add(记录);
        寄存的.更新集合认证码();
        Preferences.Set(获取跨账号补发键(记录.账号ID!), JsonSerializer.Serialize(寄存的));
        Preferences.Save();
    }

    /// <summary>对不上认证码的另外留着，等人来看。</summary>
    static 兑换码补发数据 读寄存(string 账号)
    {
        string 键 = 获取跨账号补发键(账号), 文本 = Preferences.Text(键);
        if (文本 == "") return new();
        try
        {
            // A queue is accepted only if it passes its integrity check and each record names this
            // account.
            if (JsonSerializer.Deserialize<兑换码补发数据>(文本) is { } 寄存的 && 寄存的.验证集合完整性() && 寄存的.待补发列表.All(项 => 项.账号ID == 账号)) return 寄存的;
        }
        catch (JsonException) { }
        Log.Error("[兑换码] 跨账号补发队列完整性异常，已保留原记录等待处理");
        Preferences.Set(键 + ".damaged", 文本);
        Preferences.Delete(键);
        return new();
    }

    /// <summary>欠这个账号的全发出去了没有。</summary>
    public static bool 尝试补发待处理奖励()
    {
        if (存档系统.实例 is not { 存档可读写: true, 数据: { } 树 } 存档 || Tap账户临时数据.unionId is not { } 账号) return false;
        if (!搬进存档(存档, 树.兑换码补发, 账号)) return false;
        // Iterates over a copy because a successful payout removes the record from the list. The
        // first failure stops the loop and leaves the rest queued.
        foreach (兑换码待补发记录 记录 in 树.兑换码补发.待补发列表.ToArray())
            if (!尝试发放待补发记录(存档, 树.兑换码补发, 记录, 账号)) return false;
        return true;
    }

    static bool 搬进存档(存档系统 存档, 兑换码补发数据 队列, string 账号)
    {
        if (!Preferences.Has(获取跨账号补发键(账号))) return true;
        // Skips records the save already knows. This covers a stop after the save was written but
        // before the preferences copy was deleted.
        List<兑换码待补发记录> 新来的 = 读寄存(账号).待补发列表.FindAll(记录 => !队列.已完成记录ID.Contains(记录.记录ID!) && !队列.待补发列表.Exists(项 => 项.记录ID == 记录.记录ID));
        if (新来的.Count > 0 && !存档.执行立即保存事务(() =>
            {
                队列.待补发列表.AddRange(新来的);
                队列.记下改动();
            }, "兑换奖励补发记录导入失败")) return false;
        // Deleted only once the save holds the records; deleting earlier could lose them if the
        // transaction failed.
        Preferences.Delete(获取跨账号补发键(账号));
        Preferences.Save();
        return true;
    }

    static bool 尝试发放待补发记录(存档系统 存档, 兑换码补发数据 队列, 兑换码待补发记录 记录, string 账号)
    {
        // Recomputing the ID ties it to the rewards, and each reward must still be payable under
        // the current item configuration.
        if (!记录.签名有效 || 记录.账号ID != 账号 || 记录.记录ID != 生成记录ID(记录) || !记录.奖励列表.TrueForAll(能发))
        {
            Log.Error("[兑换码] 待补发记录完整性异常: {0}", 记录.记录ID);
            return false;
        }
        List<奖励数据> 摆出 = [];
        if (!存档.执行立即保存事务(() =>
            {
                摆出 = 礼包奖励.发放(记录.奖励列表.Select(static 份 => 份.游戏奖励类型 == "物品" ? new 礼包奖励(null, 份.游戏ID, 份.数量) : new 礼包奖励(份.货币类型, 0, 份.数量)));
                队列.待补发列表.Remove(记录);
                队列.已完成记录ID.Add(记录.记录ID!);
                队列.记下改动();
            }, "奖励补发失败，稍后可重试")) return false;
        // Shown after the transaction succeeds, so the player never sees rewards that were rolled
        // back.
        告诉玩家.显示奖励(摆出);
        return true;
    }
}
