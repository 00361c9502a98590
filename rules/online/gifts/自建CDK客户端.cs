/*
 * Redeems codes on the game's own server and brings the account's grants into the save. A
 * redemption logs in, submits the code, applies and acknowledges the grant, sweeps the pending
 * ones, and refreshes the entitlement if needed. A separate sync, shared while it runs, first
 * restores past grants when the save is flagged for it, then sweeps the pending ones.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>礼包码：在自家服务器上兑换，把给账号的奖励领进存档，领到了告诉服务器。</summary>
public static partial class 自建CDK客户端
{
    static readonly 服务器说法 说法 = new("兑换请求") { 超时秒数 = 15, 一概 = "兑换服务暂时不可用", 读不懂 = "兑换服务响应异常" };

    static Routine? 同步运行中;

    [BeforeFirstScene]
    static void 登记()
    {
        同步运行中 = null;
        存档系统.已开局 += static 树 =>
        {
            if (树.自建CDK is { 新档历史奖励待恢复: true }) 同步待领取();
        };
        存档系统.已换另一份存档 += 补回后来兑换的;
    }

    /// <summary>换进来的也许是从前的一份，那以后兑换过的，服务器都记着。</summary>
    static void 补回后来兑换的()
    {
        // Grants already recorded in this save are recognised by ID, so asking for the whole
        // history again does not pay them twice.
        快捷_存档.存档.自建CDK.新档历史奖励待恢复 = true;
        快捷_存档.标记数据变动();
        同步待领取();
    }

    /// <summary>领回账号名下还没领的；已经在领就不另开一趟。关掉界面也会领完。</summary>
    public static Routine 同步待领取() => 同步运行中 is { Running: true } ? 同步运行中 : 同步运行中 = 协程运行器.运行协程(同步());

    static IEnumerator<Wait> 同步()
    {
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(答 => 错误 = 答));
        if (错误 != null || 云存档Api客户端.会话 is not { } 会话 || 会话.可发放的存档 is not { } 树) yield break;
        if (树.自建CDK.新档历史奖励待恢复)
        {
            bool 补齐了 = false;
            yield return Wait.For(逐页领取(会话, 历史: true, () => 补齐了 = true));
            // The flag is cleared only when all pages were applied and the same save is still in
            // use. Otherwise it stays set and a later sync starts the history over.
            if (!补齐了 || 会话.可发放的存档 != 树) yield break;
            if (存档系统.实例!.执行立即保存事务(() => 树.自建CDK.新档历史奖励待恢复 = false, "历史礼包恢复状态保存失败")) Log.Info("[自建CDK] 新档历史普通礼包恢复完成");
        }
        yield return Wait.For(逐页领取(会话, 历史: false));
    }

    /// <summary>关掉界面也会领完。回话是成没成，和要告诉玩家的话。</summary>
    public static Routine 兑换(string 兑换码, Action<bool, string> 回调) => 协程运行器.运行协程(兑换并领取(兑换码, 回调));

    static IEnumerator<Wait> 兑换并领取(string 兑换码, Action<bool, string> 回调)
    {
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(答 => 错误 = 答));
        // The login error is preferred as the message; the fallback covers a session or save that
        // is missing without one.
        if (云存档Api客户端.会话 is not { } 会话 || 会话.可发放的存档 == null)
        {
            回调(false, 错误 ?? "登录账号或本地存档已变化");
            yield break;
        }

        string 正文 = JsonSerializer.Serialize(new { code = 兑换码, request_id = Guid.NewGuid().ToString(), device_id = 渠道存储.设备标识 });
        服务器答复<CDKGrant> 答复 = null!;
        yield return Wait.For(服务器请求.交<CDKGrant>("/api/v1/cdk/redeem", 正文, 会话, 说法, 答 => 答复 = 答, 能再送: true));
        (bool 成功, string 消息, bool 是权益) = 答复.内容 is { } 发放 ? 领取(发放, 会话) : 说明拒绝(答复);
        // Acknowledged only after the grant is in the save. Entitlements are not acknowledged
        // here; they are confirmed by the sync below.
        if (成功 && !是权益) yield return Wait.For(Ack(答复.内容!, 会话));
        // 从前丢了答复的，这时领回来。
        yield return Wait.For(逐页领取(会话, 历史: false));
        if (成功 || 是权益) yield return Wait.For(账号权益客户端.同步());
        if (是权益)
        {
            错误 = 账号权益客户端.同步错误;
            bool 已生效 = 错误 == null && 账号权益客户端.永久免广告;
            // An account that already owns the entitlement arrives here with success false and the
            // entitlement flag true. The result then depends on whether the sync shows it active.
            if (!成功) 成功 = 已生效;
            else 消息 = 已生效 ? "兑换成功，永久免广告权益已生效" : "兑换成功，权益同步暂未完成：" + (错误 ?? "请稍后重新打开设置界面同步");
        }
        回调(成功, 消息);
    }

    static (bool 成功, string 消息, bool 是权益) 领取(CDKGrant 发放, 服务器会话 会话)
    {
        if (!发放.ok) return (false, "奖励协议不受支持", false);
        if (发放.grant_kind == CDKGrant.服务端权益) return 验证服务端权益Grant(发放) is { } 不对 ? (false, 不对, false) : (true, "", true);
        if (处理Grant(发放, 会话, out List<奖励数据>? 所得) is { } 错误) return (false, 错误, false);
        告诉玩家.显示奖励(所得);
        return (true, 所得 != null ? "兑换成功，奖励已发放" : "该奖励已领取", false);
    }

    static (bool 成功, string 消息, bool 是权益) 说明拒绝(服务器答复<CDKGrant> 答复)
    {
        // A refusal the server explains wins over the general request error.
        CDK错误响应? 拒绝 = 答复.读拒绝<CDK错误响应>();
        return (false, 拒绝?.用户提示 ?? 答复.错误!, 拒绝?.error_code == "ALREADY_ENTITLED");
    }
}
