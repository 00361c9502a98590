namespace 青砚山;

/// <summary>一种灵兽，和它生来就会的技能。名字也是图标的名字。</summary>
public sealed record 灵兽品种(string 名称, string 天生技能名称)
{
    public static IReadOnlyList<灵兽品种> 普通 { get; } =
    [
        new("小白", "高·物攻"),
        new("小绿", "高·法攻"),
        new("小蓝", "高·生命"),
        new("小紫", "高·物穿"),
        new("小黄", "高·法穿"),
        new("小红", "高·物防"),
        new("小橙", "高·法防"),
        new("小黑", "高·肉搏"),
    ];

    /// <summary>生来就会一种超级技能。</summary>
    public static IReadOnlyList<灵兽品种> 稀有 { get; } =
    [
        new("布吉", "超·极限转换"),
        new("米球", "超·殊死一搏"),
        new("泡兜", "超·背水一战"),
        new("震星", "超·绝对零度"),
        new("糯白", "超·涅槃"),
        new("团果", "超·肉搏"),
        new("浮云", "超·愈战愈勇"),
        new("梦幻", "超·神防"),
    ];

    public 灵兽技能基类 天生技能 => 灵兽技能名录.全部.First(技能 => 技能.技能名称 == 天生技能名称);
}
