/*
 * Renders a whole melody as one continuous mono line. 吹 walks the notes sample by sample, carrying
 * pitch, loudness, phase and breath-filter state from note to note, which is what joins them into
 * phrases. The list must hold at least one note and be in order of start time.
 */
namespace 青砚山.乐师;

/// <summary>一口气吹完一句：音高连着走，气声随着响度，长音末尾才起颤。</summary>
public static class 洞箫
{
    public static float[] 吹(IReadOnlyList<音符> 各音, double 总长, int 种子)
    {
        var 骰 = new Random(种子);
        var 段 = new float[(int)(总长 * 声.采样率)];
        int 当前 = 0;
        double 频 = 各音[0].频率, 相 = 0, 颤相 = 0;
        float 响 = 0, 气1 = 0, 气2 = 0, 飘 = 0;
        for (int i = 0; i < 段.Length; i++)
        {
            double 秒 = i / (double)声.采样率;
            while (当前 + 1 < 各音.Count && 秒 >= 各音[当前 + 1].起) 当前++;
            var 音 = 各音[当前];
            double 已 = 秒 - 音.起, 余 = 音.长 - 已;
            // Blowing stops .03 s before the note's end, so loudness dips slightly even between
            // adjoining notes.
            bool 吹着 = 已 >= 0 && 余 > .03;
            // 新的一口气从略低处吹起，句中则由上一个音滑来；"~" 从低一个音的地方滑上来
            double 从 = 音.奏法 == 奏法.滑 && 已 < .09 ? .891 : 1;
            // From near silence the pitch jumps straight to the note; while sounding it glides
            // there with a time constant of about 25 ms.
            频 += (音.频率 * 从 - 频) * (响 < .01f ? 1 : .0009);
            // 长音先轻后满，再慢慢收；短音平平带过
            float 目标 = 吹着 ? (float)(.74 + Math.Min(.26, .07 * 音.长) * Math.Sin(Math.Clamp(已 / 音.长, 0, 1) * Math.PI)) : 0;
            // The rise has a time constant of about .11 s and the fall about .17 s; both are
            // per-sample steps tied to the sample rate.
            响 += (目标 - 响) * (目标 > 响 ? .0002f : .00013f);
            // 人的气不匀：颤得时快时慢，音也飘着一丝
            飘 += .0001f * (骰.NextSingle() - .5f) - .00002f * 飘;
            颤相 += (4.6 + 40 * 飘) * Math.Tau / 声.采样率;
            // Vibrato begins .9 s into a note and is full at 2.15 s, so shorter notes have none.
            double 颤 = Math.Clamp((已 - .9) * .8, 0, 1) * Math.Sin(颤相);
            // Phase is accumulated rather than computed from time, so changes of pitch cause no
            // jump in the wave.
            相 += 频 * (1 + .004 * 颤 + .1 * 飘 - .012 * Math.Exp(-Math.Max(0, 已) * 14) * (1 - 响)) * Math.Tau / 声.采样率;
            float 管 = (float)(Math.Sin(相) + (.10 + .16 * 响) * Math.Sin(2 * 相 + .4) + .12 * 响 * Math.Sin(3 * 相 + 1) + .03 * 响 * Math.Sin(4 * 相) + .015 * 响 * Math.Sin(5 * 相));
            // 气声：白噪声在音高附近共鸣
            float 共 = 2 * MathF.Sin(MathF.PI * (float)频 * 1.5f / 声.采样率);
            气1 += 共 * 气2;
            气2 += 共 * ((骰.NextSingle() * 2 - 1) * .26f - 气1 - .6f * 气2);
            段[i] = 响 * (管 * (1 + .12f * (float)颤) + 气2 * (.6f + .7f * (float)Math.Exp(-Math.Max(0, 已) * 9)));
        }
        return 段;
    }
}
