/*
 * Record of one points purchase, holding the reply that is sent again on repeats.
 */
namespace 青砚山;

/// <summary>一个账号用积分买的一次。</summary>
sealed class 本机购买
{
    /// <summary>认出重复送来的购买。</summary>
    public string 请求编号 { get; set; } = "";
    public 小游戏积分购买响应 内容 { get; set; } = null!;
    /// <summary>游戏说已经领进存档了。</summary>
    public bool 已确认 { get; set; }
}
