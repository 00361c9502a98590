/*
 * Spreads the hero's hits over time, though the rules resolve them all at once. 打中 collects hits,
 * 收招 turns them into timed entries in 待演, and OnUpdate plays the due ones through 演, which places
 * effects, draws the 剑光 and tints the enemy. 收招 claims everything collected so far, so it has to
 * be called right after a skill's hits; OnUpdate claims what is left with no skill.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角的每一招演给人看：名字定五行和来势，打几下就是几下，越重越大，品质在脚下结阵。</summary>
public sealed class 出招 : Behaviour
{
    const double 连击间隔 = 0.07;
    const int 最多几下 = 4, 最多同时 = 3;

    readonly record struct 一下(double 时刻, string 五行, string 来势, int 号);

    // 规则一口气算完，看的人要一下一下地看
    readonly List<战斗伤害反馈信息> 这一招打中的 = [];
    readonly Queue<一下> 待演 = [];

    // 打得再快，敌人身上也只有最近几下
    readonly Queue<Node> 场上 = [];

    float 平常;
    double 结阵时刻;

    public 战斗管理器 战场 { get; set; } = null!;
    public 剑光 剑光 { get; set; } = null!;

    /// <summary>在敌人身后：阵再大也不挡着他。</summary>
    public Node 地上 { get; set; } = null!;

    敌人 敌人 => 战场.敌人脚本;

    public void 打中(战斗伤害反馈信息 反馈) => 这一招打中的.Add(反馈);

    /// <summary>到这时为止打中的，都是这一招打的。</summary>
    public void 收招(技能基类? 技能)
    {
        if (技能 != null) 结阵(技能.技能品质, 在敌人脚下: 这一招打中的.Count > 0);
        // Four hits start at 0, 0.07, 0.14 and 0.21 seconds; further ones are not shown, though
        // their damage has been dealt.
        for (int i = 0; i < Math.Min(这一招打中的.Count, 最多几下); i++)
        {
            战斗伤害反馈信息 下 = 这一招打中的[i];
            string 名称 = 技能?.技能名称 ?? 下.技能名称 ?? "";
            待演.Enqueue(new(Clock.Now + (i * 连击间隔), 望文.看五行(名称, 下.伤害类型), 望文.看来势(名称, 下.伤害类型), 分量(下.伤害量)));
        }
        这一招打中的.Clear();
    }

    /// <summary>和这一阵平常的一下比：重四倍大一号，轻四倍小一号，从负一到二。</summary>
    int 分量(long 伤害)
    {
        float 重 = MathF.Log(Math.Max(1, 伤害), 4), 高出 = 平常 == 0 ? 0 : 重 - 平常;
        // Moves the running average a tenth of the way to this hit. With 平常 at 3, a hit of 1024
        // weighs 5, returns 2 and leaves 平常 at 3.2. The first hit sets the average and returns 0.
        平常 = 重 - (0.9f * 高出);
        return (int)Math.Clamp(MathF.Round(高出), -1, 2);
    }

    protected override void OnUpdate()
    {
        // 连斩不踩格子；别的没有名字的伤害不是主角出的手
        这一招打中的.RemoveAll(static 下 => 下.来源 == 战斗伤害反馈来源.直接);
        收招(null);
        while (待演.TryPeek(out 一下 下) && 下.时刻 <= Clock.Now) 演(待演.Dequeue());
    }

    void 演(一下 下)
    {
        Vector2 手 = 战场.角色脚本.手, 身 = 敌人.Node.Size;
        Vector2 处 = 敌人.Node.ToWorld(new(身.X * Dice.Looks.Float(-0.14f, 0.14f), 身.Y * Dice.Looks.Float(0.3f, 0.5f)));
        if (特效.放("来势/" + 下.来势, Node, 处) is not { } 落 || 特效.放("五行/" + 下.五行, Node, 处) is not { } 行) return;
        场上.Enqueue(行);
        // Only the element effects are counted here; the oldest goes when a fourth arrives.
        if (场上.Count > 最多同时) 场上.Dequeue().Destroy();

        SKColorF 光 = 行.Get<特效>()!.光色;
        来势 势 = 落.Get<来势>()!;
        // Sizes run from 0.75 at -1 through 0.9 at 0 to 1.2 at 2.
        float 大小 = 0.9f + (0.15f * 下.号);
        势.染(光);
        剑光.劈(手, 处, 势, 光, 大小);
        落.Rotation = (MathF.Atan2(处.Y - 手.Y, 处.X - 手.X) * 180 / MathF.PI) + Dice.Looks.Float(-30, 30);
        落.Scale = 行.Scale = new(大小);
        敌人.染上(光);
        if (下.号 == 2) 敌人.挨重击();
    }

    /// <summary>凡品没有阵。后一个顶掉前一个；自己没打中谁的，不顶掉它刚带出来的那招。</summary>
    void 结阵(品质 品质, bool 在敌人脚下)
    {
        // An equal time means a formation was laid in this same frame, and a skill that hit nobody
        // leaves that one in place.
        if (品质 == 品质.凡品 || (!在敌人脚下 && 结阵时刻 == Clock.Now)) return;
        结阵时刻 = Clock.Now;
        // Copied first, because destroying nodes changes the list being walked.
        foreach (Node 前 in 地上.Children.ToArray()) 前.Destroy();
        特效.放("结阵/" + 品质, 地上, 在敌人脚下 ? 敌人.Node.WorldPosition : 战场.角色脚本.身形.WorldPosition);
    }
}
