namespace 青砚山;

/// <summary>一键升级打算怎样升。</summary>
public sealed record 经脉组自动升级结果(int 升级次数, Dictionary<int, int> 最终等级, Dictionary<经脉颜色, int> 经脉消耗);
