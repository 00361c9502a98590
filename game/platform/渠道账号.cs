namespace 青砚山;

/// <summary>商店登录后给出的账号。unionId 认人，存档和服务器都只看它。</summary>
public sealed record 渠道账号(string unionId, string openId, string name, string avatar, 渠道访问令牌 accessToken);

/// <summary>向游戏服务器证明账号属实。从不写进日志。</summary>
public sealed record 渠道访问令牌(string kid, string macKey, string macAlgorithm);
