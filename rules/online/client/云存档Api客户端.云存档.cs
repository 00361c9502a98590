/*
 * Asks about the cloud save, reads it and overwrites it with the local one. 覆盖写入存档 runs 写入, which
 * builds the body, posts it, judges the answer with 写入错误 and only then notes revision and stage in
 * Preferences. The keys contain PlayerId, so accounts do not mix. 读取存档 does not touch the noted
 * revision; that waits for 确认已导入版本.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>云端替每个账号存着一份存档。先「确保登录」再来问。</summary>
public static partial class 云存档Api客户端
{
    /// <summary>写得上去的就要读得下来：养着几万只灵兽的存档有好几兆。</summary>
    const int 最大存档 = 64 << 20;

    /// <summary>
    /// 出错也再送 matters only to calls that pass 能再送, which here is the write.
    /// </summary>
    static readonly 服务器说法 说法 = new("云存档请求") { 出错也再送 = true, 拒绝 = { [429] = "操作太频繁或今日次数已用完" } };
    /// <summary>
    /// Has to stand below 说法, since static fields are initialised in the order they are written.
    /// The dictionary is copied because with would share it, and the added entries would then show
    /// up in 说法 as well.
    /// </summary>
    static readonly 服务器说法 写入说法 = 说法 with
    {
        读不懂 = "云存档写入响应解析失败：" + 说法.读不懂,
        拒绝 = new(说法.拒绝)
        {
            [409] = "云端存档版本已变化，正在按本机存档覆盖",
            [413] = "存档过大，无法上传",
            [422] = "云存档覆盖请求无效，请更新客户端后重试",
        },
    };

    static string 当前账号版本键 => 渠道存储.获取偏好键($"CloudSave.ServerRevision.{PlayerId}");

    /// <summary>本机最后知道的云端版本。</summary>
    public static int ServerRevision => PlayerId > 0 ? Math.Max(0, Preferences.Int(当前账号版本键)) : 0;

    /// <summary>读来的存档导入之后才算。</summary>
    public static void 确认已导入版本(int 版本)
    {
        // Without a login PlayerId is 0, and there is no account to note a revision for.
        if (PlayerId <= 0) return;
        Preferences.Set(当前账号版本键, Math.Max(0, 版本));
        Preferences.Save();
    }

    /// <summary>
    /// Holds revision and stage with a space between. With "12 7" stored, 写入时的关卡(12) gives "7" and
    /// 写入时的关卡(13) gives null.
    /// </summary>
    static string 当前账号关卡键 => 渠道存储.获取偏好键($"CloudSave.Stage.{PlayerId}");

    /// <summary>这一版是本机写上去的，就知道它打到第几关。</summary>
    public static string? 写入时的关卡(int 版本) => Preferences.Text(当前账号关卡键).Split(' ') is [var 哪版, var 关卡] && 哪版 == $"{版本}" ? 关卡 : null;

    public static IEnumerator<Wait> 获取状态(Action<云存档响应?, string?> 回调) =>
        服务器请求.问<云存档响应>("/api/cloud-save/status", 会话, 说法 with { 读不懂 = "云存档状态解析失败：" + 说法.读不懂 }, 答 =>
        {
            if (答.内容 != null) 确认已导入版本(答.内容.server_revision);
            回调(答.内容, 答.错误);
        });

    /// <summary>
    /// Raises the size limit to 64 MiB (64 &lt;&lt; 20 = 67108864 bytes), as this answer carries
    /// the whole save.
    /// </summary>
    public static IEnumerator<Wait> 读取存档(Action<云存档响应?, string?> 回调) =>
        服务器请求.问<云存档响应>("/api/cloud-save/current", 会话, 说法 with { 读不懂 = "云存档读取响应解析失败：" + 说法.读不懂, 最多字节 = 最大存档 }, 答 => 回调(答.内容, 答.错误));

    /// <summary>关掉界面也会写完。</summary>
    public static Routine 覆盖写入存档(string 存档Json, Action<云存档响应?, string?> 回调) => 协程运行器.运行协程(写入(存档Json, 回调));

    static IEnumerator<Wait> 写入(string 存档Json, Action<云存档响应?, string?> 回调)
    {
        // Read before the request goes out, because the player may get further while it is under
        // way.
        int 关卡 = 快捷_存档.最高已通关大关卡;
        if (尝试创建写入请求(存档Json, out string? 错误) is not { } 正文) 回调(null, 错误);
        else yield return Wait.For(服务器请求.交<云存档响应>("/api/cloud-save/upsert", 正文, 会话, 写入说法, 答 =>
        {
            string? 没写成 = 写入错误(答);
            if (没写成 == null)
            {
                Preferences.Set(当前账号关卡键, $"{答.内容!.server_revision} {关卡}");
                确认已导入版本(答.内容.server_revision);
            }
            回调(没写成 == null ? 答.内容 : null, 没写成);
        }, 能再送: true));
    }

    static string? 尝试创建写入请求(string 存档Json, out string? 错误)
    {
        错误 = null;
        try
        {
            // request_id is made once per body, so the automatic resend repeats the same id while
            // a new write gets its own. Text such as [] parses but is no object and gets the
            // message below; broken JSON lands in the catch.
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

    /// <summary>
    /// Null means written. An ok without forced still counts as a failure, so neither revision nor
    /// stage is noted. A 409 is looked into first: a clash of request ids gets its own text, other
    /// conflicts the one from 写入说法.
    /// </summary>
    static string? 写入错误(服务器答复<云存档响应> 答) => 答 switch
    {
        { 内容: { ok: true, forced: true } } => null,
        { 内容.ok: true } => "服务器未确认强制覆盖，已停止本次写入",
        { 内容: not null } => "服务器拒绝写入存档",
        { 状态: 409 } when 答.读拒绝<写入冲突>() is { error: "REQUEST_ID_CONFLICT" } => "云存档写入请求冲突，请重新点击写入",
        _ => 答.错误,
    };

    sealed record 写入冲突(string? error);
}
