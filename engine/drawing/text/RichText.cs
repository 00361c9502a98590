using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Ink;

/// <summary>How some characters look; what is not said follows the label.</summary>
readonly record struct TextStyle(SKColorF? Color, bool Bold, float Size);

/// <summary>Text with marks such as &lt;color=#FF0000&gt;, &lt;b&gt; and &lt;size=40&gt;, one inside the other. Whatever is no such mark stays as it stands.</summary>
static class RichText
{
    /// <summary>Takes the marks out; the styles tell from which character on they hold.</summary>
    public static string Read(string text, TextStyle label, List<(int From, TextStyle Style)> styles)
    {
        var plain = new StringBuilder(text.Length);
        var open = new Stack<(string Name, TextStyle Before)>();
        TextStyle style = label;
        styles.Add((0, style));
        for (int i = 0; i < text.Length;)
        {
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || !Mark(text[(i + 1)..end], open, ref style))
            {
                plain.Append(text[i++]);
                continue;
            }
            i = end + 1;
            if (styles[^1].From == plain.Length) styles.RemoveAt(styles.Count - 1);
            styles.Add((plain.Length, style));
        }
        return plain.ToString();
    }

    static bool Mark(string mark, Stack<(string Name, TextStyle Before)> open, ref TextStyle style)
    {
        if (mark.StartsWith('/'))
        {
            if (!open.TryPeek(out var last) || last.Name != mark[1..]) return false;
            style = open.Pop().Before;
            return true;
        }
        string[] parts = mark.Split('=', 2);
        TextStyle before = style;
        switch (parts)
        {
            case ["b"]:
                style = style with { Bold = true };
                break;
            case ["color", var value] when SKColor.TryParse(value, out SKColor color):
                // Eight digits are written with the opacity last.
                if (value.Length == 9) color = new(color.Alpha, color.Red, color.Green, color.Blue);
                style = style with { Color = color };
                break;
            case ["size", var value] when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size is > 0 and < 1000:
                style = style with { Size = size };
                break;
            default: return false;
        }
        open.Push((parts[0], before));
        return true;
    }
}
