namespace 青砚山;

/// <summary>商店的激励视频。</summary>
public interface 激励视频服务
{
    /// <summary>放一段；从头看到尾才算看完。</summary>
    void 播放(Action 看完);
}
