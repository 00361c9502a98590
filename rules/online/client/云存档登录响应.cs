namespace 青砚山;

/// <summary>字段名是服务器的。</summary>
sealed record 云存档登录响应(string? session_token, int player_id);
