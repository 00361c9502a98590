namespace 青砚山;

/// <summary>换账号也算登录成功。</summary>
public sealed record 快爆回话(快爆事 事, int 码 = 0, string 说明 = "", 快爆用户? 用户 = null);
