/*
 * Gives each concrete skill its catalogue data, its step count and its text, while the subclass
 * supplies the basic description and the effect. 战斗技能实例 asks for the step count and calls 释放技能;
 * saved skills ask for the full description. 新Buff puts the value in the integer or the float
 * field according to the effect type, and cuts the use count to a whole number. Unlock levels must
 * differ within a skill, since they become dictionary keys.
 */
using System.Text;
using Ink;

namespace 青砚山;

/// <summary>
/// 一门技能：说明文字和释放的效果。名称、品质和门类在技能名录里；不记战斗中的状态，一个实例供所有战斗和面板用。
/// 文字和效果的数值要出自同一处计算。
/// </summary>
public abstract class 技能基类(int 技能ID, params (int 等级, string 效果)[] 解锁)
{
    /// <summary>
    /// An ID missing from the catalogue throws here; 技能表 catches that while loading, logs it and
    /// leaves the skill out.
    /// </summary>
    readonly 技能条目 条目 = 技能名录.查找(技能ID) ?? throw new ArgumentException($"技能名录里没有 {技能ID}");

    public int 技能ID => 条目.技能ID;
    public string 技能名称 => 条目.技能名称;
    public 品质 技能品质 => 条目.技能品质;
    public 技能类型 类型 => 条目.类型;

    /// <summary>放在第一和第六格的技能。</summary>
    public virtual bool 是否是特殊技能 => false;

    /// <summary>第一次能放时只作准备，再踩一次才释放。</summary>
    public virtual bool 是否二次触发生效 => false;

    /// <summary>到了哪一级多出什么。</summary>
    public IReadOnlyDictionary<int, string> 额外效果描述 { get; } = 解锁.ToDictionary(项 => 项.等级, 项 => 项.效果);

    public abstract string 获取基础描述(int 等级);

    public abstract void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级);

    /// <summary>以这门技能为名的 Buff，再次释放时覆盖；要别的叠加方式，用 with 改。</summary>
    protected 战斗Buff实例 新Buff(string BuffID, Buff效果类型 效果类型, float 数值, float 次数, Buff消耗方式 消耗方式) => new()
    {
        BuffID = BuffID,
        Buff名称 = 技能名称,
        效果类型 = 效果类型,
        浮点数值 = 效果类型.是整数效果 ? 0 : 数值,
        整数数值 = 效果类型.是整数效果 ? (long)数值 : 0,
        剩余触发次数 = (int)次数,
        消耗方式 = 消耗方式,
    };

    protected void 记录触发(int 技能等级, string 效果) => Log.Info("技能[{0}] Lv.{1} 触发，{2}", 技能名称, 技能等级, 效果);

    /// <summary>踩几次释放一次。</summary>
    public int 获取当前所需触发次数(int 技能等级) => Math.Max(1, 基础触发次数 - 等级减免次数(技能等级));

    /// <summary>
    /// Built on the numeric value of 品质, so renumbering that enum changes how often skills fire.
    /// Never more than 4.
    /// </summary>
    public int 基础触发次数 => Math.Min((int)技能品质 + 1, 4);

    /// <summary>
    /// 天品 at level 17 has passed one threshold and saves 1 step; at level 20 it saves 2.
    /// </summary>
    int 等级减免次数(int 技能等级) => 获取减免变化等级列表().Count(等级 => 技能等级 >= 等级);

    /// <summary>到这几级，各少踩一次。</summary>
    IReadOnlyList<int> 获取减免变化等级列表() => 技能品质 switch
    {
        品质.玄品 => [20],
        品质.天品 => [15, 20],
        品质.仙品 => [10, 15, 20],
        _ => [],
    };

    /// <summary>一到五写成汉字，别的照写。</summary>
    public static string 获取中文数字(int 数字) => 数字 is >= 1 and <= 5 ? $"{"一二三四五"[数字 - 1]}" : $"{数字}";

    /// <summary>到这一级多出的效果，一行一样；没有就是空的。</summary>
    public string 获取解锁效果(int 变化等级)
    {
        // A level without an unlock leaves 效果 null, and OfType then drops it together with an
        // absent interval line.
        额外效果描述.TryGetValue(变化等级, out string? 效果);
        string? 间隔 = 获取减免变化等级列表().Contains(变化等级) ? "技能间隔-1" : null;
        return string.Join('\n', new[] { 效果, 间隔 }.OfType<string>());
    }

    /// <summary>基础描述，再加每个有变化的等级一段，各段空一行。</summary>
    public string 获取完整技能描述(int 等级)
    {
        StringBuilder 文 = new StringBuilder(获取基础描述(等级)).Append('\n');
        // Union keeps a level once: 玄品九 unlocks at 5, 10 and 20, and its interval also changes at
        // 20, so that section holds both lines. At level 10 the first two read as unlocked.
        foreach (int 变化等级 in 额外效果描述.Keys.Union(获取减免变化等级列表()).Order())
            文.Append($"\n【{(变化等级 > 等级 ? $"{变化等级}级解锁" : "已解锁")}】\n{获取解锁效果(变化等级)}\n");
        return 文.ToString();
    }
}
