namespace Ink;

/// <summary>What the player can press. It shows its state through the skins on its node and below, down to the next control.</summary>
public abstract class Control : Behaviour, IPress, IHover
{
    /// <summary>The name of the text node in every button, tab and field.</summary>
    public const string LabelName = "文本";

    bool interactable = true, grey, pressed, hovered;

    /// <summary>Off: it looks disabled and swallows touches.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>It looks disabled and takes touches all the same: what it does will be refused, and the refusal says why.</summary>
    public bool Grey
    {
        get => grey;
        set
        {
            grey = value;
            ShowState();
        }
    }

    public Text? Label => Node.Find<Text>(LabelName);

    /// <summary>Only shows something: touches go to whatever is around it.</summary>
    internal virtual bool Idle => false;

    protected virtual SkinState State => new(Pressed: pressed && hovered, Disabled: !interactable || grey, Hovered: hovered);

    protected void ShowState()
    {
        if (Node != null) Show(Node, State);
    }

    static void Show(Node node, SkinState state)
    {
        for (int i = 0; i < node.Behaviours.Count; i++)
            if (node.Behaviours[i] is IShowsState face) face.State = state;
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Get<Control>() == null) Show(node.Children[i], state);
    }

    /// <summary>Told of every click that a button or toggle takes, before its own handler: that one may well close the panel.</summary>
    public static Action? ClickTaken { get; set; }

    protected bool Takes(Pointer pointer) => interactable && pointer.Button == PointerButton.Primary;

    protected bool TakesClick(Pointer pointer)
    {
        if (!Takes(pointer)) return false;
        Tell(ClickTaken);
        return true;
    }

    protected override void OnShown() => ShowState();

    protected override void OnHidden() => pressed = hovered = false;

    public virtual void OnPress(Pointer pointer)
    {
        pressed = Takes(pointer);
        ShowState();
    }

    public virtual void OnRelease(Pointer pointer)
    {
        pressed = false;
        ShowState();
    }

    public void OnEnter(Pointer pointer)
    {
        hovered = true;
        ShowState();
    }

    public void OnLeave(Pointer pointer)
    {
        hovered = false;
        ShowState();
    }

    /// <summary>Calls every handler, whatever happens in the others.</summary>
    protected void Tell<T>(Action<T>? handlers, T value)
    {
        foreach (Action<T> handler in Delegate.EnumerateInvocationList(handlers)) Guard(() => handler(value));
    }

    protected void Tell(Action? handlers)
    {
        foreach (Action handler in Delegate.EnumerateInvocationList(handlers)) Guard(handler);
    }
}
