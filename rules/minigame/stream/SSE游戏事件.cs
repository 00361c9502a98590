namespace 青砚山;

/// <summary>一题里的一次变化；revision 在每一题里从一数起。</summary>
public sealed record SSE游戏事件(string? type, int round_id, int revision, 猜词排行项[]? top_guesses);
