/*
 * Holds a fighter's base attributes as settable values, flat amounts as long and ratios as float.
 * Nothing is combined or limited here; the readers do that. 当前减伤 adds buffs and caps the sum,
 * healing, lifesteal and shields multiply by 1 plus their strength, and 反击 turns 受伤灼烧 and 受伤中毒
 * into layers.
 */
namespace 青砚山;

/// <summary>基础属性。比率都写成小数：0.25 就是 25%。</summary>
public sealed partial class 战斗角色
{
    /// <summary>
    /// Base value only; healing and 生命比例 measure against 返回当前核心属性(属性.最大生命值) instead.
    /// </summary>
    public long 最大生命 { get; set; }
    public float 生命百分比 { get; set; }
    public float 魔化生命百分比 { get; set; }

    public long 物理攻击 { get; set; }
    public float 物理攻击百分比 { get; set; }
    public float 魔化物理攻击百分比 { get; set; }
    /// <summary>乘完各种加成之后才加上。</summary>
    public long 不受加成的物理攻击 { get; set; }
    public long 法术攻击 { get; set; }
    public float 法术攻击百分比 { get; set; }
    public float 魔化法术攻击百分比 { get; set; }
    public long 不受加成的法术攻击 { get; set; }

    public float 增伤 { get; set; }
    public float 魔化增伤 { get; set; }
    public float 物理伤害加成百分比 { get; set; }
    public float 法术伤害加成百分比 { get; set; }
    public float 普通攻击增伤 { get; set; }
    /// <summary>灵兽技能按失去的生命写进来。</summary>
    public float 按损失生命百分比物理增伤 { get; set; }
    /// <summary>主角脚下那一格的加成。</summary>
    public float 当前格子伤害加成百分比 { get; set; }

    /// <summary>暴击伤害是高出一倍的部分：0.5 就是打出一倍半。</summary>
    public float 物理暴击 { get; set; }
    public float 物理暴击伤害 { get; set; } = 0.5f;
    public float 魔化物理暴击伤害 { get; set; }
    public float 法术暴击 { get; set; }
    public float 法术暴击伤害 { get; set; } = 0.5f;
    public float 魔化法术暴击伤害 { get; set; }
    public float 抗物理暴击伤害 { get; set; }
    public float 抗法术暴击伤害 { get; set; }

    public long 物理穿透 { get; set; }
    public float 物理穿透百分比 { get; set; }
    public float 魔化物理穿透百分比 { get; set; }
    public long 法术穿透 { get; set; }
    public float 法术穿透百分比 { get; set; }
    public float 魔化法术穿透百分比 { get; set; }
    public float 忽视怪物物理防御百分比 { get; set; }
    public float 忽视怪物法术防御百分比 { get; set; }

    public long 物理防御 { get; set; }
    public float 物理防御百分比 { get; set; }
    public float 魔化物理防御百分比 { get; set; }
    public long 法术防御 { get; set; }
    public float 法术防御百分比 { get; set; }
    public float 魔化法术防御百分比 { get; set; }
    /// <summary>
    /// May exceed the cap here: 0.7 with a 0.3 buff still reduces a hit by only 0.8.
    /// </summary>
    public float 减伤 { get; set; }

    /// <summary>
    /// Scales a shield when it is gained: 0.5 turns 200 into 300, and later changes leave the
    /// shield already held as it is.
    /// </summary>
    public float 护盾强度 { get; set; }
    public float 治疗强度 { get; set; }
    /// <summary>
    /// Applied inside 吸血, so callers pass the amount without this bonus.
    /// </summary>
    public float 吸血强度 { get; set; }
    /// <summary>
    /// 最低速度 is only the starting value; the setter does not enforce it.
    /// </summary>
    public float 速度 { get; set; } = 最低速度;

    public float 灼烧加成 { get; set; }
    public float 中毒加成 { get; set; }
    /// <summary>套装触发灼烧或中毒时多加的层数。</summary>
    public float 触发灼烧 { get; set; }
    public float 触发中毒 { get; set; }
    /// <summary>每受击四次还给对手的层数。</summary>
    public float 受伤灼烧 { get; set; }
    /// <summary>
    /// Goes through 取层数, and a result below 1 adds no poison.
    /// </summary>
    public float 受伤中毒 { get; set; }

    public float 套装造成伤害触发冻结概率 { get; set; }
    public float 套装造成伤害触发中毒概率 { get; set; }
    public float 套装造成伤害触发灼烧概率 { get; set; }
    public float 套装普攻额外攻击概率 { get; set; }
}
