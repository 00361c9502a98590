namespace 青砚山;

/// <summary>商店平台登录后交来的账号。</summary>
public sealed record Tap账号(string? unionId, string? openId, string? name, string? avatar, Tap访问令牌? accessToken = null);
