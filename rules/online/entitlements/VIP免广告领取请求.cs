namespace 青砚山;

/// <summary>凭本机的进度申请永久免广告。先存进存档再送出，丢了答复就照原样再送。字段名是服务器的。</summary>
sealed record VIP免广告领取请求(string? request_id, string? client_version, int client_build, int vip_exp, long total_verified_local_ads, int vip_level, bool legacy_v100_fix_applied);
