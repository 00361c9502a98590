namespace 青砚山;

/// <summary>下一场打谁。战斗层级定敌人的属性和掉落，至少是一；主线就是当前大关。</summary>
public readonly record struct 战斗流程输入(怪物类型 怪物类型, int 战斗层级);
