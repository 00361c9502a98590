using Ink;
using NVorbis;

namespace 青砚山.检查;

public class 图片与声音检查
{
    [Fact]
    public void 表里的妖灵都有自己的图()
    {
        存档系统.锁妖塔载入();
        var 已有 = Resources.Sprites("图标/锁妖塔").Select(图 => 图.Name).ToHashSet();

        Assert.NotEmpty(存档系统.锁妖塔);
        Assert.Empty(存档系统.锁妖塔.Select(灵 => $"{灵.名称}_{灵.id}").Where(名 => !已有.Contains(名)));
    }

    [Fact]
    public void 音乐首尾相接()
    {
        using var 曲 = new VorbisReader(Path.Combine(Resources.Root, "音乐/背景音乐/背景音乐_1.ogg"));
        var 采样 = new float[曲.TotalSamples * 曲.Channels];
        int 数 = 0;
        while (曲.ReadSamples(采样, 数, 采样.Length - 数) is > 0 and var 读到) 数 += 读到;

        Assert.True(曲.TotalTime >= TimeSpan.FromSeconds(90));
        Assert.Equal(采样.Length, 数);
        Assert.InRange(MathF.Abs(采样[0] - 采样[^曲.Channels]), 0, .005f);
    }

    [Fact]
    public void 图片总量不过四十兆() =>
        Assert.InRange(new DirectoryInfo(Path.Combine(Resources.Root, "图标")).EnumerateFiles("*", SearchOption.AllDirectories).Sum(文件 => 文件.Length), 1, 40_000_000);
}
