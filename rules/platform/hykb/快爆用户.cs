namespace 青砚山;

/// <summary>好游快爆登录后交来的账号。</summary>
public sealed record 快爆用户(string? 用户ID, string? 昵称, string? AccessToken);
