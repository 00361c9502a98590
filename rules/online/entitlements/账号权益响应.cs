/*
 * Nullable at each level, so a missing switch stays distinct from one that is off.
 */
namespace 青砚山;

/// <summary>账号在服务器上有哪些权益。字段名是服务器的；缺了开关的答复不算数。</summary>
sealed record 账号权益响应(bool? ok, 账号权益响应.账号权益集合? entitlements)
{
    public sealed record 账号权益集合(免广告权益? ad_free);
    public sealed record 免广告权益(bool? enabled);
}
