namespace 青砚山;

/// <summary>题目有没有变，只问这些就够。</summary>
public sealed record 游戏状态响应(int round_id, string? status, int? next_round_in_seconds, int player_today_correct_count, int player_today_points, int hints_unlocked_count, int? next_hint_in_seconds);
