/*
 * Holds a stereo loop that other code mixes mono segments into and scales in place. Length is
 * fixed at construction.
 */
namespace 青砚山.乐师;

/// <summary>左右两路采样，首尾相接：越过结尾的余音落回开头，所以循环处听不出接缝。</summary>
public sealed class 声(double 秒)
{
    public const int 采样率 = 44100;

    public float[] 左 { get; } = new float[(int)(秒 * 采样率)];
    public float[] 右 { get; } = new float[(int)(秒 * 采样率)];
    public int 长 => 左.Length;

    /// <summary>把一段单声道混进来。偏 0 在左，1 在右。</summary>
    public void 混入(float[] 段, double 起, float 力, float 偏 = .5f)
    {
        // The start is in seconds and must not be negative, or the wrapped index would be too.
        int 始 = (int)(起 * 采样率);
        // Equal-power panning: the centre gives each side about .707, so total energy stays the
        // same across positions.
        float 左力 = 力 * MathF.Cos(偏 * MathF.PI / 2), 右力 = 力 * MathF.Sin(偏 * MathF.PI / 2);
        for (int i = 0; i < 段.Length; i++)
        {
            int 处 = (始 + i) % 长;
            左[处] += 段[i] * 左力;
            右[处] += 段[i] * 右力;
        }
    }

    public void 放大(float 倍)
    {
        for (int i = 0; i < 长; i++) (左[i], 右[i]) = (左[i] * 倍, 右[i] * 倍);
    }
}
