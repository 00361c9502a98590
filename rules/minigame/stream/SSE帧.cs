namespace 青砚山;

/// <summary>事件流里的一段。</summary>
public sealed record SSE帧(string? Id, string Event, string Data);
