using SkiaSharp;

namespace Ink;

/// <summary>Colours the graphic on its node by the state of the control it belongs to.</summary>
public sealed class StateTint : Behaviour, IShowsState
{
    public SKColorF Normal { get; set; } = SKColors.White;
    public SKColorF Hovered { get; set; } = SKColors.White;
    public SKColorF Pressed { get; set; } = SKColors.White;
    public SKColorF Disabled { get; set; } = SKColors.White;

    /// <summary>While a toggle is on, in place of all others; none: no difference.</summary>
    public SKColorF? On { get; set; }

    SkinState IShowsState.State
    {
        set
        {
            if (Node.Get<Graphic>() is { } graphic)
                graphic.Color = value.On && On is { } on ? on : value.Disabled ? Disabled : value.Pressed ? Pressed : value.Hovered ? Hovered : Normal;
        }
    }
}
