using System.Numerics;

namespace Ink;

/// <summary>
/// Where a node lies. Every node is a rectangle; y grows upward. Anchors say which part of the parent it holds on to
/// (0 to 1), the pivot is the point in itself that is placed, turned and scaled.
/// </summary>
public sealed partial class Node
{
    static readonly Vector2 Middle = new(0.5f);
    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, position, sizeDelta = new(100), scale = Vector2.One;
    float rotation;
    Matrix3x2 world;
    bool worldKnown;

    public Vector2 AnchorMin { get => anchorMin; set => Shape(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Shape(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Move(ref pivot, value); }

    /// <summary>The pivot, measured from its anchor point.</summary>
    public Vector2 Position { get => position; set => Move(ref position, value); }

    /// <summary>What the size adds to the stretch between the anchors; the size itself where both are one point.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Shape(ref sizeDelta, value); }

    public Vector2 Scale { get => scale; set => Move(ref scale, value); }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get => rotation; set => Move(ref rotation, value); }

    /// <summary>Width and height as they are, stretch included.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : sizeDelta + ParentSize * (anchorMax - anchorMin);
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    internal Vector2 ParentSize => Parent?.Size ?? Screen.Size;

    /// <summary>Anchors and pivot together at one point of the parent.</summary>
    public void Anchor(float x, float y, float? pivotX = null, float? pivotY = null)
    {
        AnchorMin = AnchorMax = new(x, y);
        Pivot = new(pivotX ?? x, pivotY ?? y);
    }

    /// <summary>Fills the parent, with the margins given.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new(-left - right, -bottom - top);
        Position = new(left + (sizeDelta.X * pivot.X), bottom + (sizeDelta.Y * pivot.Y));
    }

    // Points: local ones count from the pivot, world points are the screen's, from its lower left corner

    /// <summary>Lower left corner of the rectangle as a local point.</summary>
    public Vector2 Corner => -pivot * Size;

    public Matrix3x2 World
    {
        get
        {
            if (worldKnown) return world;
            world = Local * (Parent?.World ?? Matrix3x2.Identity);
            worldKnown = true;
            return world;
        }
        set
        {
            Matrix3x2.Invert(Parent?.World ?? Matrix3x2.Identity, out Matrix3x2 toParent);
            Matrix3x2 local = value * toParent;
            float across = MathF.Sqrt((local.M11 * local.M11) + (local.M12 * local.M12));
            Rotation = MathF.Atan2(local.M12, local.M11) * 180 / MathF.PI;
            Scale = new(across, across == 0 ? 0 : local.GetDeterminant() / across);
            Position = local.Translation - Held;
        }
    }

    Matrix3x2 Local
    {
        get
        {
            Matrix3x2 local = rotation == 0 ? Matrix3x2.CreateScale(scale) : Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(rotation * MathF.PI / 180);
            local.Translation = Held + position;
            return local;
        }
    }

    /// <summary>The anchor point that the pivot is measured from, as a local point of the parent.</summary>
    Vector2 Held => (Parent?.Corner ?? Vector2.Zero) + (ParentSize * (anchorMin + ((anchorMax - anchorMin) * pivot)));

    public Vector2 WorldPosition
    {
        get => World.Translation;
        set
        {
            Matrix3x2.Invert(Parent?.World ?? Matrix3x2.Identity, out Matrix3x2 toParent);
            Position = Vector2.Transform(value, toParent) - Held;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 worldPoint) => Matrix3x2.Invert(World, out Matrix3x2 toLocal) ? Vector2.Transform(worldPoint, toLocal) : new(float.NaN);

    /// <summary>Whether a world point lies in the rectangle.</summary>
    public bool Contains(Vector2 worldPoint)
    {
        Vector2 from = ToLocal(worldPoint) - Corner, size = Size;
        return from.X >= 0 && from.Y >= 0 && from.X <= size.X && from.Y <= size.Y;
    }

    void Move<T>(ref T field, T value) where T : struct, IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        PlaceChanged();
    }

    /// <summary>A change that alters the size, and with it the layout around and below.</summary>
    void Shape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        PlaceChanged();
        LayoutChanged();
    }

    internal void ScreenChanged()
    {
        PlaceChanged();
        LayoutChanged();
    }

    void PlaceChanged()
    {
        ForgetWorld();
        Redraw.Mark(this);
    }

    // Whoever knows its own place has a parent that knows his.
    void ForgetWorld()
    {
        if (!worldKnown) return;
        worldKnown = false;
        foreach (Node child in children) child.ForgetWorld();
    }
}
