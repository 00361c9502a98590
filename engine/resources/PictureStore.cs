using SkiaSharp;

namespace Ink;

/// <summary>All decoded pictures together stay within a budget; those unused for longest go first and come back when drawn again.</summary>
public static class PictureStore
{
    static readonly List<Sprite.Copy> copies = [];

    static readonly Dictionary<Sprite, (int Width, int Height)> wanted = [];

    /// <summary>In bytes.</summary>
    public static long Budget { get; set; } = 192L << 20;
    public static long Bytes { get; private set; }

    /// <summary>Counts uses.</summary>
    internal static long Clock;

    internal static void Add(Sprite.Copy copy)
    {
        copies.Add(copy);
        Bytes += copy.Picture.Info.BytesSize64;
        if (Bytes <= Budget) return;
        copies.Sort(static (a, b) => b.Used.CompareTo(a.Used));
        // The newest stays whatever its size: somebody is about to draw it.
        while (Bytes > Budget / 2 && copies.Count > 1)
        {
            Sprite.Copy oldest = copies[^1];
            copies.RemoveAt(copies.Count - 1);
            Bytes -= oldest.Picture.Info.BytesSize64;
            oldest.Drop();
        }
    }

    /// <summary>Tells beforehand that a picture will be drawn at a size.</summary>
    internal static void Want(Sprite sprite, int width, int height, bool rough)
    {
        if (width > 0 && height > 0 && sprite.Find(width, height, rough) == null) wanted.TryAdd(sprite, (width, height));
    }

    /// <summary>Makes what is wanted, on all processors: a bag full of new icons opens at once.</summary>
    internal static void Fetch()
    {
        if (wanted.Count == 0) return;
        KeyValuePair<Sprite, (int Width, int Height)>[] wants = [.. wanted];
        wanted.Clear();
        if (wants.Length == 1) return;
        (Sprite Sprite, SKImage? Picture)[] made = [.. wants.AsParallel().Select(static want => (want.Key, want.Key.Make(want.Value.Width, want.Value.Height)))];
        foreach ((Sprite sprite, SKImage? picture) in made)
            if (picture != null) sprite.Keep(picture);
    }
}
