/*
 * Plays a timed banner: 播放 sets the text, tints the edge lights and restarts the clock, then
 * OnUpdate advances it and 渐变 works out each look from the elapsed share. Being called again
 * simply starts the run over.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>大事当头：屏幕四边的光搏动，当中一笔墨，上面写着大字。首领来袭、战败。</summary>
public sealed class 大字横幅 : Behaviour
{
    const float 秒数 = 1.6f;

    /// <summary>屏幕边上和角上的光，往里淡，一处接着一处。</summary>
    static readonly Dictionary<string, Sprite> 光边 = new[] { "左", "右", "上", "下", "左上", "左下", "右上", "右下" }.ToDictionary(static 处 => 处, static 处 => 光影.画("光边", 16, 16, (x, y) =>
        Math.Max(处.Contains('左') ? 15 - x : 处.Contains('右') ? x : 0, 处.Contains('上') ? 15 - y : 处.Contains('下') ? y : 0) / 15));

    List<Image> 各边 = [];
    float 已过;
    int 搏动;

    /// <summary>下面的图以自己那一边取名。</summary>
    public Node 边框 { get; set; } = null!;
    public Node 墨带 { get; set; } = null!;
    public Text 文本 { get; set; } = null!;

    public void 播放(string 文, SKColorF 字色, SKColorF 边色, int 搏动)
    {
        if (!战斗画面.有人看) return;
        (文本.Value, 文本.Color) = (文, 字色);
        // Each image's node name must be a key of 光边, or the lookup throws.
        各边 = 边框.GetAllBelow<Image>();
        foreach (Image 边 in 各边) 边.Sprite = 光边[边.Node.Name].Dyed((SKColor)边色);
        this.搏动 = 搏动;
        (已过, Node.Active) = (0, true);
        // Applies the look for time zero at once, so values from the previous run are not left on
        // the restarted banner.
        渐变();
    }

    public void 收起() => Node.Active = false;

    protected override void OnUpdate()
    {
        // Unscaled time keeps the banner's length independent of game speed.
        已过 += (float)Clock.UnscaledDelta;
        if (已过 >= 秒数 || !战斗画面.有人看) 收起();
        else 渐变();
    }

    void 渐变()
    {
        float 程 = 已过 / 秒数;
        // Negative half-waves are cut to zero, so 搏动 counts half-waves, not flashes: 1 gives one
        // flash, 3 gives two with a dark third between them.
        float 亮 = 0.65f * MathF.Pow(Math.Max(0, MathF.Sin(搏动 * MathF.PI * 程)), 0.55f);
        foreach (Image 边 in 各边) 边.Alpha = 亮;
        // Fades in over the first 8% of the run and out over the last 20%. The scale below starts
        // at 1.9, drops to about 1.007 at 12%, then creeps up to 1.06.
        墨带.Get<CanvasGroup>()!.Alpha = Math.Min(1, 程 / 0.08f) * Math.Min(1, (1 - 程) / 0.2f);
        // 从远处砸到眼前，再慢慢逼近
        墨带.Scale = new Vector2(1 + (0.06f * 程) + (0.9f * MathF.Pow(Math.Max(0, 1 - (程 / 0.12f)), 2)));
    }
}
