/*
 * Turns combat results into looks: a sword stroke towards the enemy, a flash on the body and
 * floating numbers.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角让人看到的。</summary>
public sealed partial class 角色
{
    public Node 身形 { get; set; } = null!;

    public 剑光 剑光 { get; set; } = null!;

    /// <summary>一道光从身边劈向敌人。</summary>
    public void 挥剑(伤害类型 类型)
    {
        Vector2 手 = 身形.ToWorld(new(0, 身形.Size.Y * 0.45f)), 敌 = 战场.敌人.Node.ToWorld(new(0, 战场.敌人.Node.Size.Y * Dice.Looks.Float(0.3f, 0.6f)));
        // Ends 40% beyond the enemy point, so the stroke cuts through it.
        剑光.劈(手, 敌 + ((敌 - 手) * 0.4f), 类型 == 伤害类型.法术伤害 ? new(0.6f, 0.9f, 1) : new(1, 0.93f, 0.78f));
    }

    partial void 显示伤害(战斗伤害反馈信息 反馈)
    {
        if (!战斗画面.有人看) return;
        战场.敌人.扑上去();
        // 伤得越重越红
        float 重 = Math.Min(1, 反馈.伤害量 * 12f / Math.Max(1, 数据.最大生命));
        // Opacity grows from 0.15 to 0.75, reached when a hit takes a twelfth of 最大生命.
        身形.Get<图像闪光>()!.闪(new SKColorF(1, 0.2f, 0.12f, 0.15f + (0.6f * 重)), 0.2f);
        战场.飘字.伤害(身形, 反馈, 小: true);
    }

    partial void 显示恢复(long 数量, bool 吸血) => 战场.飘字.恢复(身形, 数量, 吸血);
    partial void 显示护盾变化(long 变化) => 战场.飘字.护盾(身形, 变化);
}
