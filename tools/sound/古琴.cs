/*
 * Synthesises one plucked string note as mono samples. 拨 first sets up pairs of decaying rotating
 * vectors, one pair per partial, then renders blocks of 一段 samples, updating the finger position
 * once per block and adding filtered noise. Vector, finger and noise state carry over between
 * blocks, so the blocks must run in order. The seed fixes all randomness, so the same note and
 * seed repeat the same sound.
 */
using System.Numerics;

namespace 青砚山.乐师;

/// <summary>丝弦一拨：许多分音各自衰减，高的先暗；手指按着弦，吟，滑，走到别的音上。</summary>
public static class 古琴
{
    const int 分音数 = 28, 一段 = 64;
    const double 最高散弦 = 150;

    public static float[] 拨(音符 音, int 种子)
    {
        var 骰 = new Random(种子);
        // 散弦任它响着；按着的弦，手指换到下一个音，这个音就收了
        bool 泛 = 音.奏法 == 奏法.泛, 按 = !泛 && 音.频率 > 最高散弦;
        double 拨点 = .12 + .05 * 骰.NextDouble(), 吟速 = 4.4 + .8 * 骰.NextDouble();
        // 弦同时上下、左右地振：一个响而短，一个轻而长，音高差着一丝，余音便缓缓地荡
        var 振 = new (double 倍, double 衰, Complex 针)[2 * 分音数];
        for (int i = 0; i < 振.Length; i++)
        {
            // Neighbouring entries share a partial: i = 0 and 1 both give k = 1, the even one loud
            // and short, the odd one light and long.
            int k = i / 2 + 1;
            bool 轻 = i % 2 == 1;
            double 频 = k * 音.频率, 衰 = .45 + 音.频率 / 1300 + 2 * Math.Pow(频 / 1000, 1.3);
            double 响 = Math.Abs(Math.Sin(k * Math.PI * 拨点)) / Math.Pow(k, 泛 ? 1.7 : 1) * 琴身(频);
            // 弦有硬度，分音略高于整数倍
            振[i] = (k * (1 + .00005 * k * k) + (轻 ? .0012 : 0), 衰 * (轻 ? .55 : 1.25), 频 < 9000 ? Complex.FromPolarCoordinates(响 * (轻 ? .3 : .7), k) : 0);
        }
        // 振[1] is the light fundamental, the slowest to fade; after 6.5 / decay seconds it is down
        // to e^-6.5, about .0015. At 440 Hz that is about 8 s, but a pressed one-second note is
        // cut at 2 s.
        var 段 = new float[(int)(Math.Min(按 ? 音.长 + 1 : 9, 6.5 / 振[1].衰) * 声.采样率)];
        // .891 is two semitones down, 2^(-2/12).
        double 手 = 音.奏法 == 奏法.滑 ? 音.频率 * .891 : 音.频率, 指位 = 手;
        // Share of the gap closed per block for a 40 ms time constant, about .036; it depends on
        // both the block size and the sample rate.
        double 跟 = 1 - Math.Exp(-(double)一段 / 声.采样率 / .04);
        float 擦 = 0;
        for (int 起 = 0; 起 < 段.Length; 起 += 一段)
        {
            // Slide times count from the start of the piece, so the note's own start is taken off.
            // The last slide already reached wins, which needs 走 in time order; before any, the
            // note's own pitch holds.
            double 秒 = (double)起 / 声.采样率, 目标 = 音.走.LastOrDefault(走 => 走.起 - 音.起 <= 秒, (0, 音.频率)).频率, 原位 = 指位;
            // 手慢慢动起来，又慢慢停住
            手 += (目标 - 手) * 跟;
            指位 += (手 - 指位) * 跟;
            // 吟：长的按音，稳住之后才轻轻摇
            double 吟 = 泛 || 音.长 < 1.4 ? 0 : .004 * Math.Sin(秒 * 吟速 * Math.Tau) * Math.Clamp(秒 * 2 - .8, 0, 1) * Math.Exp(-秒 * .6);
            double 频 = 指位 * (1 + 吟 + .003 * Math.Exp(-秒 * 30));
            // An extra decay of 5 per second leaves under 1% after the one second of tail allowed
            // above.
            double 收 = 按 && 秒 > 音.长 ? 5 : 0;
            int 末 = Math.Min(起 + 一段, 段.Length);
            foreach (ref var 一振 in 振.AsSpan())
            {
                // Only the step of rotation changes per block; the vector itself carries on, so
                // phase stays continuous while the pitch slides.
                var 转 = Complex.FromPolarCoordinates(Math.Exp(-(一振.衰 + 收) / 声.采样率), 频 * 一振.倍 * Math.Tau / 声.采样率);
                for (int i = 起; i < 末; i++) 段[i] += (float)(一振.针 *= 转).Imaginary;
            }
            // 指甲触弦的一声轻响，手指走弦的沙沙声
            float 触 = (float)((泛 ? .15 : .4) * Math.Exp(-秒 * 150) + Math.Min(.012, 6 * Math.Abs(指位 / 原位 - 1)) * Math.Exp(-秒));
            for (int i = 起; i < 末; i++) 段[i] += 触 * (擦 += .2f * (骰.NextSingle() * 2 - 1 - 擦));
        }
        // About 2 ms of fade-in and .2 s of fade-out keep the cut ends from clicking.
        for (int i = 0; i < 段.Length; i++) 段[i] *= MathF.Min(1, i / 90f) * MathF.Min(1, (段.Length - i) / 9000f);
        return 段;
    }

    /// <summary>琴身薄而长：最低的声音传不出来，木头的几处共鸣托着中间，高处柔和。</summary>
    static double 琴身(double 频) => 频 * 频 / (频 * 频 + 95 * 95) * (1 + .5 * 峰(频, 210) + .4 * 峰(频, 430) + .25 * 峰(频, 900)) * Math.Exp(-频 / 3200);

    static double 峰(double 频, double 处) => 1 / (1 + Math.Pow(6 * Math.Log2(频 / 处), 2));
}
