namespace 青砚山;

/// <summary>一场怎样结束，以及双方结束时的样子。</summary>
public readonly record struct 战斗结果(战斗结束类型 结束类型, 战斗角色? 我方, 战斗角色? 敌方);
