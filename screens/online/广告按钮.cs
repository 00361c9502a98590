using Ink;

namespace 青砚山;

/// <summary>点了先问一句，答应了就放一段广告；今天还能看就亮着红点。</summary>
public sealed class 广告按钮 : Behaviour
{
    限速 下次刷新时间 = new(1);

    public 广告位 广告位 { get; set; }

    /// <summary>总在眼前的按钮不用红点催人。</summary>
    public bool 亮红点 { get; set; } = true;

    /// <summary>换着显示：今天还能看，或者已经看过、好处正管用。</summary>
    public Node? 默认图标 { get; set; }
    public Node? 激活图标 { get; set; }

    /// <summary>问一句要不要看。会员多给的那一份在问句里标着红。</summary>
    public static void 问(广告位 位, Action 答应)
    {
        if (UI管理器.显示确认弹窗(广告奖励系统.获取确认文本(位), 答应, 标题: "观看广告") is { 消息文本: { } 消息 }) 消息.Rich = true;
    }

    protected override void OnCreated() => Node.Get<Button>()!.Clicked = 点击;

    protected override void OnUpdate()
    {
        if (!下次刷新时间.放行()) return;
        bool 可看 = 广告奖励系统.是否可观看(广告位);
        if (亮红点) 红点UI工具.显示(Node, 可看, 30);
        if (默认图标 != null) 默认图标.Active = 可看;
        if (激活图标 != null) 激活图标.Active = !可看;
    }

    void 点击()
    {
        if (广告奖励系统.是否可观看(广告位)) 问(广告位, () => 广告服务入口.请求(广告位));
        else UI管理器.文本提示(广告奖励系统.获取不可观看提示(广告位));
    }
}
