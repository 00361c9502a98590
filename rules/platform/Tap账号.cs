using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>商店平台登录后交来的账号。</summary>
/// <param name="存档指纹">本机的账号丢过一次，认领了从前的存档：那份存档仍用原来的指纹。</param>
public sealed record Tap账号(string? unionId, string? openId, string? name, string? avatar, Tap访问令牌? accessToken = null,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? 存档指纹 = null)
{
    /// <summary>他的存档在这个名字的文件夹里。</summary>
    [JsonIgnore]
    public string 账号指纹 => 存档指纹 ?? 账号存档上下文.计算账号指纹(账号存档上下文.Tap提供方, unionId);
}
