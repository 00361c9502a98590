using Ink;

namespace 青砚山;

/// <summary>向服务器要题、交答案、看榜、用积分。会话是整个游戏共用的：先「云存档Api客户端.确保登录」再来问。</summary>
public static class 猜词小游戏Api客户端
{
    public static IEnumerator<Wait> 获取当前题(Action<当前题响应?, string?> 回调) => 问("/api/game/current", 回调);
    public static IEnumerator<Wait> 获取游戏状态(Action<游戏状态响应?, string?> 回调) => 问("/api/game/state", 回调);
    public static IEnumerator<Wait> 提交猜词(int round_id, string guess_word, Action<猜词响应?, string?> 回调) => 交("/api/game/guess", new { round_id, guess_word }, 回调);
    public static IEnumerator<Wait> 获取日榜(Action<排行榜响应?, string?> 回调) => 问("/api/leaderboard/daily", 回调);
    public static IEnumerator<Wait> 获取总榜(Action<排行榜响应?, string?> 回调) => 问("/api/leaderboard/total", 回调);

    public static IEnumerator<Wait> 获取小游戏积分余额(Action<小游戏积分余额响应?, string?> 回调) => 问("/api/v1/points/balance", 回调);
    public static IEnumerator<Wait> 购买小游戏积分商品(string product_id, int quantity, string request_id, Action<小游戏积分购买响应?, string?> 回调) =>
        交("/api/v1/points/purchases", new { product_id, quantity, request_id }, 回调);
    public static IEnumerator<Wait> 获取待处理小游戏积分购买(Action<小游戏积分待处理响应?, string?> 回调) => 问("/api/v1/points/purchases/pending?limit=20", 回调);
    public static IEnumerator<Wait> 确认小游戏积分购买(string purchase_id, Action<string?> 错误) =>
        交<object>($"/api/v1/points/purchases/{Uri.EscapeDataString(purchase_id)}/ack", new { client_version = App.Version }, (_, 原因) => 错误(原因));

    static IEnumerator<Wait> 问<T>(string 路径, Action<T?, string?> 回调) where T : class
    {
        服务器会话? 问时 = 云存档Api客户端.会话;
        return 处理响应(服务器请求.Get(路径, 问时), 问时, 回调);
    }

    static IEnumerator<Wait> 交<T>(string 路径, object 内容, Action<T?, string?> 回调) where T : class
    {
        服务器会话? 问时 = 云存档Api客户端.会话;
        return 处理响应(服务器请求.Post(路径, 内容, 问时), 问时, 回调);
    }

    static IEnumerator<Wait> 处理响应<T>(HttpRequest 发出的, 服务器会话? 问时, Action<T?, string?> 回调) where T : class
    {
        using HttpRequest 请求 = 发出的;
        yield return Wait.Until(() => 请求.Done);
        if (问时 is not { 有效: true })
        {
            回调(null, "登录账号已变化，本次小游戏请求已取消");
            yield break;
        }
        T? 响应 = null;
        string? 错误 = 请求.Succeeded ? null : 生成错误文本(请求, 问时);
        if (错误 == null && (响应 = 请求.读答复<T>(out string? 读不懂)) == null)
        {
            错误 = "服务器的答复读不懂";
            Log.Error("[猜词小游戏API] {0} {1}: {2}", new Uri(请求.Address).AbsolutePath, 错误, 读不懂);
        }
        回调(响应, 错误);
    }

    static string 生成错误文本(HttpRequest 请求, 服务器会话 问时)
    {
        if (请求.Status == 401) 云存档Api客户端.清除失效会话(问时);
        string 错误 = 请求.Status switch
        {
            401 => "登录已失效，请重新登录",
            429 => "操作太频繁，请稍后再试",
            0 => "连不上服务器，请稍后再试",
            _ when 请求.说的话() is { Length: > 0 } 话 => 话,
            _ => $"请求失败：{请求.Status}",
        };
        Log.Warning("[猜词小游戏API] {0} 失败 code={1}, result={2}, error={3}", new Uri(请求.Address).AbsolutePath, 请求.Status, 请求.Outcome, 请求.Error);
        return 错误;
    }
}
