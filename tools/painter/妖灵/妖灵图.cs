using SkiaSharp;

namespace 青砚山.画师;

/// <summary>锁妖塔里的妖灵。</summary>
public sealed class 妖灵图 : 图片族
{
    public IEnumerable<图片> 各图()
    {
        foreach (string 名称 in new[] { "红狐", "青山狼王" })
            yield return new($"图标/锁妖塔/{名称}_0", 512, 布 =>
            {
                using var 图 = 妖灵画师.画(名称, 0, 512);
                布.DrawImage(图, 0, 0, SKSamplingOptions.Default);
            });
    }
}
