namespace 青砚山;

/// <summary>服务器怎样答的，已经断过：懂了才有「内容」；没有送到、拒绝了、读不懂，「错误」是能告诉玩家的一句话。</summary>
public sealed record 服务器答复<T>(T? 内容, string? 错误, long 状态 = 0) where T : class
{
    /// <summary>拒绝时说的，没有拒绝就空着。</summary>
    public byte[] 拒绝的话 { get; init; } = [];

    /// <summary>拒绝的话里也写着事情：读不懂为空。</summary>
    public R? 读拒绝<R>() where R : class => 服务器请求.读懂<R>(拒绝的话, out _);
}
