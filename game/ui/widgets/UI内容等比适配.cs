/*
 * Passes the new scale to 贴图 after each fit; the base call comes first because it sets the scale
 * being read.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>界面按 1440 × 3120 排版，整个缩放到窗口里；部件随之按新的像素重画。</summary>
public sealed class UI内容等比适配 : KeepShape
{
    protected override void Fit()
    {
        base.Fit();
        贴图.设像素比(Node.World.M11);
    }
}
