using SkiaSharp;

namespace Ink;

/// <summary>The parts of the picture that no longer hold, as a few rectangles.</summary>
sealed class Damage
{
    const int Most = 12;
    readonly List<SKRectI> areas = [];

    public IReadOnlyList<SKRectI> Areas => areas;

    public void Clear() => areas.Clear();

    public void Add(SKRectI area)
    {
        // Two become one where that costs no more than both: a frame round the screen stays four strips. The union may meet others.
        for (int i = 0; i < areas.Count; i++)
            if (Waste(areas[i], area) <= 0)
            {
                if (areas[i].Contains(area)) return;
                area = SKRectI.Union(area, areas[i]);
                areas.RemoveAt(i);
                i = -1;
            }
        areas.Add(area);
        if (areas.Count > Most) Merge();
    }

    /// <summary>Joins the two that waste the fewest pixels together.</summary>
    void Merge()
    {
        int first = 0, second = 1;
        long least = long.MaxValue;
        for (int i = 0; i < areas.Count; i++)
            for (int j = i + 1; j < areas.Count; j++)
            {
                long waste = Waste(areas[i], areas[j]);
                if (waste >= least) continue;
                (first, second, least) = (i, j, waste);
            }
        SKRectI joined = SKRectI.Union(areas[first], areas[second]);
        areas.RemoveAt(second);
        areas.RemoveAt(first);
        Add(joined);
    }

    static long Waste(SKRectI a, SKRectI b) => Pixels(SKRectI.Union(a, b)) - Pixels(a) - Pixels(b);

    static long Pixels(SKRectI area) => (long)area.Width * area.Height;
}
