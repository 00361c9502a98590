namespace 青砚山.乐师;

/// <summary>山谷的回响：八条互相交织的延迟。绕着循环走两遍，第二遍才算数，余音便也首尾相接。</summary>
public static class 山谷
{
    static readonly int[] 各长 = [1557, 1871, 2203, 2633, 3067, 3539, 4127, 4801];

    public static void 回响(声 干, float 湿, float 秒)
    {
        const int 路 = 8;
        var 线 = Array.ConvertAll(各长, 长 => new float[长]);
        var 衰 = Array.ConvertAll(各长, 长 => MathF.Pow(.001f, 长 / (秒 * 声.采样率)));
        Span<float> 暗 = stackalloc float[路], 出 = stackalloc float[路];
        var (左, 右) = (干.左.ToArray(), 干.右.ToArray());
        for (int 步 = 0; 步 < 2 * 干.长; 步++)
        {
            int i = 步 % 干.长;
            float 和 = 0;
            for (int k = 0; k < 路; k++)
            {
                // 石壁吃掉高音
                暗[k] += .34f * (线[k][步 % 各长[k]] - 暗[k]);
                和 += 出[k] = 暗[k] * 衰[k];
            }
            for (int k = 0; k < 路; k++) 线[k][步 % 各长[k]] = 出[k] - 和 * 2 / 路 + (k % 2 == 0 ? 左[i] : 右[i]) * .5f;
            if (步 < 干.长) continue;
            干.左[i] += 湿 * (出[0] + 出[2] - 出[4] + 出[6]);
            干.右[i] += 湿 * (出[1] + 出[3] - 出[5] + 出[7]);
        }
    }
}
