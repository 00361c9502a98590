namespace 青砚山;

/// <summary>异宝的数值用在哪里。</summary>
public enum 异宝效果类型
{
    /// <summary>加目标属性</summary>
    直接属性 = 0,
    /// <summary>加目标格子的伤害</summary>
    格子伤害加成 = 1,
    /// <summary>加异宝碎片收益</summary>
    异宝碎片收益百分比 = 2,
    /// <summary>妖族圣地多换几次牌</summary>
    妖族圣地刷新次数 = 3,
    /// <summary>妖族圣地的储物袋多几格</summary>
    妖族圣地背包格子 = 4,
    /// <summary>主线每关少几只小怪</summary>
    小怪数量减少 = 5,
    /// <summary>妖市多几格</summary>
    妖市格子增加 = 6,
    /// <summary>上阵灵兽每个技能加铜币收益</summary>
    按上阵灵兽技能数铜币收益 = 7,
    /// <summary>每门已有武学加目标属性</summary>
    按已解锁技能数加属性 = 8,
    /// <summary>武学每升十级加目标属性</summary>
    按技能十级数加属性 = 9,
    /// <summary>每件异宝加目标属性</summary>
    按拥有异宝数加属性 = 10,
    /// <summary>每通一关加目标属性</summary>
    按突破关卡数加属性 = 11,
    /// <summary>条件满足时加铜币收益</summary>
    条件满足铜币收益 = 12,
    /// <summary>条件满足时加异宝碎片收益</summary>
    条件满足异宝碎片收益 = 13,
    /// <summary>条件满足时加目标属性</summary>
    条件满足加属性 = 14,
    /// <summary>主线小怪少一截生命</summary>
    主线小怪生命降低 = 15,
    /// <summary>主线首领少一截生命</summary>
    主线首领生命降低 = 16,
}
