namespace 青砚山;

/// <summary>商店的激励视频。</summary>
public interface 激励视频服务
{
    /// <summary>放一段。放完、中途关掉或放不出来，都回答一次：是不是从头看到了尾。</summary>
    void 播放(Action<bool> 放完);
}
