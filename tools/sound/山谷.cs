/*
 * Adds reverberation to a looped sound in place. 回响 first diffuses each channel through 散开, then
 * feeds both into eight delay lines that feed back into one another. 散开 returns new arrays, so the
 * wet signal written into 干 never re-enters the lines.
 */
namespace 青砚山.乐师;

/// <summary>山谷的回响：八条互相交织的延迟。从结尾前几秒就开始听，余音便也首尾相接。</summary>
public static class 山谷
{
    static readonly int[] 各长 = [1557, 1871, 2203, 2633, 3067, 3539, 4127, 4801];

    public static void 回响(声 干, float 湿, float 秒)
    {
        const int 路 = 8;
        var 线 = Array.ConvertAll(各长, 长 => new float[长]);
        // Each line's gain reaches .001, or -60 dB, after 秒 seconds, whatever its length: 1557
        // samples at .9 s give about .76 per pass.
        var 衰 = Array.ConvertAll(各长, 长 => MathF.Pow(.001f, 长 / (秒 * 声.采样率)));
        Span<float> 暗 = stackalloc float[路], 出 = stackalloc float[路];
        float[] 左 = 散开(干.左, 113, 337, 571, 907), 右 = 散开(干.右, 127, 311, 601, 877);
        // The run up to 干.长 only fills the lines with the ending's echo; the full pass after it
        // writes each sample once. A sound shorter than twice 秒 starts from 0.
        for (int 步 = Math.Max(0, 干.长 - (int)(2 * 秒 * 声.采样率)); 步 < 2 * 干.长; 步++)
        {
            int i = 步 % 干.长;
            float 和 = 0;
            for (int k = 0; k < 路; k++)
            {
                // 石壁吃掉高音
                暗[k] += .34f * (线[k][步 % 各长[k]] - 暗[k]);
                和 += 出[k] = 暗[k] * 衰[k];
            }
            // Taking a quarter of the sum from every line mixes them without adding energy, so
            // only 衰 and the damping make the tail die.
            for (int k = 0; k < 路; k++) 线[k][步 % 各长[k]] = 出[k] - 和 * 2 / 路 + (k % 2 == 0 ? 左[i] : 右[i]) * .5f;
            if (步 < 干.长) continue;
            干.左[i] += 湿 * (出[0] + 出[2] - 出[4] + 出[6]);
            干.右[i] += 湿 * (出[1] + 出[3] - 出[5] + 出[7]);
        }
    }

    /// <summary>先碰上近处的树石：一声散成许多细碎的声音，拨弦的回响才不颗粒分明。</summary>
    static float[] 散开(float[] 干, params ReadOnlySpan<int> 各距)
    {
        const float 回 = .65f;
        var 果 = 干.ToArray();
        foreach (int 距 in 各距)
        {
            var 线 = new float[距];
            for (int i = 0; i < 果.Length; i++)
            {
                // An all-pass step: it spreads a click over time yet leaves the balance of
                // frequencies alone.
                float 旧 = 线[i % 距], 新 = 果[i] + 回 * 旧;
                (线[i % 距], 果[i]) = (新, 旧 - 回 * 新);
            }
        }
        return 果;
    }
}
