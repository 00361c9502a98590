namespace 青砚山;

/// <summary>商店的激励视频。</summary>
public interface I广告服务
{
    /// <summary>放一段。放完、中途关掉或放不出来，都回答一次：是不是从头看到了尾。</summary>
    void 请求广告(Action<bool> 放完);

    /// <summary>玩家撤回了隐私同意：正在放的作罢，这次运行不再放。</summary>
    void 停止服务() { }
}
