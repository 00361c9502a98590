/*
 * Builds the short effects from two kinds of layer: 共振 sums decaying sine modes and 噪 shapes
 * filtered noise. 合 mixes the layers, centred, into a new 声. Layers are made with the same length
 * as the result, because 混入 would wrap anything longer back onto the start.
 */
namespace 青砚山.乐师;

/// <summary>几声短响，都由敲击的共振与一阵噪声合成。都不尖：一天要听上几千遍。</summary>
public static class 音效
{
    /// <summary>按钮：指节轻叩木案。</summary>
    public static 声 按钮() => 合(.16, 共振(.16, (523, 44, 1), (1090, 75, .4f), (2210, 150, .1f)), 噪(.16, 400, 1800, .12f));

    /// <summary>掉落：玉佩落在石上，一沉一亮，在谷里留一点回声。</summary>
    public static 声 掉落()
    {
        var 果 = 合(1.3, 共振(1.3, (587.3, 6, .8f), (1178, 11, .35f), (1620, 20, .2f), (3170, 36, .06f), (176, 34, .7f)), 噪(1.3, 200, 2000, .08f));
        // Twice .9 s is longer than the 1.3 s sound, so the reverb warms up over all of it, and
        // its tail also wraps to the start.
        山谷.回响(果, .25f, .9f);
        return 果;
    }

    /// <summary>受击：衣袂一振，闷闷一声鼓。鼓皮的几个音互不成调，才不会跟曲子打架。</summary>
    public static 声 受击() => 合(.26, 共振(.26, (165, 22, .6f), (262, 28, -.6f), (353, 36, .45f), (437, 46, -.3f), (640, 64, .2f)), 噪(.26, 36, 1100, .6f));

    /// <summary>翻牌：指尖挑起一张硬纸，啪地落在桌上。</summary>
    public static 声 翻牌() => 合(.22, 噪(.22, 34, 2400, .45f), 迟(.055, 共振(.22, (410, 60, .7f), (960, 90, .3f))));

    /// <summary>
    /// Adds silence in front and cuts as much from the end, so the length stays the same; the
    /// segment must be at least as long as the delay.
    /// </summary>
    static float[] 迟(double 秒, float[] 段) => [.. new float[(int)(秒 * 声.采样率)], .. 段[..^(int)(秒 * 声.采样率)]];

    static 声 合(double 秒, params ReadOnlySpan<float[]> 各层)
    {
        var 果 = new 声(秒);
        foreach (var 层 in 各层) 果.混入(层, 0, .5f);
        return 果;
    }

    /// <param name="各模">频率、每秒衰减、响度；负的先往里走，几个模便不会挤在同一个峰上。</param>
    static float[] 共振(double 秒, params (double 频, double 衰, float 响)[] 各模)
    {
        var 段 = new float[(int)(秒 * 声.采样率)];
        for (int i = 0; i < 段.Length; i++)
        {
            // The time offset used below makes pitch start about 9.6% high, since .0016 * 60 =
            // .096, and settle within some tens of milliseconds: 523 Hz begins near 573.
            double t = i / (double)声.采样率;
            // 皮与木受击的一瞬绷紧，音略高
            foreach (var (频, 衰, 响) in 各模) 段[i] += 响 * (float)(Math.Sin(频 * Math.Tau * (t + .0016 * (1 - Math.Exp(-t * 60)))) * Math.Exp(-t * 衰));
            段[i] *= 边(i, 段.Length);
        }
        return 段;
    }

    /// <summary>中心以上很快暗下去，听着是布与纸，不是沙。</summary>
    static float[] 噪(double 秒, double 衰, float 中心, float 响)
    {
        // The fixed seed gives the same noise on every run, so the effects come out identical.
        var 骰 = new Random(5);
        var 段 = new float[(int)(秒 * 声.采样率)];
        // The filter coefficient follows from the centre frequency: 1800 Hz gives about .256. The
        // same value drives the extra smoothing in 软, which darkens what lies above the centre.
        float 低 = 0, 带 = 0, 软 = 0, 系 = 2 * MathF.Sin(MathF.PI * 中心 / 声.采样率);
        for (int i = 0; i < 段.Length; i++)
        {
            低 += 系 * 带;
            带 += 系 * ((骰.NextSingle() * 2 - 1) - 低 - .9f * 带);
            软 += 系 * (带 - 软);
            段[i] = 软 * 响 * (float)Math.Exp(-i * 衰 / 声.采样率) * 边(i, 段.Length);
        }
        return 段;
    }

    /// <summary>
    /// Rises over 60 samples, about 1.4 ms, and falls over the last 900, about 20 ms, so both ends
    /// meet near zero without a click.
    /// </summary>
    static float 边(int i, int 长) => MathF.Min(1, i / 60f) * MathF.Min(1, (长 - i) / 900f);
}
