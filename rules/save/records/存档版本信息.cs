namespace 青砚山;

/// <summary>存档的结构版本和各模块认证码的版本。</summary>
public sealed class 存档版本信息
{
    /// <summary>0 是没有版本的旧档，1 是现在的结构。</summary>
    public int 数据结构版本 { get; set; }
    public 存档模块认证版本 认证版本 { get; set; } = new();
}
