/*
 * Shows one channel activity and opens its link when tapped.
 */
using Ink;

namespace 青砚山;

public sealed class 渠道活动行 : Behaviour
{
    渠道活动数据? 活动;

    public Image 图片 { get; set; } = null!;
    public Text 名称 { get; set; } = null!;
    public Text 时间 { get; set; } = null!;

    public void 显示(渠道活动数据 新的)
    {
        // Showing the same activity again does not reload its picture.
        if (活动 == 新的) return;
        活动 = 新的;
        (名称.Value, 时间.Value) = (活动.name!, 活动.timeText!);
        Node.Get<Button>()!.Clicked = () => 网址.打开(活动.linkUrl);
        // Stops an earlier load, whose picture could otherwise arrive late.
        StopRoutines();
        Run(活动图片.取得(活动.imageUrl!, 图 => 图片.Sprite = 图));
    }
}
