using SkiaSharp;

namespace Ink;

/// <summary>
/// All pictures that are kept ready, decoded from files or drawn by code, stay within one budget; those unused for longest go first and
/// come back when drawn again. What the next picture of the screen needs is made beside the game.
/// </summary>
public static class PictureStore
{
    static readonly List<Sprite.Copy> copies = [];

    /// <summary>A picture that somebody needs: how it is made, on any thread, and who takes it.</summary>
    readonly record struct Wish(Func<SKImage?> Make, Action<SKImage> Take);

    static Dictionary<object, Wish> wanted = [], making = [];
    static Task<(Wish Wish, SKImage? Picture)[]>? coming;

    /// <summary>In bytes; without a word from outside as much as a dozen pictures of the whole screen.</summary>
    public static long Budget { get => field > 0 ? field : 12 * sizeof(int) * (long)(Screen.Size.X * Screen.Size.Y); set; }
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
        while (Bytes > Budget && copies.Count > 1)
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
        if (width > 0 && height > 0 && sprite.Find(width, height, rough) == null) sprite.Want(width, height);
    }

    /// <summary>One picture for everybody who asks.</summary>
    internal static void Want(object asking, Func<SKImage?> make, Action<SKImage> take)
    {
        if (!making.ContainsKey(asking)) wanted.TryAdd(asking, new(make, take));
    }

    /// <summary>Makes what is wanted beside the game, on all processors; tells whether everything is there.</summary>
    internal static bool Fetch(bool wait)
    {
        while (coming != null || wanted.Count > 0)
        {
            if (coming == null)
            {
                (making, wanted) = (wanted, making);
                Wish[] wishes = [.. making.Values];
                coming = Task.Run(() => wishes.AsParallel().Select(static wish => (wish, Make(wish))).ToArray());
            }
            if (wait || Ink.Clock.ByHand) coming.Wait();
            if (!coming.IsCompleted) return false;
            foreach ((Wish wish, SKImage? picture) in coming.Result)
                if (picture != null) wish.Take(picture);
            coming = null;
            making.Clear();
        }
        return true;
    }

    /// <summary>What cannot be made is tried once more by whoever draws it, and he says what is wrong.</summary>
    static SKImage? Make(Wish wish)
    {
        try { return wish.Make(); }
        catch (Exception) { return null; }
    }
}
