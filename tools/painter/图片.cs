using SkiaSharp;

namespace 青砚山.画师;

/// <summary>游戏按路径要的一张图。</summary>
/// <param name="路径">resources 之下的路径，不带后缀，如 "图标/货币/铜币"。</param>
/// <param name="画">在透明的画布上落笔，画布宽高即此图的像素。</param>
public sealed record 图片(string 路径, int 宽, int 高, Action<SKCanvas> 画)
{
    public 图片(string 路径, int 边长, Action<SKCanvas> 画) : this(路径, 边长, 边长, 画) { }

    /// <summary>暗处渐变多的大图，有损会起色块。</summary>
    public bool 必须无损 { get; init; }

    public string 文件夹 => 路径[..路径.LastIndexOf('/')];
    public string 名称 => 路径[(路径.LastIndexOf('/') + 1)..];

    public SKImage 出图()
    {
        using var 面 = SKSurface.Create(new SKImageInfo(宽, 高));
        画(面.Canvas);
        return 面.Snapshot();
    }
}
