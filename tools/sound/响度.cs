/*
 * Measures loudness and scales a sound towards a target. 量 filters copies of both channels, sums
 * their energy in overlapping blocks and averages the blocks that pass a gate; 调到 turns the
 * difference into one gain for both channels.
 */
namespace 青砚山.乐师;

/// <summary>耳朵听到的响度（ITU-R BS.1770 的加权），单位 LUFS。短音取最响的一段。</summary>
public static class 响度
{
    const double 窗 = .4;

    /// <summary>调到指定响度，峰值仍留在 -1 dB 之下。</summary>
    public static void 调到(声 音, double 目标)
    {
        double 差 = 目标 - 量(音);
        // A difference of -6 dB gives a gain of about .5. The peak limit wins when it is smaller,
        // so a spiky sound may end below its target.
        音.放大((float)Math.Min(Math.Pow(10, 差 / 20), .89 / 峰值(音)));
    }

    public static float 峰值(声 音) => Math.Max(音.左.Max(MathF.Abs), 音.右.Max(MathF.Abs));

    public static double 量(声 音)
    {
        double[] 左 = 加权(音.左), 右 = 加权(音.右);
        int 块 = (int)(窗 * 声.采样率);
        var 各块 = new List<double>();
        // Blocks overlap by three quarters. The first always runs, even for a sound shorter than
        // .4 s, and is still divided by the full block length.
        for (int 起 = 0; 起 == 0 || 起 + 块 <= 音.长; 起 += 块 / 4)
        {
            double 能 = 0;
            for (int i = 起; i < Math.Min(起 + 块, 音.长); i++) 能 += 左[i] * 左[i] + 右[i] * 右[i];
            各块.Add(能 / 块);
        }
        // 比平均低 10 dB 的静默不算
        double 门 = 各块.Average() / 10;
        return -.691 + 10 * Math.Log10(各块.Where(能 => 能 >= 门).Average());
    }

    static double[] 加权(float[] 路)
    {
        var 果 = Array.ConvertAll(路, v => (double)v);
        // Two second-order stages run in place, one after the other. Their coefficients suit one
        // sample rate only, so a change to 声.采样率 needs new ones.
        滤(果, 1.5308412300503478, -2.6509799951547297, 1.169079079921587, -1.6636551132560204, .7125954280732254);
        滤(果, 1, -2, 1, -1.9891696736297957, .9891990357870394);
        return 果;
    }

    static void 滤(double[] 路, double b0, double b1, double b2, double a1, double a2)
    {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (int i = 0; i < 路.Length; i++)
        {
            double x = 路[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            路[i] = y;
        }
    }
}
