/*
 * Shows one activity and opens it on click: a web page, or a confirmation to redeem when the link
 * matches a local gift pack.
 */
using Ink;

namespace 青砚山;

public sealed class 渠道活动行 : Behaviour
{
    渠道活动数据? 活动;
    本机礼包? 礼包;

    public Image 图片 { get; set; } = null!;
    public Text 名称 { get; set; } = null!;
    public Text 时间 { get; set; } = null!;
    public Node 箭头 { get; set; } = null!;
    public Node 领过印 { get; set; } = null!;

    public void 显示(渠道活动数据 新的)
    {
        if (活动 == 新的) return;
        活动 = 新的;
        (名称.Value, 时间.Value) = (活动.name!, 活动.timeText!);
        礼包 = 本机服务器.网页上的礼包(活动.linkUrl!);
        Node.Get<Button>()!.Clicked = 打开;
        盖印();
        // Rows can be given another activity, so the earlier picture load is stopped before it can
        // overwrite the new one.
        StopRoutines();
        Run(活动图片.加载活动图片(活动.imageUrl!, 图 => 图片.Sprite = 图));
    }

    /// <summary>
    /// Arrow and stamp are opposites; without a gift pack the arrow shows.
    /// </summary>
    void 盖印() => 箭头.Active = !(领过印.Active = 礼包 is { 领过: true });

    void 打开()
    {
        if (礼包 == null) 网址.打开(活动!.linkUrl);
        else if (礼包.领过) UI管理器.文本提示("您已兑换过该礼包");
        else UI管理器.显示确认弹窗($"{礼包.缘起}\n\n礼包码：{礼包.兑换码}\n\n点「确定」现在就兑换", () =>
            自建CDK客户端.兑换(礼包.兑换码, (_, 消息) =>
            {
                UI管理器.文本提示(消息);
                // The reply may arrive after the row is gone.
                if (Node.IsAlive()) 盖印();
            }), 标题: 礼包.名称);
    }
}
