using System.Numerics;

namespace Ink;

/// <summary>What a node asks of the group it stands in; 0 asks for nothing.</summary>
public sealed class LayoutItem : Behaviour
{
    Vector2 preferred, least;
    bool ignored;

    public float PreferredWidth { get => preferred.X; set => Ask(ref preferred, preferred with { X = value }); }
    public float PreferredHeight { get => preferred.Y; set => Ask(ref preferred, preferred with { Y = value }); }
    public float LeastWidth { get => least.X; set => Ask(ref least, least with { X = value }); }
    public float LeastHeight { get => least.Y; set => Ask(ref least, least with { Y = value }); }

    /// <summary>The group leaves it where it is and keeps no room for it.</summary>
    public bool Ignored { get => ignored; set => Ask(ref ignored, value); }

    internal Vector2 Preferred => preferred;
    internal Vector2 Least => least;

    void Ask<T>(ref T field, T value)
    {
        if (Take(ref field, value)) Node?.LayoutChanged();
    }
}
