namespace 青砚山;

/// <summary>一场打完之后怎样。</summary>
public enum 战斗后续行为
{
    /// <summary>人物带着现在的生命、护盾和 Buff 接着打下一个。</summary>
    继续下一战 = 0,
    /// <summary>人物从头开始，满生命，重新计时。</summary>
    重置人物后继续 = 1,
    停止 = 2,
}
