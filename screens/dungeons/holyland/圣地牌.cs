/*
 * Flips one card from back to face after a delay and lets it take input once it is fully turned.
 * 翻开 sets the content and starting progress, OnUpdate advances 翻到 to 1, and 转 turns that progress
 * into the picture.
 */
using Ink;

namespace 青砚山;

/// <summary>灯下的一张牌：先是牌背，再翻过来；翻好了才能选。</summary>
public sealed class 圣地牌 : Behaviour
{
    const double 翻牌秒数 = 0.45;

    double 翻到 = 1;

    public Text 事件名称文本 { get; set; } = null!;
    public Text 卡牌效果文本 { get; set; } = null!;
    public Image 事件图片 { get; set; } = null!;
    public Node 牌背 { get; set; } = null!;

    public void 翻开(牌面 牌, double 等几秒)
    {
        (事件名称文本.Value, 卡牌效果文本.Value, 事件图片.Sprite) = (牌.标题, 牌.说明, Resources.Sprite(牌.图));
        Node.Get<Button>()!.Clicked = 牌.选它;
        // Negative progress acts as the delay: waiting 0.12 s starts near -0.27 and reaches 0
        // after 0.12 s.
        翻到 = -等几秒 / 翻牌秒数;
        转();
    }

    protected override void OnUpdate()
    {
        if (翻到 >= 1) return;
        // Noted before the step, so the sound plays once, on the frame that crosses zero.
        bool 还没动 = 翻到 <= 0;
        翻到 = Math.Min(1, 翻到 + (Clock.Delta / 翻牌秒数));
        if (还没动 && 翻到 > 0) 按钮音效服务.播放翻牌音效();
        转();
    }

    void 转()
    {
        牌背.Active = 翻到 < 0.5;
        Node.GetOrAdd<CanvasGroup>().TakesInput = 翻到 >= 1;
        // The width follows |cos|: full at 0, narrowest at 0.5 where the back is hidden, full
        // again at 1. The 0.02 floor keeps it from reaching zero.
        Node.Scale = new(Math.Max(0.02f, (float)Math.Abs(Math.Cos(Math.Max(0, 翻到) * Math.PI))), 1);
    }
}
