using System.Numerics;

namespace Ink;

/// <summary>Puts the children of its node in order. Hidden ones take no room.</summary>
public abstract class LayoutGroup : Behaviour, ISized
{
    Margins padding;
    Align align;

    public Margins Padding { get => padding; set => Change(ref padding, value); }
    public Align Align { get => align; set => Change(ref align, value); }

    public abstract Vector2 PreferredSize(float width);

    internal abstract void Arrange();

    /// <summary>Whether the children's width (axis 0) or height (axis 1) is the group's to say.</summary>
    internal abstract bool Sizes(int axis);

    /// <summary>The children that take part, in order.</summary>
    protected IReadOnlyList<Node> Members
    {
        get
        {
            members.Clear();
            for (int i = 0; i < Node.Children.Count; i++)
                if (Node.Children[i] is { Active: true } child && child.Get<LayoutItem>() is not { Ignored: true }) members.Add(child);
            return members;
        }
    }

    readonly List<Node> members = [];

    protected void Change<T>(ref T field, T value)
    {
        if (Take(ref field, value)) Node?.LayoutChanged();
    }
}
