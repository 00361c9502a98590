/*
 * Answers the hero's damage, healing and shield changes with floating numbers and glows on 身形; a
 * hit also makes the enemy lunge.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角让人看到的。</summary>
public sealed partial class 角色
{
    public Node 身形 { get; set; } = null!;

    public Vector2 手 => 身形.ToWorld(new(0, 身形.Size.Y * 0.45f));

    /// <summary>身上泛起护盾、生机、增益。</summary>
    public void 得到(string 什么) => 特效.冒出("加身/" + 什么, 身形, 0);

    partial void 显示伤害(战斗伤害反馈信息 反馈)
    {
        if (!战斗画面.有人看) return;
        战场.敌人脚本.扑上去();
        // 伤得越重越红
        float 重 = Math.Min(1, 反馈.伤害量 * 12f / Math.Max(1, 数据.最大生命));
        // A hit of a twelfth of maximum life or more gives the strongest red, 0.75; a tiny one
        // stays near 0.15.
        身形.Get<图像闪光>()!.闪(new SKColorF(1, 0.2f, 0.12f, 0.15f + (0.6f * 重)), 0.2f);
        战场.飘字.伤害(身形, 反馈, 小: true);
    }

    partial void 显示恢复(long 数量, bool 吸血)
    {
        战场.飘字.恢复(身形, 数量, 吸血, 数据.最大生命);
        得到(吸血 ? "吸血" : "治疗");
    }

    partial void 护盾变化处理(long 变化)
    {
        战场.飘字.护盾(身形, 变化, 数据.最大生命);
        if (变化 > 0) 得到("护盾");
    }
}
