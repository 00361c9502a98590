namespace 青砚山;

/// <summary>未读红点与已开放过的功能。</summary>
public sealed class 红点存档数据 : 存档块
{
    public List<红点记录> 未读列表 { get; set; } = [];
    public List<string> 已检测开放功能 { get; set; } = [];
    public bool 功能开放记录已初始化 { get; set; }

    internal override void 开局() => 功能开放记录已初始化 = true;
}
