/*
 * Holds the two breed tables for hatching: 孵一只 picks a table by chance and then a row by index,
 * and the row supplies both the hatchling's name and its first skill.
 */
namespace 青砚山;

/// <summary>孵得出哪些灵兽。</summary>
public sealed partial class 灵兽基类
{
    public static IReadOnlyList<灵兽品种> 普通灵兽品种 { get; } =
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
    public static IReadOnlyList<灵兽品种> 稀有灵兽品种 { get; } =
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
}
