using System.Numerics;

namespace Ink;

/// <summary>What the player looks at: root nodes hold on to it as children do to their parent. World points are its pixels, from the lower left corner.</summary>
public static class Screen
{
    static Vector2 size = new(720, 1560);

    /// <summary>Whether somebody looks at it. What is only there to be seen costs nothing while nobody does: in a hidden window, or without one.</summary>
    public static bool Watched { get; set; }

    public static Vector2 Size
    {
        get => size;
        set
        {
            if (size == value || value.X < 1 || value.Y < 1) return;
            size = value;
            foreach (Node root in Scene.Roots) root.ScreenChanged();
            Redraw.All();
        }
    }
}
