using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Shows a sprite, tinted with its colour. Without a sprite it shows nothing, but still catches touches.</summary>
public sealed class Image : Graphic, ISized
{
    Sprite? sprite;
    SKColorF light;
    bool keepAspect;
    float fill = 1;
    FillDirection direction;
    Mesh? mesh;

    public Sprite? Sprite { get => sprite; set => Change(ref sprite, value); }

    /// <summary>Laid over the picture, inside its outline, as strongly as the colour is opaque: a flash, or a silhouette.</summary>
    public SKColorF Light { get => light; set => Change(ref light, value); }

    /// <summary>Fits the picture into the rectangle instead of stretching it.</summary>
    public bool KeepAspect { get => keepAspect; set => Change(ref keepAspect, value); }

    /// <summary>How much of the picture shows, from 0 to 1.</summary>
    public float Fill { get => fill; set => Change(ref fill, Math.Clamp(value, 0, 1)); }

    public FillDirection FillDirection { get => direction; set => Change(ref direction, value); }

    /// <summary>Rather appears a moment later than holds the game up while its picture is made.</summary>
    public bool Patient { get; set; }

    /// <summary>Gives the node the picture's own size.</summary>
    public void SetNativeSize()
    {
        if (sprite != null) Node.Size = sprite.Size;
    }

    public Vector2 PreferredSize(float width) => sprite?.Size ?? Vector2.Zero;

    protected internal override bool TintsItself => true;

    protected internal override SKRect Reach(SKRect rect)
    {
        if (sprite == null || !HasEffects)
        {
            mesh = null;
            return rect;
        }
        if (Stale || mesh == null) Bend(mesh ??= new() { Lasts = true }, keepAspect ? sprite.Fit(rect) : rect);
        return mesh.ReachOn(Node);
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (sprite == null || fill <= 0) return;
        if (keepAspect) rect = sprite.Fit(rect);
        if (fill < 1) direction.Clip(canvas, rect, fill);
        if (mesh != null) mesh.DrawOn(Node, canvas, sprite, light, Patient);
        else sprite.Draw(canvas, rect, Color, Growing, light, Patient);
        if (sprite.Coming) Repaint();
    }

    internal override void Foresee()
    {
        if (sprite == null || Patient || fill <= 0) return;
        if (mesh != null) mesh.Expect(sprite, Last.Place);
        else sprite.Expect(Last.Place, keepAspect ? sprite.Fit(Last.Rect) : Last.Rect, Growing);
    }

    // Mesh effects

    bool HasEffects
    {
        get
        {
            for (int i = 0; i < Node.Behaviours.Count; i++)
                if (Node.Behaviours[i] is IMeshEffect and Behaviour { Shown: true }) return true;
            return false;
        }
    }

    void Bend(Mesh mesh, SKRect rect)
    {
        Vector2 corner = Node.Corner;
        float left = corner.X + rect.Left, right = corner.X + rect.Right;
        float top = corner.Y + Node.Size.Y - rect.Top, bottom = corner.Y + Node.Size.Y - rect.Bottom;
        var color = (SKColor)Color;
        mesh.Clear();
        mesh.AddQuad(new(new(left, bottom), color, new(0, 0)), new(new(left, top), color, new(0, 1)), new(new(right, top), color, new(1, 1)), new(new(right, bottom), color, new(1, 0)));
        for (int i = 0; i < Node.Behaviours.Count; i++)
            if (Node.Behaviours[i] is IMeshEffect effect and Behaviour { Shown: true }) effect.Change(mesh);
    }
}
