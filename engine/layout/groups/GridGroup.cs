/*
 * Places children row by row in equal cells; measuring and arranging share the same column and
 * extent arithmetic, so the wished size matches what is laid out at that width.
 */
using System.Numerics;

namespace Ink;

/// <summary>Children in rows of equal cells.</summary>
public sealed class GridGroup : LayoutGroup
{
    Vector2 cell = new(100), spacing;
    int columns;

    public Vector2 Cell { get => cell; set => Change(ref cell, value); }
    public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>Cells in a row; 0: as many as fit.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }

    public override Vector2 PreferredSize(float width)
    {
        int count = Members.Count;
        return Extent(count, ColumnsIn(width - Padding.Across, count)) + new Vector2(Padding.Across, Padding.Down);
    }

    /// <summary>
    /// The cell sets both axes, so a FitContent on a child leaves its size alone.
    /// </summary>
    internal override bool Sizes(int axis) => true;

    internal override void Arrange()
    {
        IReadOnlyList<Node> members = Members;
        Vector2 room = Node.Size - new Vector2(Padding.Across, Padding.Down);
        int across = ColumnsIn(room.X, members.Count);
        Vector2 start = new Vector2(Padding.Left, Padding.Top) + ((room - Extent(members.Count, across)) * new Vector2(Align.Across(), Align.Down()));
        for (int i = 0; i < members.Count; i++)
            members[i].PutAt(start + ((cell + spacing) * new Vector2(i % across, i / across)), cell);
    }

    /// <summary>
    /// The last cell needs no gap after it, hence the extra spacing: width 320, cell 100, spacing
    /// 10 gives 330.01 / 110, so 3 columns.
    /// </summary>
    int ColumnsIn(float width, int count) =>
        columns > 0 ? columns : (int)Math.Clamp((width + spacing.X + 0.01f) / (cell.X + spacing.X), 1, Math.Max(1, count));

    /// <summary>
    /// Rows round up: 7 children in 3 columns take (7 + 2) / 3 = 3 rows.
    /// </summary>
    Vector2 Extent(int count, int across) =>
        count == 0 ? Vector2.Zero : ((cell + spacing) * new Vector2(Math.Min(count, across), (count + across - 1) / across)) - spacing;
}
