using System.Numerics;

namespace Ink;

/// <summary>A player's hand, for checks: it can do only what a player could, and says why when it cannot. It has always looked at what it presses.</summary>
public static partial class Input
{
    /// <summary>Clicks a node in its middle; a list scrolls there first.</summary>
    public static void Press(Node node, PointerButton button = PointerButton.Primary) => Press(Reach(node), button);

    /// <summary>Clicks whatever lies there.</summary>
    public static void Press(Vector2 point, PointerButton button = PointerButton.Primary)
    {
        LastClick.Forget();
        PointerDown(point, button);
        PointerUp(point, button);
    }

    /// <summary>Puts a finger on a node and leaves it there.</summary>
    public static void Hold(Node node)
    {
        LastClick.Forget();
        PointerDown(Reach(node));
    }

    /// <summary>Moves the finger that lies on the screen.</summary>
    public static void Slide(Vector2 by) => PointerMove(pointers[0].Point + by);

    public static void LetGo() => PointerUp(pointers[0].Point);

    /// <summary>Presses a text field, replaces what it holds and ends with the enter key.</summary>
    public static void Type(Node field, string text)
    {
        Press(field);
        Field?.SelectAll();
        Text(text);
        KeyDown(Key.Enter);
        KeyUp(Key.Enter);
    }

    /// <summary>The middle of a node, once it is sure that a touch there reaches it.</summary>
    static Vector2 Reach(Node node)
    {
        if (!node.IsAlive()) throw new InvalidOperationException($"{node.Name} is gone");
        for (Node? above = node; above != null; above = above.Parent)
            if (!above.Active) throw new InvalidOperationException($"{node.Path} is hidden: {above.Name} is not active");
        if (!node.ActiveInScene) throw new InvalidOperationException($"{node.Path} is not in the scene");
        Layout.Now(node);
        for (ScrollView? view = node.Parent?.GetAbove<ScrollView>(); view != null; view = view.Node.Parent?.GetAbove<ScrollView>()) view.Show(node);

        Vector2 point = node.ToWorld(node.Corner + (node.Size / 2));
        if (point.X < 0 || point.Y < 0 || point.X > Screen.Size.X || point.Y > Screen.Size.Y)
            throw new InvalidOperationException($"{node.Path} is outside the screen, at {point}");
        Node hit = HitTest.At(point) ?? throw new InvalidOperationException($"{node.Path} cannot be touched: nothing there catches input");
        Node? wanted = Delivery.Handler<IClick>(node) ?? Delivery.Handler<IPress>(node), reached = Delivery.Handler<IClick>(hit) ?? Delivery.Handler<IPress>(hit);
        if (wanted != reached) throw new InvalidOperationException($"{node.Path} cannot be touched: {hit.Path} lies above it");
        return point;
    }
}
