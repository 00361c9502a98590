/*
 * Puts an advert behind a button. OnUpdate redraws its grey state, dot and icons at a limited
 * rate, while a click checks availability afresh, then confirms and requests the advert.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>点了先问一句，答应了就放一段广告；今天还能看就亮着一个小金点：白领的才是红的。</summary>
public sealed class 广告按钮 : Behaviour
{
    限速 下次刷新时间 = new(1);

    public 广告位 广告位 { get; set; }

    /// <summary>看来的东西已经没有用处，就不用红点催人。</summary>
    public bool 亮红点 { get; set; } = true;

    /// <summary>看得见的比按得到的小时，红点挂在看得见的上面。</summary>
    public Node? 红点处 { get; set; }

    /// <summary>换着显示：平常的样子，和收益正翻着倍的样子。</summary>
    public Node? 默认图标 { get; set; }
    public Node? 激活图标 { get; set; }

    /// <summary>
    /// Only the two doubling slots can be active; other slots report false.
    /// </summary>
    bool 正翻倍 => 广告位 switch
    {
        广告位.铜币收益双倍 => 广告奖励系统.铜币收益独立倍率 > 1,
        广告位.异宝碎片收益双倍 => 广告奖励系统.异宝碎片收益独立倍率 > 1,
        _ => false,
    };

    public static void 问(广告位 位, Action 答应) => 问(广告奖励系统.获取确认文本(位), 答应);

    /// <summary>问一句要不要看。会员多给的那一份在问句里标着红。</summary>
    public static void 问(string 问句, Action 答应, string 标题 = "观看广告")
    {
        // Stops here if no dialog, or one lacking either text, comes back.
        if (UI管理器.显示确认弹窗(问句, 答应, 标题: 标题, 附言: 广告奖励系统.附言) is not { 消息文本: { } 消息, 附言文本: { } 附言 }) return;
        // Lets the colour tags in the question take effect.
        消息.Rich = true;
        附言.Color = 色板.淡墨;
    }

    protected override void OnCreated() => Node.Get<Button>()!.Clicked = 点击;

    protected override void OnUpdate()
    {
        if (!下次刷新时间.放行()) return;
        bool 可观看 = 广告奖励系统.是否可观看(广告位);
        // Stays coloured while a doubling runs, even when no further advert can be watched.
        Node.Get<Button>()!.Grey = !可观看 && !正翻倍;
        红点UI工具.显示(红点处 ?? Node, 亮红点 && 可观看, 26, new(13, 9), 轻: true);
        默认图标?.Active = !正翻倍;
        激活图标?.Active = 正翻倍;
    }

    void 点击()
    {
        if (广告奖励系统.是否可观看(广告位)) 问(广告位, () => 广告服务入口.请求(广告位));
        else UI管理器.文本提示(广告奖励系统.获取不可观看提示(广告位));
    }
}
