/*
 * Walks sheets and their nodes against the drawing order, so the first node found that catches
 * input is the topmost.
 */
using System.Numerics;

namespace Ink;

/// <summary>Finds what the player sees at a point: the order of drawing, from the top.</summary>
static class HitTest
{
    public static Node? At(Vector2 point)
    {
        IReadOnlyList<Node> sheets = DrawOrder.Sheets;
        for (int i = sheets.Count - 1; i >= 0; i--)
            if (Find(sheets[i], point, touchable: true) is { } hit) return hit;
        return null;
    }

    static Node? Find(Node node, Vector2 point, bool touchable)
    {
        bool catches = false;
        for (int i = 0; i < node.Behaviours.Count; i++)
        {
            if (!node.Behaviours[i].Shown) continue;
            switch (node.Behaviours[i])
            {
                // Replaces what the ancestors allowed, for this node and its descendants.
                case Canvas canvas: touchable = canvas.TakesInput; break;
                case CanvasGroup { TakesInput: false }: return null;
                case Mask when !node.Contains(point): return null;
                case Graphic { CatchesInput: true }: catches = true; break;
            }
        }
        // Later children lie above earlier ones and above their parent, so they are asked first.
        for (int i = node.Children.Count - 1; i >= 0; i--)
            if (node.Children[i] is { Active: true, StartsSheet: false } child && Find(child, point, touchable) is { } hit) return hit;
        // Tested only after the children: one that sticks out of an unmasked parent can still be
        // hit.
        return touchable && catches && node.Contains(point) ? node : null;
    }
}
