namespace 青砚山;

/// <summary>一个未读红点；实例ID 为空时指整个功能。</summary>
public sealed class 红点记录
{
    public string? 功能Key { get; set; }
    public string? 实例ID { get; set; }
}
