namespace 青砚山;

/// <summary>一次伤害让人看到的：多少，什么类型，是否暴击，从哪来。</summary>
public readonly record struct 战斗伤害反馈信息(
    long 伤害量, 伤害类型 伤害类型, 战斗伤害反馈来源 来源, bool 是否暴击 = false, string? 技能名称 = null);
