namespace 青砚山;

/// <summary>掉落与一键分解时，哪些装备留下。</summary>
public sealed partial class 装备保留设置
{
    /// <summary>这一等阶及以下的分解，0 为不限。</summary>
    public int 分解等阶上限 { get; set; }
    /// <summary>强化次数不超过它的分解，-1 为不限。</summary>
    public int 分解强化次数上限 { get; set; } = -1;
    public int 最低固定词条数量 { get; set; } = 1;
    public List<装备品质> 分解品质 { get; set; } = [];
    public List<装备部位保留词条设置> 部位词条设置 { get; set; } = [];
}
