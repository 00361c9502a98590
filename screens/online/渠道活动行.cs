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
        if (活动 == 新的) return;
        活动 = 新的;
        (名称.Value, 时间.Value) = (活动.name!, 活动.timeText!);
        Node.Get<Button>()!.Clicked = () => 打开(活动.linkUrl!);
        StopRoutines();
        Run(活动图片.加载活动图片(活动.imageUrl!, 图 => 图片.Sprite = 图));
    }

    static void 打开(string 链接)
    {
        if (本机服务器.网页上的礼包(链接) is not { } 礼包) 网址.打开(链接);
        else UI管理器.显示确认弹窗($"{礼包.缘起}\n\n礼包码：{礼包.兑换码}\n\n点「确定」现在就兑换", () =>
            自建CDK客户端.兑换(礼包.兑换码, static (_, 消息) => UI管理器.文本提示(消息)), 标题: 礼包.名称);
    }
}
