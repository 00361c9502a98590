/*
 * Keeps a row of labels in step with the hero's active buffs. A watched frame raises 遍数, and 更新
 * makes or refreshes the item for a buff and stamps it; items without the new stamp are then
 * destroyed. Finally labels with equal text are reduced to one visible, and the row is scaled to
 * fit.
 */
using System.Numerics;
using Ink;
using SkiaSharp;
using static 青砚山.Buff效果类型;

namespace 青砚山;

/// <summary>主角血条上面一排增益：两个字的短名，带剩余次数、层数或百分比；变了就跳一下。</summary>
public sealed class 战斗Buff条显示 : Behaviour
{
    const float 留边 = 24, 最宽 = 1400;

    sealed class 状态项(Node 节点)
    {
        public readonly Node 节点 = 节点;
        public readonly Text 文本 = 节点.GetBelow<Text>()!;
        /// <summary>
        /// Null until first filled, which tells a new item from a changed one.
        /// </summary>
        public (int 次数, long 整数, float 浮点)? 现状;
        public int 见于;
    }

    /// <summary>
    /// The key holds the type as well, so one BuffID can have several effects side by side.
    /// </summary>
    readonly Dictionary<(string 编号, Buff效果类型 类型), 状态项> 状态项字典 = [];
    readonly HashSet<string> 写着 = [];
    int 遍数;

    public 角色 主角 { get; set; } = null!;

    /// <summary>藏着的一项，每个增益照它抄一份。</summary>
    public Node 样子 { get; set; } = null!;

    protected override void OnLateUpdate()
    {
        if (!Screen.Watched) return;
        遍数++;
        foreach (战斗Buff实例 增益 in 主角.数据.Buff系统.Buff列表)
            if (增益.是否生效 && !增益.效果类型.是减益效果) 更新(增益);
        foreach (((string, Buff效果类型) 键, 状态项 项) in 状态项字典)
        {
            if (项.见于 == 遍数) continue;
            项.节点.Destroy();
            // Dictionary allows removal during its own foreach in modern .NET; adding here would
            // throw.
            状态项字典.Remove(键);
        }
        // 一门技能同时改了物理和法术，两项写出来一样，摆一项就够
        写着.Clear();
        // Add returns false for a text already seen, so the later twin is hidden, yet kept and
        // updated.
        foreach (状态项 项 in 状态项字典.Values) 项.节点.Active = 写着.Add(项.文本.Value);
        // 太多了就一起缩小，总在一排里
        Node.Scale = new Vector2(Math.Min(1, 最宽 / Math.Max(1, Node.Get<HorizontalGroup>()!.PreferredSize(float.PositiveInfinity).X)));
    }

    void 更新(战斗Buff实例 增益)
    {
        if (!状态项字典.TryGetValue((增益.BuffID, 增益.效果类型), out 状态项? 项))
        {
            项 = 状态项字典[(增益.BuffID, 增益.效果类型)] = new(样子.Copy(Node, 增益.Buff名称));
            项.文本.Color = 获取颜色(增益.效果类型);
        }
        项.见于 = 遍数;
        var 现状 = (增益.剩余触发次数, 增益.整数数值, 增益.浮点数值);
        if (项.现状 == 现状) return;
        // A new item or a rise in one of the three values brings the glow; a count going from 3 to
        // 2 just bounces.
        bool 添了 = 项.现状 is not { } 前 || 现状.剩余触发次数 > 前.次数 || 现状.整数数值 > 前.整数 || 现状.浮点数值 > 前.浮点;
        if (添了) 主角.得到(样貌(增益.效果类型));
        if (项.现状 != null) 项.节点.GetOrAdd<跳动>().跳(0.16f, 1.12f);
        项.现状 = 现状;
        项.文本.Value = 获取显示文本(增益);
        项.节点.Size = new(项.文本.PreferredSize(float.PositiveInfinity).X + 留边, 项.节点.Size.Y);
    }

    /// <summary>
    /// The first match wins: triggers, then layers, then percent, so 0.25 reads 25%. A negative
    /// 浮点数值 alone leaves just the name.
    /// </summary>
    static string 获取显示文本(战斗Buff实例 增益) => 获取短名(增益) + 增益 switch
    {
        { 剩余触发次数: >= 1 } => $"{增益.剩余触发次数}",
        { 整数数值: >= 1 } => 数值显示工具.格式化(增益.整数数值),
        { 浮点数值: > 0 } => $"{MathF.Round(增益.浮点数值 * 100)}%",
        _ => "",
    };

    static string 获取短名(战斗Buff实例 增益) => 增益.效果类型 switch
    {
        物理暴击率加成 => "物暴",
        法术暴击率加成 => "法暴",
        物理暴击伤害加成 => "物爆",
        法术暴击伤害加成 => "法爆",
        增伤加成 => "增伤",
        物理伤害加成百分比 => "物伤",
        法术伤害加成百分比 => "法伤",
        物理防御百分比加成 => "物防",
        法术防御百分比加成 => "法防",
        物理穿透百分比加成 => "物穿",
        法术穿透百分比加成 => "法穿",
        物理攻击百分比加成 => "物攻",
        法术攻击百分比加成 => "法攻",
        速度加成 => "速",
        普攻伤害加成 => "普攻",
        物理伤害后获得护盾比例 => "护盾",
        _ => 增益.Buff名称[..Math.Min(2, 增益.Buff名称.Length)],
    };

    /// <summary>身上泛起哪一种光：跑得快，挨得住，打得重，或者伤了自己的元气。</summary>
    static string 样貌(Buff效果类型 类型) => 类型 switch
    {
        速度加成 => "神速",
        减伤加成 or 护盾存在时减伤加成 or 物理防御百分比加成 or 法术防御百分比加成 => "守势",
        基础物理攻击系数 or 基础法术攻击系数 => "诅咒",
        _ => "增益",
    };

    static SKColorF 获取颜色(Buff效果类型 类型) => 类型 switch
    {
        物理伤害加成百分比 or 物理攻击百分比加成 or 普攻伤害加成 => new(1, 0.66f, 0.42f),
        法术伤害加成百分比 or 法术攻击百分比加成 => new(0.8f, 0.7f, 1),
        速度加成 => new(0.5f, 0.84f, 1),
        _ => new(0.6f, 0.95f, 0.66f),
    };
}
