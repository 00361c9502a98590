namespace Ink;

/// <summary>Writes the value of the slider it belongs to into the text on its node.</summary>
public sealed class PercentText : Behaviour, IShowsState
{
    SkinState IShowsState.State
    {
        set => Node.Get<Text>()?.Value = $"{value.Value:0%}";
    }
}
