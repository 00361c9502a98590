namespace 青砚山;

/// <summary>已经揭晓的提示，和下一条还要等多久。</summary>
public sealed record 提示响应(提示项[]? items, int unlocked_count, int? next_hint_in_seconds);
