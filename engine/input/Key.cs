namespace Ink;

/// <summary>The keys that the game knows. What they write comes as text, not as keys.</summary>
public enum Key
{
    None, Escape, Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Shift,
    /// <summary>On a Mac, the command key.</summary>
    Control,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}
