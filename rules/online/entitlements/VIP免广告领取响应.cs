/*
 * Nullable switches keep a missing field apart from false; granted and replayed only have to be
 * present, whichever value they have.
 */
namespace 青砚山;

/// <summary>字段名是服务器的；开关缺一个就不算成功。</summary>
sealed record VIP免广告领取响应(bool? ok, bool? qualified, bool? granted, bool? replayed, bool? ad_free_enabled, string? error_code, string? eligible_at)
{
    public bool 已领到 => this is { ok: true, qualified: true, granted: not null, replayed: not null, ad_free_enabled: true };
}
