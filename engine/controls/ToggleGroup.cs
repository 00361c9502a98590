namespace Ink;

/// <summary>The toggles below it, of which one at most is on. Hidden ones do not count.</summary>
public sealed class ToggleGroup : Behaviour
{
    /// <summary>Whether the player may switch off the one that is on; code always may.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>The one that is on.</summary>
    public Toggle? Chosen(Toggle? except = null)
    {
        foreach (Toggle toggle in Node.GetAllBelow<Toggle>())
            if (toggle is { On: true, Shown: true } && toggle != except && toggle.Group == this) return toggle;
        return null;
    }
}
