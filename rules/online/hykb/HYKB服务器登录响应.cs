/*
 * Carries the game server's login answer: a session token and player details, or a message on
 * refusal.
 */
namespace 青砚山;

/// <summary>字段名是服务器的。</summary>
public sealed record HYKB服务器登录响应
{
    public bool ok { get; init; }
    public string? session_token { get; init; }
    public int player_id { get; init; }
    public string? player_name { get; init; }

    /// <summary>登录不成时的原因。</summary>
    public string? message { get; init; }
}
