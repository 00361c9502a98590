using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>大事当头：屏幕四边的光搏动，当中一笔墨，上面写着大字。首领来袭、战败。</summary>
public sealed class 大字横幅 : Behaviour
{
    const float 秒数 = 1.6f;

    /// <summary>屏幕边上的光，往里淡，两头也淡。</summary>
    static readonly Dictionary<string, Sprite> 光边 = new()
    {
        ["左上"] = 竖条(左: true, 上: true),
        ["左下"] = 竖条(左: true, 上: false),
        ["右上"] = 竖条(左: false, 上: true),
        ["右下"] = 竖条(左: false, 上: false),
        ["上"] = 横条(上: true),
        ["下"] = 横条(上: false),
    };

    List<Image> _边 = [];
    float _已过;
    int _搏动;

    /// <summary>下面的图以自己那一边取名。</summary>
    public Node 边框 { get; set; } = null!;
    public Node 墨带 { get; set; } = null!;
    public Text 文本 { get; set; } = null!;

    public void 播放(string 文, SKColorF 字色, SKColorF 边色, int 搏动)
    {
        if (!战斗画面.有人看) return;
        (文本.Value, 文本.Color) = (文, 字色);
        _边 = 边框.GetAllBelow<Image>();
        foreach (Image 边 in _边) (边.Sprite, 边.Color) = (光边[边.Node.Name], 边色);
        _搏动 = 搏动;
        (_已过, Node.Active) = (0, true);
        渐变();
    }

    public void 收起() => Node.Active = false;

    protected override void OnUpdate()
    {
        _已过 += (float)Clock.UnscaledDelta;
        if (_已过 >= 秒数 || !战斗画面.有人看) 收起();
        else 渐变();
    }

    void 渐变()
    {
        float 程 = _已过 / 秒数;
        float 亮 = 0.65f * MathF.Pow(Math.Max(0, MathF.Sin(_搏动 * MathF.PI * 程)), 0.55f);
        foreach (Image 边 in _边) 边.Color = 边.Color.WithAlpha(亮);
        墨带.Get<CanvasGroup>()!.Alpha = Math.Min(1, 程 / 0.08f) * Math.Min(1, (1 - 程) / 0.2f);
        // 从远处砸到眼前，再慢慢逼近
        墨带.Scale = new Vector2(1 + (0.06f * 程) + (0.9f * MathF.Pow(Math.Max(0, 1 - (程 / 0.12f)), 2)));
    }

    static Sprite 竖条(bool 左, bool 上) => 光影.画("光边", 16, 64, (x, y) => (左 ? 15 - x : x) / 15 * Math.Min(1, (上 ? 63 - y : y) / 24));
    static Sprite 横条(bool 上) => 光影.画("光边", 64, 16, (x, y) => (上 ? 15 - y : y) / 15 * Math.Min(1, Math.Min(x, 63 - x) / 8));
}
