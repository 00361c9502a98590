using SkiaSharp;

namespace Ink;

/// <summary>The parts of the picture that no longer hold, as a few rectangles that share no more than their rims.</summary>
sealed class Damage
{
    const int Most = 12, Rim = 4;
    readonly List<SKRectI> areas = [];

    public IReadOnlyList<SKRectI> Areas => areas;

    public void Clear() => areas.Clear();

    public void Add(SKRectI area)
    {
        // Whatever it overlaps becomes one with it; the union may meet others. Neighbours stay apart: a frame round the screen is a few strips, not the screen.
        for (int i = 0; i < areas.Count; i++)
            if (SKRectI.Intersect(areas[i], area) is { Width: > Rim, Height: > Rim } || areas[i].Contains(area))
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
                long waste = Pixels(SKRectI.Union(areas[i], areas[j])) - Pixels(areas[i]) - Pixels(areas[j]);
                if (waste >= least) continue;
                (first, second, least) = (i, j, waste);
            }
        SKRectI joined = SKRectI.Union(areas[first], areas[second]);
        areas.RemoveAt(second);
        areas.RemoveAt(first);
        Add(joined);
    }

    static long Pixels(SKRectI area) => (long)area.Width * area.Height;
}
