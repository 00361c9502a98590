using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>主角让人看到的。</summary>
public sealed partial class 角色
{
    public Node 身形 { get; set; } = null!;

    partial void 登场() { }

    partial void 显示伤害(战斗伤害反馈信息 反馈)
    {
        if (!战斗画面.有人看) return;
        战场.敌人.扑上去();
        身形.Get<图像闪光>()!.闪(new SKColorF(1, 0.2f, 0.12f, 0.7f), 0.25f);
        战场.飘字.伤害(身形, 反馈);
    }

    partial void 显示恢复(long 数量, bool 吸血) => 战场.飘字.恢复(身形, 数量, 吸血);
    partial void 显示护盾变化(long 变化) => 战场.飘字.护盾(身形, 变化);
}
