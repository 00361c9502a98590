using Ink;
using SkiaSharp;

namespace 青砚山.检查;

public class TextTests
{
    static Text Label(string words, float width, float height, bool rich = false)
    {
        Text text = new Node("text", EmptyScene.Start(400, 400)) { Size = new(width, height) }.Add<Text>();
        (text.FontSize, text.Rich, text.Value) = (20, rich, words);
        return text;
    }

    // Chinese characters are as wide as the letters are high: five of them to a line of 100.
    [Theory]
    [InlineData("一二三四五六七八", 2)]
    [InlineData("一二三四五，六七", 2)] // no line begins with a comma
    [InlineData("一二三四“五六七八九", 3)] // and none ends with an opening quote
    [InlineData("一二三abcdefg", 2)] // words stay whole
    [InlineData("abcdefghijklmnopqrstuvwxyz", 3)] // unless they are longer than a line
    [InlineData("一二三\u2060四\u2060五\u2060六七\u2060八\u2060九\u2060十", 3)] // joined letters stay together
    [InlineData("一\n\n二", 3)]
    [InlineData("一\n", 2)]
    [InlineData("", 1)]
    public void Lines_break_where_a_reader_expects_it(string words, int lines)
    {
        Text text = Label(words, 100, 100);
        float line = text.PreferredSize(float.PositiveInfinity).Y / (words.Count(static sign => sign == '\n') + 1);
        Assert.Equal(lines, (int)MathF.Round(text.PreferredSize(100).Y / line));
        Assert.True(text.PreferredSize(100).X <= 100);
    }

    [Theory]
    [InlineData("<color=#ff0000>红</color>", true, "ff0000")]
    [InlineData("<color=#0000ff>外<color=#ff0000><b>红</b></color></color>", true, "ff0000")]
    [InlineData("<color=#ff0000>红</color>", false, "ffffff")]
    [InlineData("<color=red'>红</size>", true, "ffffff")]
    public void Marks_colour_only_where_they_are_asked_for(string words, bool rich, string color)
    {
        Label(words, 400, 400, rich);
        using SKBitmap picture = Look.Whole();
        Assert.Contains(picture.Pixels, pixel => pixel.ToString()[3..] == color);
    }

    [Fact]
    public void Letters_shrink_until_they_fit_and_a_text_knows_when_it_is_cut_off()
    {
        Text text = Label("一二三四五六七八九十", 100, 30);
        Assert.True(text.CutOff);
        text.MinFontSize = 15;
        Assert.True(text.CutOff);
        text.MinFontSize = 5;
        Assert.False(text.CutOff);
        text.Node.Size = new(200, 30);
        text.MinFontSize = 0;
        Assert.False(text.CutOff);
    }

    [Fact]
    public void The_caret_finds_every_character_again()
    {
        Text text = Label("一二三四五六七\n八九a𠮷十", 100, 200);
        int[] starts = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 14];
        foreach (int index in starts)
        {
            SKRect caret = text.Caret(index);
            // The place behind the last character of a broken line belongs to the next one.
            Assert.Equal(index, text.IndexAt(new(caret.Left + 0.5f, caret.MidY)));
        }
        // Five letters fit; two alone on the next line would look forgotten.
        Assert.True(text.Caret(3).Top > text.Caret(2).Top);
        Assert.Equal(14, text.IndexAt(new(1000, 1000)));
    }
}
