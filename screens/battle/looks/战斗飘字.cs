/*
 * Shows floating numbers by two routes that meet in 飘. Damage goes there directly, and quick
 * repeats of the same style on the same node are merged into one number. Healing and shield
 * changes first gather in 攒着说, which passes on a net sum once enough time and enough change have
 * built up. Each route has its own dictionary, keyed by node and kind.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>伤害、治疗、护盾的数字，从人身上飘起来。</summary>
public sealed class 战斗飘字 : Behaviour
{
    const float 暴击放大 = 1.25f, 小字 = 0.72f, 合并秒数 = 0.3f;

    static readonly SKColorF
        物理色 = new(1, 0.2f, 0.15f), 法术色 = new(0.35f, 0.85f, 1), 暴击色 = new(1, 0.82f, 0.08f),
        治疗色 = new(0.45f, 1, 0.5f), 护盾色 = new(0.72f, 0.9f, 1),
        墨边 = new(0.05f, 0.08f, 0.09f), 月白边 = new(1, 0.96f, 0.87f);

    // 一阵急打：同样的数字并到刚冒头的那个里，越滚越大；一样的数字一秒里至多冒出三四个
    readonly Dictionary<(Node, string, SKColorF), (FloatingNumber 数字, long 总数, double 时刻)> 最近 = [];

    /// <summary>
    /// Holds the net change not yet shown and the time of the last showing, for each node and
    /// label.
    /// </summary>
    readonly Dictionary<(Node, string), (long 数量, double 说过)> 还没说的 = [];

    /// <summary>藏着的样子，每个数字照它抄一份。</summary>
    public Node 样子 { get; set; } = null!;

    /// <summary>主角身上的数字小一些，不抢敌人的。</summary>
    public void 伤害(Node 谁, 战斗伤害反馈信息 反馈, bool 小 = false)
    {
        (string 字, SKColorF 色) = 反馈.来源 switch
        {
            战斗伤害反馈来源.灼烧 => ("灼", new SKColorF(1, 0.38f, 0.08f)),
            战斗伤害反馈来源.中毒 => ("毒", new SKColorF(0.62f, 1, 0.12f)),
            战斗伤害反馈来源.冻结 => ("冻", new SKColorF(0.25f, 0.9f, 1)),
            战斗伤害反馈来源.减攻 => ("减攻", new SKColorF(0.85f, 0.55f, 1)),
            _ => ("", 反馈.伤害类型 == 伤害类型.法术伤害 ? 法术色 : 物理色),
        };
        // The two factors multiply: a critical hit on the hero is drawn at 0.72 × 1.25 = 0.9.
        float 放大 = 小 ? 小字 : 1;
        if (反馈.是否暴击) 飘(谁, 反馈.伤害量, "暴" + 字, 暴击色, 放大 * 暴击放大);
        else 飘(谁, 反馈.伤害量, 字 == "" ? "-" : 字, 色, 放大);
    }

    public void 恢复(Node 谁, long 数量, bool 吸血, long 最大生命) => 攒着说(谁, 吸血 ? "吸血:" : "", 数量, 最大生命, 治疗色);

    public void 护盾(Node 谁, long 变化, long 最大生命) => 攒着说(谁, "护盾:", 变化, 最大生命, 护盾色);

    /// <summary>一阵急打里添添减减，合起来一秒至多说一次；还不到生命百分之一的接着攒。现在有多少，血条上一直写着。</summary>
    void 攒着说(Node 谁, string 什么, long 变化, long 最大生命, SKColorF 色)
    {
        (long 攒着, double 说过) = 还没说的.GetValueOrDefault((谁, 什么), (0, double.NegativeInfinity));
        // The lower bound keeps the sum off long.MinValue, for which Math.Abs throws.
        攒着 = Math.Max(-long.MaxValue, 战斗数值.饱和相加(攒着, 变化));
        // The starting time of negative infinity lets a first change pass the one-second test.
        // With 50000 maximum life, the net sum must also reach 500 either way; +600 and -200 make
        // 400 and keep waiting.
        bool 该说 = Clock.Now - 说过 >= 1 && Math.Abs(攒着) >= 最大生命 / 100;
        if (该说) 飘(谁, Math.Abs(攒着), 什么 + (攒着 < 0 ? "-" : "+"), 色, 小字);
        // Once due, the sum restarts at zero, even if 飘 drew nothing because nobody was watching.
        还没说的[(谁, 什么)] = 该说 ? (0, Clock.Now) : (攒着, 说过);
    }

    void 飘(Node 谁, long 数量, string 左字, SKColorF 色, float 放大)
    {
        if (数量 == 0 || !战斗画面.有人看) return;
        var 样式 = (谁, 左字, 色);
        Vector2 起点 = 谁.ToWorld(谁.Corner + (谁.Size * new Vector2(0.5f, 0.62f)));
        // Merging requires the stored number's Since to match the stored time, so a number object
        // started again for something else is not overwritten. The window runs from the first hit
        // and is not extended: 100 at 0 s and 50 at 0.2 s show 150, while 30 at 0.35 s starts a
        // new number.
        if (最近.TryGetValue(样式, out var 前) && 前.数字.Since == 前.时刻 && Clock.Now - 前.时刻 < 合并秒数) 数量 = 战斗数值.饱和相加(前.总数, 数量);
        else 前 = (FloatingNumber.Spawn(样子, Node, 起点, 0), 0, Clock.Now);
        // Stores the full total, not the shortened display value, so later merges add without
        // rounding loss.
        最近[样式] = 前 with { 总数 = 数量 };

        bool 缩写 = 数值显示工具.尝试转换为万单位(数量, out float 显示数值, out string 单位);
        FloatingNumber 数字 = 前.数字;
        (数字.Number, 数字.Left, 数字.Right, 数字.Decimals, 数字.TrimZeros, 数字.Factor) = (显示数值, 左字, 单位, 缩写 ? 2 : 0, true, 放大);
        // 首领的月亮也是红的
        (数字.Text!.Color, 数字.Text.OutlineColor) = (色, 色 == 物理色 ? 月白边 : 墨边);
    }
}
