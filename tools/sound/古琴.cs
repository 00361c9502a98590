namespace 青砚山.乐师;

/// <summary>丝弦一拨：许多分音各自衰减，高的先暗；按音带吟，滑音自下而上。</summary>
public static class 古琴
{
    const int 分音数 = 18;

    public static float[] 拨(音符 音, int 种子)
    {
        var 骰 = new Random(种子);
        bool 泛 = 音.奏法 == 奏法.泛;
        double 余音 = 泛 ? 4.5 : Math.Clamp(900 / 音.频率, 3.5, 8);
        var 段 = new float[(int)(余音 * 声.采样率)];
        float 拨点 = .13f + .03f * 骰.NextSingle();
        Span<double> 相 = stackalloc double[分音数];
        Span<float> 响 = stackalloc float[分音数], 衰 = stackalloc float[分音数];
        int 数 = 0;
        for (int k = 1; k <= 分音数 && k * 音.频率 < 9000; k++, 数++)
        {
            // 泛音轻触弦的中点，奇数分音几乎不响
            响[数] = MathF.Abs(MathF.Sin(k * MathF.PI * 拨点)) / MathF.Pow(k, 泛 ? 2.2f : 1.5f);
            衰[数] = MathF.Exp(-(1.1f + .42f * MathF.Pow(k, 1.25f) + (float)音.频率 / 420) * (泛 ? 1.3f : .8f) / 声.采样率);
        }
        double 吟速 = 4.6 + .8 * 骰.NextDouble(), 吟深 = 泛 || 音.长 < 1.4 ? 0 : .0045;
        float 指 = 0;
        for (int i = 0; i < 段.Length; i++)
        {
            double 秒 = i / (double)声.采样率;
            double 弯 = 1 + .004 * Math.Exp(-秒 * 30);
            if (音.奏法 == 奏法.滑) 弯 *= 1 - .109 * Math.Exp(-Math.Pow(秒 / .16, 2));
            弯 *= 1 + 吟深 * Math.Sin(秒 * 吟速 * Math.Tau) * Math.Clamp((秒 - .35) * 2, 0, 1) * Math.Exp(-秒 * .7);
            float 和 = 0;
            for (int k = 0; k < 数; k++)
            {
                // 弦有硬度，分音略高于整数倍
                相[k] += 音.频率 * 弯 * (k + 1) * (1 + .00006 * k * k) * Math.Tau / 声.采样率;
                和 += (float)Math.Sin(相[k]) * 响[k];
                响[k] *= 衰[k];
            }
            // 指甲触弦的一声轻响
            指 += .25f * ((骰.NextSingle() * 2 - 1) * MathF.Exp(-(float)秒 * 160) - 指);
            float 起 = MathF.Min(1, i / 90f), 止 = MathF.Min(1, (段.Length - i) / 4000f);
            段[i] = (和 + 指 * (泛 ? .2f : .5f)) * 起 * 止;
        }
        return 段;
    }
}
