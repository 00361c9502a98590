using Ink;

namespace 青砚山;

/// <summary>对玩家说的一句话，一会儿就散。</summary>
public sealed class 文本提示 : Behaviour
{
    const double 停留 = 1.5, 显出来 = 0.1, 散去 = 0.25;

    double 已过;

    public Text tmp { get; set; } = null!;
    public CanvasGroup 整体 { get; set; } = null!;

    /// <summary>同一句又说一遍，就从头来过，跳一下表示听见了。</summary>
    public void 开始飘字(string 文字内容)
    {
        if (tmp.Value == 文字内容) Node.GetOrAdd<跳动>().跳(0.2f, 1.05f);
        (tmp.Value, 已过) = (文字内容, 0);
        变淡();
    }

    protected override void OnUpdate()
    {
        已过 += Clock.Delta;
        if (已过 >= 停留) Node.Destroy();
        else 变淡();
    }

    void 变淡() => 整体.Alpha = (float)Math.Clamp(Math.Min(已过 / 显出来, (停留 - 已过) / 散去), 0, 1);
}
