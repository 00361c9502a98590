namespace 青砚山;

/// <summary>猜了一个词的结果。有 message 就照着说。</summary>
public sealed record 猜词响应(bool correct, bool known, string? guess, bool round_changed, float similarity_percent, string? message, int points_awarded, int round_rank, 猜词排行项[]? top_guesses);
