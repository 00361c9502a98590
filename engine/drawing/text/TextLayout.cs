using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>A text broken into lines, with every character's place; ready to be drawn any number of times.</summary>
sealed class TextLayout : IDisposable
{
    /// <summary>Height of a line, and how far below its middle the letters stand, for size 1.</summary>
    public const float LineHeight = 1.3f, Foot = 0.36f;

    const string NeverFirst = "，。！？、；：）》」』】〉〕”’％·…—～,.!?;:)]}%";
    const string NeverLast = "（《「『【〈〔“‘([{";

    readonly record struct Letter(int Index, int Character, Face Face, TextStyle Style, float Width, bool Joined);
    readonly record struct Line(int First, int End, float Top, float Height, float Width, int TextEnd);

    /// <summary>What has one colour of its own, or the label's.</summary>
    public readonly record struct Part(SKTextBlob Shape, SKColorF? Color);

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    readonly List<Part> parts = [];
    readonly float[] places;
    readonly TextAlign align;
    readonly float box;

    /// <summary>Lines longer than the width are broken; infinite: only where the text says so.</summary>
    public TextLayout(string text, string family, TextStyle label, bool rich, float width, TextAlign align, float box)
    {
        this.align = align;
        this.box = box;
        FontSize = label.Size;
        List<(int From, TextStyle Style)> styles = [];
        if (rich) text = RichText.Read(text, label, styles);
        else styles.Add((0, label));
        Text = text;
        Read(styles, family);
        Break(label.Size, width);
        places = new float[letters.Count + 1];
        foreach (Line line in lines)
        {
            Size = new(Math.Max(Size.X, line.Width), line.Top + line.Height);
            float x = Start(line);
            for (int i = line.First; i < line.End; i++)
            {
                places[i] = x;
                x += letters[i].Width;
            }
        }
    }

    public float FontSize { get; }

    /// <summary>The characters without marks.</summary>
    public string Text { get; }

    public Vector2 Size { get; private set; }

    /// <summary>Where a line begins, in a box of the given width.</summary>
    float Start(Line line) => align switch
    {
        TextAlign.Left => 0,
        TextAlign.Right => box - line.Width,
        _ => (box - line.Width) / 2,
    };

    void Read(List<(int From, TextStyle Style)> styles, string family)
    {
        int next = 0;
        TextStyle style = styles[0].Style;
        Face face = Fonts.Find(family, style.Bold);
        bool joined = false;
        for (int i = 0; i < Text.Length; i++)
        {
            while (next < styles.Count && styles[next].From <= i)
            {
                style = styles[next++].Style;
                face = Fonts.Find(family, style.Bold);
            }
            int index = i, character = Text[i];
            if (char.IsHighSurrogate(Text[i]) && i + 1 < Text.Length && char.IsLowSurrogate(Text[i + 1])) character = char.ConvertToUtf32(Text[i], Text[++i]);
            if (character is '\r' or '\uFE0F') continue;
            if (character == Ink.Text.Joiner)
            {
                joined = true;
                continue;
            }
            if (character == '\t') character = ' ';
            Face own = character == '\n' ? face : Fonts.With(character, face, style.Bold);
            // A computer without an emoji font shows a text without emoji, not one with boxes.
            if ((character is >= 0x2600 and < 0x2E80 or >= 0x1F000 and < 0x20000) && own.Glyph(character) == 0) continue;
            letters.Add(new(index, character, own, style, character == '\n' ? 0 : own.Width(character) * style.Size, joined));
            joined = false;
        }
    }

    // Lines

    void Break(float labelSize, float width)
    {
        int first = 0;
        float top = 0;
        while (true)
        {
            int end = EndOfLine(first, width, out int next);
            // Spaces at the end of a broken line take no room.
            int shown = end;
            if (next == end) while (shown > first && next < letters.Count && letters[shown - 1].Character == ' ') shown--;
            float length = 0, size = 0;
            for (int i = first; i < shown; i++)
            {
                length += letters[i].Width;
                size = Math.Max(size, letters[i].Style.Size);
            }
            if (size == 0) size = first < letters.Count ? letters[first].Style.Size : labelSize;
            lines.Add(new(first, end, top, size * LineHeight, length, shown));
            top += size * LineHeight;
            if (next >= letters.Count && next == end) return;
            first = next;
        }
    }

    /// <summary>One past the last letter of the line; the next line may begin behind a line break.</summary>
    int EndOfLine(int first, float width, out int next)
    {
        float length = 0;
        int i = first;
        for (; i < letters.Count && letters[i].Character != '\n'; i++)
        {
            length += letters[i].Width;
            if (length <= width + 0.01f || letters[i].Character == ' ' || i == first) continue;
            int end = i;
            while (end > first && !MayPart(end)) end--;
            return next = end > first ? WithCompany(first, end) : i;
        }
        next = i < letters.Count ? i + 1 : i;
        return i;
    }

    /// <summary>One or two letters alone on the last line look forgotten: the line before gives them some of its own, if it is long enough.</summary>
    int WithCompany(int first, int end)
    {
        const int few = 3;
        for (int i = end; i < end + few; i++)
            if (i == letters.Count || letters[i].Character == '\n')
            {
                int earlier = end - few + 1;
                while (earlier > first && !MayPart(earlier)) earlier--;
                return earlier - first >= few && end - earlier <= 2 * few ? earlier : end;
            }
        return end;
    }

    /// <summary>Whether a line may end before this letter.</summary>
    bool MayPart(int at)
    {
        if (letters[at].Joined) return false;
        int before = letters[at - 1].Character, after = letters[at].Character;
        if (before == ' ') return true;
        if (Within(NeverFirst, after) || Within(NeverLast, before)) return false;
        return !(InWord(before) && InWord(after));
    }

    static bool Within(string signs, int character) => character < 0x10000 && signs.Contains((char)character);

    /// <summary>Latin letters and digits stay together.</summary>
    static bool InWord(int character) => character is > ' ' and < 0x2E80 and not '-' and not '/';

    // Shapes

    /// <summary>The letters as shapes, one for each colour; made when they are first drawn.</summary>
    public IReadOnlyList<Part> Parts
    {
        get
        {
            if (parts.Count == 0) Shape();
            return parts;
        }
    }

    void Shape()
    {
        foreach (SKColorF? color in letters.Select(static letter => letter.Style.Color).Distinct())
        {
            using var builder = new SKTextBlobBuilder();
            List<ushort> glyphs = [];
            List<float> starts = [];
            foreach (Line line in lines)
                for (int i = line.First; i < line.TextEnd; i++)
                {
                    Letter letter = letters[i];
                    if (letter.Style.Color != color) continue;
                    glyphs.Add(letter.Face.Glyph(letter.Character));
                    starts.Add(places[i]);
                    if (i + 1 < line.TextEnd && letters[i + 1] is var follower && follower.Face == letter.Face && follower.Style == letter.Style) continue;
                    builder.AddHorizontalRun([.. glyphs], letter.Face.At(letter.Style.Size, letter.Style.Bold), [.. starts], Baseline(line));
                    glyphs.Clear();
                    starts.Clear();
                }
            if (builder.Build() is { } shape) parts.Add(new(shape, color));
        }
    }

    /// <summary>Whether some letters have never been shown in this size; from now on they count as shown.</summary>
    public bool HasNewLetters(float scale, bool outlined)
    {
        bool found = false;
        foreach (Letter letter in letters) found |= letter.Face.IsNew(letter.Character, letter.Style.Size * scale, outlined);
        return found;
    }

    static float Baseline(Line line) => line.Top + (line.Height / 2) + (line.Height / LineHeight * Foot);

    // Places in the text, for text fields

    /// <summary>Upper end and height of the caret before a character of the text.</summary>
    public SKRect Caret(int index)
    {
        int at = letters.FindIndex(letter => letter.Index >= index);
        if (at < 0) at = letters.Count;
        Line line = lines[^1];
        foreach (Line candidate in lines)
            if (at >= candidate.First && (at < candidate.End || (at == candidate.End && (at == letters.Count || letters[at].Character == '\n')))) line = candidate;
        float x = at < line.End ? places[at] : Start(line) + line.Width;
        return SKRect.Create(x, line.Top, 0, line.Height);
    }

    /// <summary>The character before which a caret set at this point stands.</summary>
    public int IndexAt(float x, float y)
    {
        Line line = lines.Find(line => y < line.Top + line.Height);
        if (line.Height == 0) line = lines[^1];
        for (int i = line.First; i < line.End; i++)
            if (x < places[i] + (letters[i].Width / 2)) return letters[i].Index;
        return line.End < letters.Count ? letters[line.End].Index : Text.Length;
    }

    /// <summary>Somebody may still be writing with it: its shapes go when nobody holds it any more.</summary>
    public bool Lent { get; set; }

    public void Dispose()
    {
        if (Lent) return;
        foreach (Part part in parts) part.Shape.Dispose();
    }
}
