namespace 青砚山;

/// <summary>事件流里的一段。</summary>
public sealed record SSE帧(string? Id, string Event, string Data)
{
    /// <summary>这一段叫页面从头取一遍。</summary>
    public const string 请重取 = "resync_required";
}
