namespace 青砚山;

/// <summary>名录里的一门技能。</summary>
public sealed record 技能条目(int 技能ID, string 技能名称, 品质 技能品质, 技能类型 类型);
