namespace Ink;

/// <summary>The keys that the game knows. What they write comes as text, not as keys.</summary>
public enum Key
{
    None, Escape, Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Shift,
    /// <summary>On a Mac, the command key.</summary>
    Control,
    A, C, D, V, X,
}
