using System.Globalization;
using System.Text;
using Ink;
using NVorbis;
using SkiaSharp;

namespace 青砚山.检查;

public class 图片与声音检查
{
    /// <summary>缺了字就再做一次字体：tools/font.py。</summary>
    [Fact]
    public void 游戏里写得到的字_自带的字体都有()
    {
        string 仓库 = Path.GetDirectoryName(Resources.Root)!;
        var 文件 = new[] { "rules", "screens", "resources" }.SelectMany(夹 => Directory.EnumerateFiles(Path.Combine(仓库, 夹), "*", SearchOption.AllDirectories))
            .Where(static 名 => Path.GetExtension(名) is ".cs" or ".xml" or ".json" or ".txt" && !名.Contains("/obj/"));
        var 各字 = 文件.SelectMany(static 名 => File.ReadAllText(名).EnumerateRunes()).Where(static 字 => Rune.GetUnicodeCategory(字) == UnicodeCategory.OtherLetter).ToHashSet();
        foreach (bool 粗 in (bool[])[false, true])
        {
            using var 字体 = new SKFont(Fonts.Main(粗));
            Assert.Equal(粗, 字体.Typeface.IsBold);
            Assert.DoesNotContain(各字, 字 => !字体.ContainsGlyph(字.Value));
        }
    }

    [Fact]
    public void 表里的东西都有自己的图()
    {
        锁妖塔表.锁妖塔载入();
        物品表.物品载入();
        // 这些图按名字末尾的编号找。
        (string 文件夹, IEnumerable<int> 编号)[] 各表 =
        [
            ("图标/角色/物品", 物品表.全部.Select(物 => 物.id)),
            ("图标/锁妖塔", 锁妖塔表.全部.Select(灵 => 灵.id)),
            ("图标/异宝", 异宝配置库.全部.Select(异宝 => 异宝.id)),
            ("图标/成就", 成就配置表.所有成就.Select(成就 => 成就.ID)),
            ("图标/灵兽/灵兽技能", 灵兽技能名录.全部.Select(技能 => 技能.技能ID)),
        ];
        var 路径 = 技能名录.全部.Select(技能 => $"图标/技能/{技能.技能品质}技能图标/{技能.技能ID}")
            .Concat(技能名录.全部.Select(技能 => $"图标/技能/法相/{技能.技能ID}"))
            .Concat(from 阶 in Enumerable.Range(1, 装备实例.最高等阶) from 部位 in Enum.GetValues<装备类型>() select 装备名录.图标路径(阶, 部位))
            .Concat(Enum.GetValues<装备品质>().Select(品质 => $"图标/角色/品质/{(int)品质 + 1}"));

        Assert.All(各表, 表 => Assert.Empty(表.编号.Except(Resources.Sprites(表.文件夹).Select(图 => int.Parse(图.Name.Split('_')[^1])))));
        Assert.DoesNotContain(路径, 一处 => Resources.Sprite(一处) is null);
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
