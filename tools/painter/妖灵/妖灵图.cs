using SkiaSharp;

namespace 青砚山.画师;

/// <summary>锁妖塔里的妖灵。</summary>
public sealed class 妖灵图 : 图片族
{
    public IEnumerable<图片> 各图()
    {
        int i = 0;
        foreach (string[] 行 in File.ReadLines("/tmp/names.txt").Select(行 => 行.Split(' ')))
            yield return new($"图标/锁妖塔/{行[0]}_{++i}", 512, 布 =>
            {
                using var 图 = 妖灵画师.画(行[0], int.Parse(行[1]) / 2, 512);
                布.DrawImage(图, 0, 0, SKSamplingOptions.Default);
            });
    }
}
