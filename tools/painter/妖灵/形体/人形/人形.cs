using SkiaSharp;

namespace 青砚山.画师;

/// <summary>古帝、仙、鬼。面目都藏在墨里，只见双眼。</summary>
public static partial class 人形
{
    static readonly SKColor 墨 = new(8, 12, 18);
    static readonly 墨质 墨面 = new(new SKColor(30, 34, 42)) { 融 = 8 };
    /// <summary>越近下摆染得越深的布。</summary>
    static 墨质 染(墨质 布) => 布 with { 鼓 = .7f, 飞白 = .5f, 光 = .10f, 纹 = 纹理.染, 纹距 = 520, 纹色 = 布.暗().色 };

    /// <summary>宽袍大袖的身子，褶子一道道垂下；破则下摆参差。</summary>
    static void 袍(墨塑 体, 墨质 布, 墨质 里, float 宽, bool 破, Random 骰)
    {
        if (!破) (布, 里) = (染(布), 染(里));
        for (int i = 0; i < 11; i++)
        {
            float t = i / 5f - 1, 底 = 破 ? 800 + 骰.Next(130) : 926 - 16 * t * t;
            体.笔((i % 2 == 0 ? 布 : 里) with { 融 = 4 }, 30 - MathF.Abs(t) * 50 + i % 2 * -6, (508 + t * 40, 470, 26), (512 + t * 90 * 宽, 640, 34),
                (524 + t * 160 * 宽, 820, 36), (540 + t * 196 * 宽, 底, 破 ? 2 : 20));
        }
        if (!破) 体.笔(里 with { 融 = 10 }, 40, (540 - 190 * 宽, 914, 17), (540 - 90 * 宽, 934, 20), (540, 938, 21), (540 + 100 * 宽, 932, 20), (540 + 196 * 宽, 910, 17));
        体.笔(布 with { 融 = 26 }, 20, (440, 340, 44), (500, 330, 66), (566, 350, 46));
        体.笔(布 with { 融 = 26 }, 20, (500, 340, 78), (506, 430, 74), (510, 520, 70));
    }

    /// <summary>抬起的大袖，手藏在袖口。</summary>
    static void 袖(墨塑 体, 墨质 布, 墨质 里, float 前后, (float x, float y) 肩, (float x, float y) 肘, (float x, float y) 腕, float 垂)
    {
        for (int i = 0; i < 6; i++)
        {
            float t = i / 5f, x = 肘.x + (腕.x - 肘.x) * t, y = 肘.y + (腕.y - 肘.y) * t;
            体.笔((i % 2 == 0 ? 布 : 里) with { 融 = 5 }, 前后 - 8 + i % 2 * 4, (x, y, 30), (x + 12, y + 垂 * (.3f + .3f * t), 30),
                (x + 30 - 20 * t, y + 垂 * (.5f + .5f * t), 8));
        }
        体.笔(布, 前后, (肩.x, 肩.y, 46), (肘.x, 肘.y, 42), (腕.x, 腕.y, 36));
    }

    static void 手(墨塑 体, 墨质 肤, float 前后, float x, float y, float 长)
    {
        for (int i = 0; i < 4; i++) 体.笔(肤 with { 融 = 3 }, 前后 + i, (x, y, 13), (x - 26 * 长, y - 14 + i * 12, 8), (x - 54 * 长, y - 16 + i * 15, 1.5f));
    }
}
