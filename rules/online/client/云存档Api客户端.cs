using Ink;

namespace 青砚山;

/// <summary>登录自家服务器。整个游戏共用一个会话，几处同时要登录也只登录一次。</summary>
public static partial class 云存档Api客户端
{
    const string 账号已变化 = "登录账号已变化，本次云存档登录已取消";

    static Routine? 登录中;
    static string? 登录错误;

    public static 服务器会话? 会话 { get; private set; }
    public static int PlayerId => 会话?.PlayerId ?? 0;

    [BeforeFirstScene]
    static void 重置() => (会话, 登录中) = (null, null);

    public static IEnumerator<Wait> 确保登录(Action<string?> 回调)
    {
        if (会话 is not { 有效: true })
        {
            会话 = null;
            if (Tap账户临时数据.accessToken == null)
            {
                回调("请先完成 Tap 登录");
                yield break;
            }
            if (登录中 is not { Running: true }) 登录中 = 协程运行器.运行协程(Tap登录());
            yield return Wait.For(登录中);
        }
        回调(会话 is { 有效: true } ? null : 登录错误 ?? 账号已变化);
    }

    static IEnumerator<Wait> Tap登录()
    {
        登录错误 = 账号已变化;
        string? unionId = Tap账户临时数据.unionId, 指纹 = 账号存档上下文.账号指纹;
        Tap访问令牌 访问 = Tap账户临时数据.accessToken!;
        using HttpRequest 请求 = 服务器请求.Post("/api/auth/tap", new
        {
            union_id = unionId,
            open_id = Tap账户临时数据.openId,
            name = Tap账户临时数据.name,
            avatar_url = Tap账户临时数据.avatar,
            访问.kid,
            mac_key = 访问.macKey,
            mac_algorithm = 访问.macAlgorithm,
        }, 会话: null);
        yield return Wait.Until(() => 请求.Done);

        if (Tap账户临时数据.unionId != unionId || 账号存档上下文.账号指纹 != 指纹) yield break;
        if (!请求.Succeeded) 登录错误 = 生成错误文本(请求);
        else if (请求.读答复<云存档登录响应>(out string? 原因) is { session_token: { Length: > 0 } 令牌, player_id: > 0 and var 玩家ID })
        {
            会话 = new(令牌, 玩家ID, unionId!, 指纹);
            登录错误 = null;
        }
        else
        {
            登录错误 = 原因 == null ? "服务器未返回有效登录信息" : "登录响应解析失败：" + 原因;
            Log.Error("[云存档API] {0}", 登录错误);
        }
    }

    /// <summary>请服务器忘掉这个会话；没有登录就没有事做。</summary>
    public static IEnumerator<Wait> 注销(Action<string?> 回调)
    {
        string? 错误 = null;
        if (会话 is { } 原来的)
        {
            会话 = null;
            using HttpRequest 请求 = 服务器请求.Post("/api/v1/auth/logout", "", 原来的, 超时秒数: 10);
            yield return Wait.Until(() => 请求.Done);
            if (!请求.Succeeded) 错误 = 生成错误文本(请求);
        }
        回调(错误);
    }

    /// <summary>服务器不再认这个会话；已经换了新的就不动。</summary>
    public static void 清除失效会话(服务器会话? 失效的)
    {
        if (会话 == 失效的) 会话 = null;
    }

    /// <summary>记下失败的请求，给出要告诉玩家的话。</summary>
    static string 生成错误文本(HttpRequest 请求)
    {
        string 正文 = 请求.说的话();
        Log.Warning("[云存档API] {0} 失败 code={1}, result={2}, error={3}, body={4}", new Uri(请求.Address).AbsolutePath, 请求.Status, 请求.Outcome, 请求.Error, 正文);
        return 请求.Status switch
        {
            < 400 => "网络连接失败，请检查网络后重试",
            401 => "登录已失效，请重新登录",
            409 => "云端存档版本已变化，正在按本机存档覆盖",
            413 => "存档过大，无法上传",
            422 => "存档格式错误，无法上传",
            429 => "操作太频繁或今日次数已用完",
            _ when 正文 != "" => 正文,
            _ => $"请求失败：{请求.Status}",
        };
    }
}
