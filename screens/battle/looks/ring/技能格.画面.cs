/*
 * Bounces a cell and flashes its icon, the flash lasting 1.6 times the bounce.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

public sealed partial class 技能格
{
    public void 跳动(float 秒数, float 最大缩放, float 亮)
    {
        Node.GetOrAdd<跳动>().跳(秒数, 最大缩放);
        技能图标.Node.GetOrAdd<图像闪光>().闪(new SKColorF(1, 0.95f, 0.8f, 亮), 秒数 * 1.6f);
    }
}
