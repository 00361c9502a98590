/*
 * Lets the player drag a node while keeping its visible child inside the parent. 放在 remembers
 * where the card was put; clamping moves only the node, so a shrunken card can return there.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>拖着走，但看得见的部分不出父节点的边。大了就靠边让一让，小了再回到放下它的地方。</summary>
public sealed class 新手引导可拖动 : Behaviour, IDrag
{
    Vector2 放在, 指针偏移;

    /// <summary>
    /// Keeps the distance to the pointer, so the card does not jump under the finger.
    /// </summary>
    public void OnDragStart(Pointer pointer) => 指针偏移 = Node.Position - Node.Parent!.ToLocal(pointer.PressedAt);

    public void OnDrag(Pointer pointer)
    {
        放在 = Node.Parent!.ToLocal(pointer.Point) + 指针偏移;
        限制在屏幕内();
    }

    public void OnDragEnd(Pointer pointer) => 放在 = Node.Position;

    public void 限制在屏幕内()
    {
        // First takes the one active child, so at least one must be active.
        Node 范围 = Node.Parent!, 看得见的 = Node.Children.First(static 节点 => 节点.Active);
        Node.Position = 放在;
        Layout.Now(看得见的);
        Vector2 左下 = 范围.ToLocal(看得见的.ToWorld(看得见的.Corner)) - 范围.Corner, 右上 = 范围.ToLocal(看得见的.ToWorld(看得见的.Corner + 看得见的.Size)) - 范围.Corner - 范围.Size;
        // Only overhang counts: a left edge at -30 moves the card 30 right, a right edge 20 too
        // far moves it 20 left, and one inside adds zero.
        Node.Position -= Vector2.Min(左下, Vector2.Zero) + Vector2.Max(右上, Vector2.Zero);
    }
}
