using SkiaSharp;

namespace Ink;

/// <summary>Shows one of the named skins, in the state of the control it belongs to.</summary>
public sealed class Skin : Graphic, IShowsState
{
    static readonly SKNoDrawCanvas nowhere = new(1, 1);

    string look = "";
    SkinState state;

    public string Look { get => look; set => Change(ref look, value); }

    /// <summary>Set by the control that owns the skin.</summary>
    public SkinState State { get => state; set => Change(ref state, value); }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        Skins.Growing = Growing;
        Skins.Draw(look, canvas, rect, state);
    }

    internal override void Foresee()
    {
        nowhere.SetMatrix(Last.Place);
        Draw(nowhere, Last.Rect);
    }

    protected internal override bool Opaque => Skins.Opaque(look);

    protected internal override SKRect Reach(SKRect rect)
    {
        float spill = Skins.Spill(look);
        return SKRect.Inflate(rect, spill, spill);
    }
}
