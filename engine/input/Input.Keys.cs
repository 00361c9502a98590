namespace Ink;

public static partial class Input
{
    static readonly HashSet<Key> held = [], struck = [], released = [];

    /// <summary>The text field that the player writes in.</summary>
    public static TextField? Field { get; internal set; }

    /// <summary>Whether the key went down since the last frame and is still nobody's: who asks has it, and uses it up. Keys that go to a text field do not count.</summary>
    public static bool Take(Key key) => struck.Remove(key);

    /// <summary>The same for a key that was let go.</summary>
    public static bool TakeRelease(Key key) => released.Remove(key);

    public static bool Held(Key key) => held.Contains(key);

    /// <summary>Called again and again while a key repeats. The enter key counts once: by then the field may be open for the next word.</summary>
    public static void KeyDown(Key key)
    {
        bool first = held.Add(key);
        if (Field is { } field)
        {
            if (first || key != Key.Enter) field.Use(key);
        }
        else if (first) struck.Add(key);
    }

    public static void KeyUp(Key key)
    {
        if (held.Remove(key) && Field == null) released.Add(key);
    }

    /// <summary>The keyboard or an input method has written something.</summary>
    public static void Text(string text) => Field?.Write(text);

    /// <summary>What an input method shows while the player still chooses; empty when he has done.</summary>
    public static void Composition(string text) => Field?.Compose(text);
}
