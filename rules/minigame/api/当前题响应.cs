namespace 青砚山;

/// <summary>眼前的一题。下一题没有定时，就没有秒数。</summary>
public sealed record 当前题响应(int round_id, string? status, bool solved, string? answer, int? next_round_in_seconds, int player_today_correct_count, int player_today_points,
    string? wordbank_version, 提示响应? hints, 猜词排行项[]? top_guesses, 本轮积分奖励? round_award);
