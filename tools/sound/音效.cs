namespace 青砚山.乐师;

/// <summary>几声短响，都由敲击的共振与一阵噪声合成。</summary>
public static class 音效
{
    /// <summary>按钮：指节轻叩木案。</summary>
    public static 声 按钮() => 合(.14, 共振(.14, (540, 46, 1), (1130, 70, .5f), (2380, 130, .22f)), 噪(.14, 500, 2600, .10f));

    /// <summary>掉落：玉佩落在石上，一沉一亮。</summary>
    public static 声 掉落() => 合(.6, 共振(.6, (1174.7, 9, .7f), (1760, 11, .5f), (2793.8, 16, .32f), (4434.9, 24, .14f), (176, 34, .8f)), 噪(.6, 260, 3200, .06f));

    /// <summary>受击：刃破风，再闷闷一声。</summary>
    public static 声 受击() => 合(.3, 共振(.3, (92, 17, 1.3f), (148, 24, .7f), (311, 40, .25f)), 噪(.3, 34, 1500, .55f));

    /// <summary>翻牌：指尖挑起一张硬纸，啪地落在桌上。</summary>
    public static 声 翻牌() => 合(.2, 噪(.2, 30, 4200, .5f), 迟(.055, 共振(.2, (410, 70, .6f), (960, 95, .35f))));

    static float[] 迟(double 秒, float[] 段) => [.. new float[(int)(秒 * 声.采样率)], .. 段[..^(int)(秒 * 声.采样率)]];

    static 声 合(double 秒, params ReadOnlySpan<float[]> 各层)
    {
        var 果 = new 声(秒);
        foreach (var 层 in 各层) 果.混入(层, 0, .5f);
        return 果;
    }

    /// <param name="各模">频率、每秒衰减、响度。</param>
    static float[] 共振(double 秒, params (double 频, double 衰, float 响)[] 各模)
    {
        var 段 = new float[(int)(秒 * 声.采样率)];
        for (int i = 0; i < 段.Length; i++)
        {
            double t = i / (double)声.采样率;
            // 皮与木受击的一瞬绷紧，音略高
            foreach (var (频, 衰, 响) in 各模) 段[i] += 响 * (float)(Math.Sin(频 * Math.Tau * (t + .0016 * (1 - Math.Exp(-t * 60)))) * Math.Exp(-t * 衰));
            段[i] *= 边(i, 段.Length);
        }
        return 段;
    }

    static float[] 噪(double 秒, double 衰, float 中心, float 响)
    {
        var 骰 = new Random(5);
        var 段 = new float[(int)(秒 * 声.采样率)];
        float 低 = 0, 带 = 0, 系 = 2 * MathF.Sin(MathF.PI * 中心 / 声.采样率);
        for (int i = 0; i < 段.Length; i++)
        {
            低 += 系 * 带;
            带 += 系 * ((骰.NextSingle() * 2 - 1) - 低 - .9f * 带);
            段[i] = 带 * 响 * (float)Math.Exp(-i * 衰 / 声.采样率) * 边(i, 段.Length);
        }
        return 段;
    }

    static float 边(int i, int 长) => MathF.Min(1, i / 24f) * MathF.Min(1, (长 - i) / 900f);
}
