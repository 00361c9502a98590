/*
 * Carries one player's name and score within 排行榜响应.
 */
namespace 青砚山;

public sealed record 玩家排行项(string? player_name, int score_points);
