namespace 青砚山;

/// <summary>加载好的一段，用完放掉。</summary>
public interface 激励视频 : IDisposable
{
    /// <summary>玩家关掉以后回答：广告网络认不认这次奖励。</summary>
    Task<bool> 放映();
}
