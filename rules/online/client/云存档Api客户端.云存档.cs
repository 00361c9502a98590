using System.Text.Json;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>云端替每个账号存着一份存档。先「确保登录」再来问。</summary>
public static partial class 云存档Api客户端
{
    static string 当前账号版本键 => 渠道存储.获取偏好键($"CloudSave.ServerRevision.{PlayerId}");

    /// <summary>本机最后知道的云端版本。</summary>
    public static int ServerRevision => PlayerId > 0 ? Math.Max(0, Preferences.Int(当前账号版本键)) : 0;

    /// <summary>读来的存档导入之后才算。</summary>
    public static void 确认已导入版本(int 版本)
    {
        if (PlayerId <= 0) return;
        Preferences.Set(当前账号版本键, Math.Max(0, 版本));
        Preferences.Save();
    }

    public static IEnumerator<Wait> 获取状态(Action<云存档响应?, string?> 回调)
    {
        服务器会话? 问时 = 会话;
        using HttpRequest 请求 = 服务器请求.Get("/api/cloud-save/status", 问时);
        yield return Wait.Until(() => 请求.Done);
        云存档响应? 响应 = 读云存档(请求, 问时, "云存档状态解析失败：", out string? 错误);
        if (响应 != null) 确认已导入版本(响应.server_revision);
        回调(响应, 错误);
    }

    public static IEnumerator<Wait> 读取存档(Action<云存档响应?, string?> 回调)
    {
        服务器会话? 问时 = 会话;
        HttpRequest 请求 = null!;
        yield return Wait.For(问到(() => 服务器请求.Get("/api/cloud-save/current", 问时), 问时, 答 => 请求 = 答));
        回调(读云存档(请求, 问时, "云存档读取响应解析失败：", out string? 错误), 错误);
    }

    /// <summary>关掉界面也会写完。</summary>
    public static Routine 覆盖写入存档(string 存档Json, Action<云存档响应?, string?> 回调) => 协程运行器.运行协程(写入(存档Json, 回调));

    static IEnumerator<Wait> 写入(string 存档Json, Action<云存档响应?, string?> 回调)
    {
        if (尝试创建写入请求(存档Json, out string? 错误) is not { } 正文)
        {
            回调(null, 错误);
            yield break;
        }
        服务器会话? 问时 = 会话;
        HttpRequest 请求 = null!;
        yield return Wait.For(问到(() => 服务器请求.Post("/api/cloud-save/upsert", 正文, 问时), 问时, 答 => 请求 = 答));
        云存档响应? 响应 = 读写入结果(请求, 问时, out 错误);
        if (响应 != null) 确认已导入版本(响应.server_revision);
        回调(响应, 错误);
    }

    /// <summary>没有答复、答复断在半路或服务器出错，都再问一次。</summary>
    static IEnumerator<Wait> 问到(Func<HttpRequest> 问, 服务器会话? 问时, Action<HttpRequest> 答复) => 服务器请求.送到(问, 答复,
        没送到: 请求 => !请求.Succeeded && 请求.Status is < 400 or >= 500 && 问时 is { 有效: true });

    static string? 尝试创建写入请求(string 存档Json, out string? 错误)
    {
        错误 = null;
        try
        {
            if (JsonNode.Parse(存档Json) is JsonObject 存档) return new JsonObject
            {
                ["save_data"] = 存档,
                ["save_version"] = 1,
                ["base_server_revision"] = ServerRevision,
                ["force_overwrite"] = true,
                ["request_id"] = Guid.NewGuid().ToString(),
                ["device_id"] = 渠道存储.设备标识,
            }.ToJsonString(存档系统.中文不转义);
            错误 = "本地存档格式错误：不是 JSON 对象";
        }
        catch (JsonException 异常)
        {
            错误 = "本地存档格式错误：" + 异常.Message;
        }
        return null;
    }

    static 云存档响应? 读云存档(HttpRequest 请求, 服务器会话? 问时, string 读不懂, out string? 错误)
    {
        if (问时 is not { 有效: true }) 错误 = "登录账号已变化，本次云存档请求已取消";
        else if (!请求.Succeeded)
        {
            if (请求.Status == 401) 清除失效会话(问时);
            错误 = 生成错误文本(请求);
        }
        else if (请求.读答复<云存档响应>(out string? 原因) is { } 响应)
        {
            错误 = null;
            return 响应;
        }
        else
        {
            错误 = 读不懂 + 原因;
            Log.Error("[云存档API] {0}", 错误);
        }
        return null;
    }

    static 云存档响应? 读写入结果(HttpRequest 请求, 服务器会话? 问时, out string? 错误)
    {
        云存档响应? 响应 = 读云存档(请求, 问时, "云存档写入响应解析失败：", out 错误);
        错误 = 响应 switch
        {
            { ok: true, forced: true } => null,
            { ok: true } => "服务器未确认强制覆盖，已停止本次写入",
            { } => "服务器拒绝写入存档",
            null when 请求.Status == 422 => "云存档覆盖请求无效，请更新客户端后重试",
            null when 请求.Status == 409 && 请求.Text.Contains("\"REQUEST_ID_CONFLICT\"") => "云存档写入请求冲突，请重新点击写入",
            null => 错误,
        };
        return 错误 == null ? 响应 : null;
    }
}
