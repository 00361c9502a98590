/*
 * Joins a fighter's name, its buff system and the callbacks through which others follow the fight.
 * Attributes, health, hits and temporary skill states live on the same object, and buff calls are
 * forwarded to Buff系统, which is their single store.
 */
namespace 青砚山;

/// <summary>一名战斗者：主角，或当前的敌人。没有画面；界面和灵兽技能听它的回调。</summary>
public sealed partial class 战斗角色(string 名称)
{
    public string 名称 { get; set; } = 名称;

    public 战斗Buff系统 Buff系统 { get; } = new();

    /// <summary>主角正在打的这一场；敌人和只用来看属性的角色没有。</summary>
    public 战斗现场? 现场 { get; set; }

    /// <summary>生命降到零时一次。</summary>
    public Action? 死亡回调 { get; set; }
    /// <summary>每次受击，带着实际失去的生命，护盾全挡下时是零。</summary>
    public Action<long>? 受伤回调 { get; set; }
    /// <summary>每次失去生命，带着要飘的字。</summary>
    public Action<战斗伤害反馈信息>? 受伤反馈回调 { get; set; }
    /// <summary>护盾增减了多少。</summary>
    public Action<long>? 护盾变化回调 { get; set; }
    /// <summary>
    /// Like 吸血回调, receives the health actually restored and is not called when nothing was.
    /// </summary>
    public Action<long>? 治疗回调 { get; set; }
    public Action<long>? 吸血回调 { get; set; }
    public Action? 造成伤害前 { get; set; }
    public Action<long>? 造成伤害后 { get; set; }
    /// <summary>
    /// Raised once a hit is accepted but before reduction and shield are worked out, so a handler
    /// can still influence both.
    /// </summary>
    public Action? 受到伤害前 { get; set; }
    /// <summary>
    /// Raised after the death notice and the counterattack, so health may already be 0.
    /// </summary>
    public Action? 受到伤害后 { get; set; }
    public Action? 普通攻击后 { get; set; }

    /// <summary>灵兽技能要减益的对手。</summary>
    public 战斗角色? 当前灵兽技能敌方目标 { get; set; }

    /// <summary>本场已经对这名战斗者生效过的灵兽技能。</summary>
    readonly HashSet<int> 已应用灵兽技能ID = [];

    /// <summary>同一个灵兽技能只应用一次；返回这是不是第一次。</summary>
    public bool 标记灵兽技能已应用(int 技能ID) => 技能ID > 0 && 已应用灵兽技能ID.Add(技能ID);

    public void 添加Buff(战斗Buff实例 新Buff) => Buff系统.添加Buff(新Buff);

    public int 获取Buff层数(Buff效果类型 效果类型) => Buff系统.获取层数(效果类型);

    public float 获取效果总加成(Buff效果类型 效果类型) => Buff系统.获取效果总加成(效果类型);

    public int 消耗Buff层数百分比(Buff效果类型 效果类型, float 百分比, int 最低消耗层数) =>
        Buff系统.消耗指定效果层数百分比(效果类型, 百分比, 最低消耗层数);
}
