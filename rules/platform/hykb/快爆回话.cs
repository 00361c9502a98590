namespace 青砚山;

public enum 快爆事 { 初始化成功, 初始化失败, 登录成功, 登录失败, 防沉迷 }

/// <summary>换账号也算登录成功。</summary>
public sealed record 快爆回话(快爆事 事, int 码 = 0, string 说明 = "", 快爆用户? 用户 = null);
