namespace Ink;

public class Button : Control, IClick
{
    Action? meant;

    /// <summary>Add with +=, remove with -=, replace all with =.</summary>
    public Action? Clicked { get; set; }

    /// <summary>What a click does while the button is disabled: it can say why.</summary>
    public Action? ClickedDisabled { get; set; }

    /// <summary>The press belongs to what lay under the finger: a list may be sorted anew before it is lifted.</summary>
    public override void OnPress(Pointer pointer)
    {
        meant = Clicked;
        base.OnPress(pointer);
    }

    public override void OnRelease(Pointer pointer)
    {
        if (!pointer.Clicks) meant = null;
        base.OnRelease(pointer);
    }

    public void OnClick(Pointer pointer)
    {
        Action? does = meant ?? Clicked;
        meant = null;
        if (TakesClick(pointer)) Tell(does);
        else if (!Interactable) Tell(ClickedDisabled);
    }

    /// <summary>As a click does, from the keyboard.</summary>
    public void Press()
    {
        if (!Interactable || !Shown) return;
        Tell(ClickTaken);
        Tell(Clicked);
    }
}
