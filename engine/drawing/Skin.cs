using SkiaSharp;

namespace Ink;

/// <summary>Shows one of the named skins, in the state of the control it belongs to.</summary>
public sealed class Skin : Graphic
{
    string name = "";
    SkinState state;

    public string Name { get => name; set => Change(ref name, value); }

    /// <summary>Set by the control that owns the skin.</summary>
    public SkinState State { get => state; set => Change(ref state, value); }

    protected internal override void Draw(SKCanvas canvas, SKRect rect) => Skins.Find(name)?.Invoke(canvas, rect, state);
}
