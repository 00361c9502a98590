namespace Ink;

/// <summary>Is on or off. In a <see cref="ToggleGroup"/> only one is on.</summary>
public class Toggle : Control, IClick
{
    bool on;

    /// <summary>Setting it tells <see cref="Changed"/>. In a group, the one that was on goes off first and tells that.</summary>
    public bool On { get => on; set => Set(value, tell: true); }

    /// <summary>Shown only while it is on.</summary>
    public Node? Check { get; set; }

    public Action<bool>? Changed { get; set; }

    /// <summary>Asked with the new value when the player presses it, before anything changes here or in the group; false leaves everything as it is.</summary>
    public Func<bool, bool>? MayChange { get; set; }

    public void SetSilently(bool value) => Set(value, tell: false);

    protected override SkinState State => base.State with { On = on };

    internal ToggleGroup? Group => Node?.GetAbove<ToggleGroup>();

    public void OnClick(Pointer pointer)
    {
        if (!TakesClick(pointer) || (on && Group is { AllowsNone: false }) || MayChange?.Invoke(!on) == false) return;
        On = !on;
    }

    protected override void OnShown()
    {
        // Whoever was chosen while this one was hidden stays chosen.
        if (on && Group is { } group && group.Chosen(except: this) != null) on = false;
        Show();
    }

    void Set(bool value, bool tell)
    {
        if (on == value) return;
        on = value;
        if (on && Shown && Group?.Chosen(except: this) is { } former) former.Set(false, tell);
        Show();
        if (tell && on == value) Tell(Changed, value);
    }

    void Show()
    {
        if (Check is { } check) check.Active = on;
        ShowState();
    }
}
