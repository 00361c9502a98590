namespace 青砚山;

/// <summary>题目有没有变，只问这些就够。</summary>
public sealed record 游戏状态响应(int round_id, string? status, int player_today_correct_count, int player_today_points, int hints_unlocked_count, int? next_hint_in_seconds, 本轮积分奖励? round_award);
