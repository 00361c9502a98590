/*
 * Shows one message, fades it in and out, and destroys its node when its time is up.
 */
using Ink;

namespace 青砚山;

/// <summary>对玩家说的一句话，一会儿就散。</summary>
public sealed class 文本提示 : Behaviour
{
    /// <summary>来去都快：底下也有字，不能叠着看。</summary>
    const double 停留 = 1.5, 来去 = 0.08;

    /// <summary>长的多留一会儿，来得及读完。</summary>
    const double 一眼读完 = 16, 多一个字 = 0.08;

    double 已过;

    public Text tmp { get; set; } = null!;
    public CanvasGroup 整体 { get; set; } = null!;

    /// <summary>
    /// Up to 16 characters stay 1.5 seconds; 26 stay 1.5 + 10 * 0.08 = 2.3.
    /// </summary>
    double 总长 => 停留 + (Math.Max(0, tmp.Value.Length - 一眼读完) * 多一个字);

    /// <summary>同一句又说一遍，就从头来过，跳一下表示听见了。</summary>
    public void 开始飘字(string 文字内容)
    {
        // Compared before the text is replaced, or it would match each time.
        if (tmp.Value == 文字内容) Node.GetOrAdd<跳动>().跳(0.2f, 1.05f);
        (tmp.Value, 已过) = (文字内容, 0);
        变淡();
    }

    protected override void OnUpdate()
    {
        已过 += Math.Min(Clock.UnscaledDelta, Clock.LongestDelta); // 时间停着也照样散
        if (已过 >= 总长) Node.Destroy();
        else 变淡();
    }

    /// <summary>
    /// The nearer end of the lifetime sets the opacity: 0.04 seconds from either end gives 0.5.
    /// </summary>
    void 变淡() => 整体.Alpha = (float)Math.Clamp(Math.Min(已过, 总长 - 已过) / 来去, 0, 1);
}
