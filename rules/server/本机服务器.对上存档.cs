/*
 * Aligns the confirmed flags with the save now in use. After a swap or a game start, a purchase or
 * grant of the current account is confirmed exactly when the save lists its id, whatever the flag
 * said before.
 */
using Ink;

namespace 青砚山;

/// <summary>积分和礼包码在这里，换上从前的存档也不会退回：它没有带着的，重新待领。玩家自己把留着的一份放回文件夹，也是换上。</summary>
public static partial class 本机服务器
{
    [BeforeFirstScene]
    static void 听存档()
    {
        存档系统.已换另一份存档 += 对上存档;
        存档系统.已开局 += static _ => 对上存档();
    }

    static void 对上存档()
    {
        游戏数据 存档 = 快捷_存档.存档;
        HashSet<string?> 带着的 = [.. 存档.小游戏积分商店.已处理购买.Select(static 项 => 项.purchase_id), .. 存档.自建CDK.已处理奖励.Select(static 项 => 项.grant_id)];
        翻开记录(各账号 =>
        {
            if (各账号.Find(static 账号 => 账号.unionId == Tap账户临时数据.unionId) is not { } 账号) return;
            foreach (本机购买 购买 in 账号.各次购买) 购买.已确认 = 带着的.Contains(购买.内容.purchase_id);
            foreach (本机发放 发放 in 账号.各次发放) 发放.已确认 = 带着的.Contains((string?)发放.内容["grant_id"]);
        });
    }
}
