using System.Numerics;

namespace Ink;

/// <summary>Children in one line.</summary>
public abstract class LineGroup : LayoutGroup
{
    readonly int along;
    readonly List<Vector2> sizes = [];
    float spacing;
    ChildSize widths, heights;

    /// <param name="along">The axis of the line: 0 across, 1 down.</param>
    private protected LineGroup(int along) => this.along = along;

    public float Spacing { get => spacing; set => Change(ref spacing, value); }
    public ChildSize Widths { get => widths; set => Change(ref widths, value); }
    public ChildSize Heights { get => heights; set => Change(ref heights, value); }

    public override Vector2 PreferredSize(float width) =>
        Measure(Members, new(width - Padding.Across, float.PositiveInfinity)) + new Vector2(Padding.Across, Padding.Down);

    internal override bool Sizes(int axis) => (axis == 0 ? widths : heights) != ChildSize.Own;

    internal override void Arrange()
    {
        IReadOnlyList<Node> members = Members;
        Vector2 room = Node.Size - new Vector2(Padding.Across, Padding.Down);
        Vector2 spare = room - Measure(members, room), part = new(Align.Across(), Align.Down());
        var corner = new Vector2(Padding.Left, Padding.Top);
        corner[along] += spare[along] * part[along];
        for (int i = 0; i < members.Count; i++)
        {
            Vector2 at = corner;
            at[1 - along] += (room - sizes[i])[1 - along] * part[1 - along];
            members[i].PutAt(at, sizes[i]);
            corner[along] += sizes[i][along] + spacing;
        }
    }

    /// <summary>Finds the size of every child and returns that of the whole line. Widths come first: the height of a wrapped text follows from its width.</summary>
    Vector2 Measure(IReadOnlyList<Node> members, Vector2 room)
    {
        sizes.Clear();
        foreach (Node _ in members) sizes.Add(Vector2.Zero);
        Vector2 whole = Vector2.Zero;
        for (int axis = 0; axis < 2; axis++)
        {
            ChildSize mode = axis == 0 ? widths : heights;
            bool stretched = mode == ChildSize.Stretched && float.IsFinite(room[axis]);
            float gaps = axis == along ? Math.Max(0, members.Count - 1) * spacing : 0, taken = gaps;
            int sharing = 0;
            for (int i = 0; i < members.Count; i++)
            {
                Vector2 size = sizes[i];
                bool shares = stretched && (axis != along || members[i].Get<LayoutItem>() is not { } item || item.Preferred[axis] <= 0);
                size[axis] = shares ? -1 : Wanted(members[i], axis, mode, size.X);
                sizes[i] = size;
                if (shares) sharing++;
                else taken += size[axis];
            }
            float share = axis == along ? Math.Max(0, room[axis] - taken) / Math.Max(1, sharing) : room[axis];
            float longest = 0, sum = gaps;
            for (int i = 0; i < members.Count; i++)
            {
                Vector2 size = sizes[i];
                if (size[axis] < 0) size[axis] = Math.Max(share, members[i].Get<LayoutItem>()?.Least[axis] ?? 0);
                sizes[i] = size;
                longest = Math.Max(longest, size[axis]);
                sum += size[axis];
            }
            whole[axis] = axis == along ? sum : longest;
        }
        return whole;
    }

    static float Wanted(Node child, int axis, ChildSize mode, float width)
    {
        // A child that fits itself to its content will do so at the width it is about to get.
        bool asks = mode != ChildSize.Own || child.Get<FitContent>()?.Fits(axis) == true;
        if (asks && Layout.Wish(child, axis, axis == 0 ? float.PositiveInfinity : width) is { } wish) return wish;
        // A stretched child's size is what it was given last time, not what it wants.
        return mode == ChildSize.Stretched ? 0 : child.Size[axis];
    }
}
