/*
 * Fetches one JSON document from the game server, validates it and keeps the last accepted copy in
 * preferences. 当前配置 loads that copy on its first read; 取回 is a coroutine that waits for consent,
 * sends the request and asks 接受 before replacing the copy. Cached and fetched text both go through
 * 解析, so both must pass 检查. Callers test 正在请求 before starting 取回.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>自家服务器上的一份小文档。验过才用；最后一份有效的记在偏好里，取不到新的就用它。</summary>
public sealed class 远程文档<T>(string 路径, string 缓存键, int 最大响应字节数, string 标签) where T : 远程配置
{
    const double 请求超时秒数 = 8;

    bool 已读取缓存;

    /// <summary>答复要标明是 JSON。</summary>
    public bool 查看类型 { get; init; } = true;

    public bool 正在请求 { get; private set; }

    public T? 当前配置
    {
        get
        {
            if (!已读取缓存) 读取缓存();
            return field;
        }
        private set;
    }

    void 读取缓存()
    {
        // Set before reading, so a missing or rejected cache is not looked up again on each
        // access.
        已读取缓存 = true;
        if (Preferences.Text(缓存键) is not { Length: > 0 } 文本) return;
        当前配置 = 解析(文本, out _);
        // A cached copy can stop passing, for example when the package name differs, and is then
        // removed.
        if (当前配置 == null) Preferences.Delete(缓存键);
    }

    /// <summary>玩家同意隐私政策之后取一次。新的合不合用由「接受」决定；回话是取到了没有。</summary>
    public IEnumerator<Wait> 取回(Func<T, bool> 接受, Action<bool> 回调)
    {
        // Set before the wait for consent, so it is also true while the player has not yet agreed.
        正在请求 = true;
        while (!隐私同意状态.已同意) yield return Wait.NextFrame;
        using HttpRequest 请求 = new HttpRequest(HttpMethod.Get, 程序设置.游戏服务器 + 路径) { Timeout = 请求超时秒数, MaxBytes = 最大响应字节数, FollowsRedirects = false }.Send();
        yield return Wait.Until(() => 请求.Done);
        // Cleared before the callback, so listeners see the fetch as finished.
        正在请求 = false;
        T? 新的 = 读懂(请求, out string? 错误);
        if (新的 == null) Log.Warning("{0} {1}，将继续使用本地有效缓存", 标签, 错误);
        else if (接受(新的))
        {
            当前配置 = 新的;
            Preferences.Set(缓存键, JsonSerializer.Serialize(新的));
            Preferences.Save();
        }
        // True means a valid document arrived, even if 接受 turned it down.
        回调(新的 != null);
    }

    T? 读懂(HttpRequest 请求, out string? 错误)
    {
        string? 类型 = 请求.Header("Content-Type");
        // Size comes first, then success, then content type; the first failure gives the message
        // and the text is not parsed.
        错误 = 请求.Outcome == HttpOutcome.DataError || (请求.Succeeded && 请求.Bytes.Length == 0) ? $"响应为空或超过 {最大响应字节数 / 1024} KB"
            : !请求.Succeeded ? "请求失败：" + 请求.Error
            : 查看类型 && 类型?.Contains("application/json", StringComparison.OrdinalIgnoreCase) != true ? "响应类型不是 JSON：" + 类型
            : null;
        return 错误 == null ? 解析(请求.Text, out 错误) : null;
    }

    static T? 解析(string 文本, out string? 错误)
    {
        try
        {
            T? 文档 = JsonSerializer.Deserialize<T>(文本);
            错误 = 文档 == null ? "文档为空" : 文档.检查();
            return 错误 == null ? 文档 : null;
        }
        catch (JsonException 异常)
        {
            错误 = "JSON 解析失败：" + 异常.Message;
            return null;
        }
    }
}
