/*
 * Publishes the fitted size and the pixel scale that 贴图 draws with. Both are read after base.Fit,
 * which lays out the node.
 */
using System.Numerics;
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>界面宽 1440，高随窗口：从电脑的 2160 到手机的 3120，再整个缩放到窗口里；部件随之按新的像素重画。</summary>
public sealed class UI内容等比适配 : KeepShape
{
    public UI内容等比适配() => Least = 2160;

    /// <summary>界面眼下的宽高。</summary>
    public static Vector2 大小 { get; private set; }

    protected override void Fit()
    {
        base.Fit();
        大小 = Node.Size;
        贴图.像素比 = Node.World.M11;
    }
}
