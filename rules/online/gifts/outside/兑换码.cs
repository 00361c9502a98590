/*
 * Redeems a gift code with the outside service. A request starts only after the code, account,
 * save and service address pass their checks. The answer's item names are then mapped to game
 * rewards, written as a signed record to preferences, and paid out from that record through the
 * same path that settles older debts.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>在外面的礼包码服务上兑换。码一兑就没了，所以先把奖励记牢，再从记录里发。</summary>
public static partial class 兑换码
{
    const string 随机字 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public static void 开始兑换(string 礼包码)
    {
        礼包码 = 礼包码.Trim();
        if (礼包码 == "")
        {
            告诉玩家.文本提示("请输入兑换码");
            return;
        }
        // Older debts are tried first, but a failure here only informs the player; the new
        // redemption still goes ahead.
        if (!尝试补发待处理奖励() && 存档系统.实例?.数据?.兑换码补发.待补发列表.Count > 0) 告诉玩家.文本提示("待补发奖励暂未成功，请稍后重试");
        if (Tap账户临时数据.unionId is not { } 账号) 告诉玩家.文本提示("请先登录 TapTap 账号");
        else if (存档系统.实例?.数据 == null) 告诉玩家.文本提示("当前账号存档尚未就绪");
        else if (程序设置.礼包码服务 == "") 告诉玩家.文本提示("兑换服务暂时不可用");
        else 协程运行器.运行协程(执行兑换协程(礼包码, 账号));
    }

    static IEnumerator<Wait> 执行兑换协程(string 礼包码, string 账号)
    {
        using var 请求 = HttpRequest.PostJson(程序设置.礼包码服务 + "/api/v1.0/cdk/game/submit-simple", 请求正文(礼包码, 账号), timeout: 15);
        请求.Headers["Accept"] = "application/json";
        请求.Headers["User-Agent"] = "qingyanshan/" + App.Version;
        请求.Send();
        yield return Wait.Until(() => 请求.Done);

        if (请求.Status == 0)
        {
            Log.Error("[兑换码] 网络连接失败: {0}", 请求.Error);
            告诉玩家.文本提示("网络连接失败，请检查网络后重试");
        }
        else if (服务器请求.读懂<兑换响应数据>(请求.Bytes, out string? 原因) is not { } 答复)
        {
            Log.Error("[兑换码] 响应JSON解析失败: http={0} {1}", 请求.Status, 原因);
            告诉玩家.文本提示("兑换服务异常，请稍后重试");
        }
        else if (!答复.success)
        {
            Log.Error("[兑换码] 兑换失败: error={0}, message={1}", 答复.error, 答复.message);
            告诉玩家.文本提示(答复.获取错误提示());
        }
        else if (解析奖励内容(答复.各份) is not { Count: > 0 } 奖励)
        {
            Log.Error("[兑换码] 认不出奖励: {0}", 答复.content);
            告诉玩家.文本提示("兑换成功，但未获取到奖励数据");
        }
        else
        {
            // The record must be stored before payout is tried: the code is already spent, so this
            // is what a later retry works from.
            保存跨账号待补发记录(创建待补发记录(账号, 礼包码, 奖励));
            // The player may have switched accounts during the request. The record belongs to the
            // account captured at the start, so it waits for that one.
            if (Tap账户临时数据.unionId != 账号) 告诉玩家.文本提示("兑换成功，账号已切换；奖励已记录，切回原账号后补发");
            else if (!尝试补发待处理奖励()) 告诉玩家.文本提示("兑换成功，奖励已进入待补发队列，请稍后重试");
            else 告诉玩家.文本提示("兑换奖励已发放");
        }
    }

    static string 请求正文(string 礼包码, string 账号)
    {
        // The random text and the time go into both the signature and the body, so each is
        // computed once and reused.
        string 随机 = new(Random.Shared.GetItems<char>(随机字, 5));
        long 现在 = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        return JsonSerializer.Serialize(new
        {
            client_id = 程序设置.礼包码服务客户端,
            gift_code = 礼包码,
            character_id = 账号,
            nonce_str = 随机,
            sign = 计算SHA1($"{现在}{随机}{程序设置.礼包码服务客户端}"),
            timestamp = 现在,
            lang = "zh_CN",
        });
    }

    static string 计算SHA1(string 文本) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(文本)));

    /// <summary>有一份认不出，就整批不收。</summary>
    static List<兑换码待补发奖励>? 解析奖励内容(List<兑换响应数据.物品?> 各份)
    {
        List<兑换码待补发奖励> 奖励 = [];
        foreach (兑换响应数据.物品? 份 in 各份)
        {
            if (份 is not { name: { } 名, number: > 0 } || 兑换码物品映射.查找(名) is not { } 行) return null;
            奖励.Add(new() { 物品名 = 名.Trim(), 游戏奖励类型 = 行.游戏奖励类型, 货币类型 = 行.货币类型, 游戏ID = 行.游戏ID, 数量 = 份.number });
            // This is the same test the payout applies, so a reward the payout would refuse is
            // turned away before it is recorded.
            if (!能发(奖励[^1])) return null;
        }
        return 奖励;
    }
}
