/*
 * Asks the server whether the logged-in account holds the permanent ad-free entitlement and stores
 * the answer in the save. Replacing the save data starts a run; callers that arrive while one is
 * running get that same run, wait for it, then read the error and the flag.
 */
using Ink;

namespace 青砚山;

/// <summary>永久免广告：服务器给的记一份在存档里；自己升满 VIP 得来的，也要服务器点头。</summary>
public static partial class 账号权益客户端
{
    static readonly 服务器说法 说法 = new("权益同步") { 一概 = "权益同步失败，请稍后重试", 读不懂 = "权益响应格式错误" };

    static Routine? 同步中;

    /// <summary>上次同步哪里不对；都对就是空。</summary>
    public static string? 同步错误 { get; private set; }

    public static bool 永久免广告 => 存档系统.实例?.数据?.永久免广告 ?? false;

    [BeforeFirstScene]
    static void 登记()
    {
        同步中 = null;
        存档系统.存档数据已替换 += 存档就绪;
    }

    [AfterFirstScene]
    static void 初始化() => 协程运行器.运行协程(守着领取VIP免广告());

    static void 存档就绪() => 同步();

    /// <summary>正在同步就不另开一趟。</summary>
    public static Routine 同步() => 同步中 is { Running: true } ? 同步中 : 同步中 = 协程运行器.运行协程(同步权益());

    static IEnumerator<Wait> 同步权益()
    {
        // Set before the readiness check so that the early exit leaves a reason behind; the login
        // callback overwrites it.
        同步错误 = "本地存档尚未就绪";
        if (存档系统.实例 is not { 存档可读写: true }) yield break;
        yield return Wait.For(云存档Api客户端.确保登录(错误 => 同步错误 = 错误));
        if (同步错误 != null || 云存档Api客户端.会话 is not { } 会话) yield break;

        yield return Wait.For(服务器请求.问<账号权益响应>("/api/v1/account/entitlements", 会话, 说法, static 答 => 同步错误 =
            答.错误 ?? (答.内容 is not { ok: true, entitlements.ad_free.enabled: { } 启用 } ? 说法.读不懂 : 记下(启用) ? null : "权益同步保存失败")));
    }

    static bool 记下(bool 启用)
    {
        if (存档系统.实例 is not { 数据: { } 树 } 存档) return false;
        // An answer already stored counts as success without another save transaction.
        if (树.永久免广告已同步 && 树.永久免广告已启用 == 启用) return true;
        return 存档.执行立即保存事务(() => (树.永久免广告已同步, 树.永久免广告已启用) = (true, 启用), "权益同步保存失败");
    }
}
