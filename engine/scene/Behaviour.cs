namespace Ink;

/// <summary>What a node does. Hooks that a class overrides are called; none needs its base called.</summary>
public abstract class Behaviour
{
    enum Stage { New, Created, Buried }

    readonly Hooks hooks;
    Stage stage;
    bool enabled = true, started;
    List<Routine>? routines;

    protected Behaviour() => hooks = Hooks.Of(GetType());

    /// <summary>The node that carries the behaviour.</summary>
    public Node Node { get; private set; } = null!;
    public bool Destroyed => Node is { Destroyed: true };

    /// <summary>Enabled, on an active node.</summary>
    public bool Shown { get; private set; }

    /// <summary>Switches the behaviour alone, without its node.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Node == null) return;
            Follow(Node.ActiveInScene);
            Scene.OrderChanged();
            Node.LayoutChanged();
        }
    }

    // Hooks

    /// <summary>Once, inside the call that brings the behaviour into the active scene.</summary>
    protected virtual void OnCreated() { }
    /// <summary>Once, before the first update: whoever made the node has configured it by then.</summary>
    protected virtual void OnFirstFrame() { }
    protected virtual void OnShown() { }
    protected virtual void OnHidden() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnFixedStep() { }
    /// <summary>At the end of the frame in which the node or the behaviour was destroyed.</summary>
    protected virtual void OnDestroyed() { }
    /// <summary>The node's size changed; told during layout.</summary>
    protected virtual void OnRectChanged() { }
    /// <summary>The computer or the session suspends the game, or resumes it.</summary>
    protected virtual void OnPause(bool paused) { }
    /// <summary>The player turns to the game again, after another program.</summary>
    protected virtual void OnReturn() { }
    protected virtual void OnQuit() { }

    // Routines

    /// <summary>Starts a routine; its first stretch runs inside this call. It ends when this behaviour is hidden or destroyed.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (!Shown)
        {
            Log.Warning("{0} is not shown: its routine does not start", this);
            routine.Stop();
            return routine;
        }
        (routines ??= []).Add(routine);
        routine.Start();
        return routine;
    }

    /// <summary>Calls back after scaled seconds, unless this behaviour is hidden before.</summary>
    public Routine After(double seconds, Action call)
    {
        return Run(Steps());
        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            call();
        }
    }

    public void StopRoutines()
    {
        if (routines == null) return;
        foreach (Routine routine in routines.ToArray()) routine.Stop();
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    // Life, driven by the node and the scene

    internal void Attach(Node node)
    {
        if (Node != null) throw new InvalidOperationException($"{this} already has a node");
        Node = node;
    }

    internal void Create()
    {
        if (stage != Stage.New || Destroyed) return;
        stage = Stage.Created;
        if (hooks.Has(Hook.Created)) Guard(OnCreated);
    }

    internal void Follow(bool nodeActive)
    {
        if (nodeActive) Create();
        bool now = nodeActive && enabled && !Destroyed && Node.ActiveInScene;
        if (now == Shown) return;
        Shown = now;
        if (now)
        {
            if (hooks.Has(Hook.FirstFrame | Hook.Update | Hook.LateUpdate | Hook.FixedStep)) Frames.Enlist(this);
            if (hooks.Has(Hook.Shown)) Guard(OnShown);
        }
        else
        {
            StopRoutines();
            if (hooks.Has(Hook.Hidden)) Guard(OnHidden);
        }
    }

    internal void Start()
    {
        if (started || !Shown) return;
        started = true;
        if (hooks.Has(Hook.FirstFrame)) Guard(OnFirstFrame);
    }

    /// <summary>In the list of those who take part in frames.</summary>
    internal bool Enlisted;

    internal bool DoneWithFrames => !Shown || (started && !hooks.Has(Hook.Update | Hook.LateUpdate | Hook.FixedStep));

    internal void Bury()
    {
        if (stage == Stage.Buried) return;
        bool lived = stage == Stage.Created;
        stage = Stage.Buried;
        if (lived && hooks.Has(Hook.Destroyed)) Guard(OnDestroyed);
    }

    // The three that run every frame are called without a delegate, so that a frame allocates nothing.
    internal void Update() { try { OnUpdate(); } catch (Exception error) { Report(error); } }
    internal void LateUpdate() { try { OnLateUpdate(); } catch (Exception error) { Report(error); } }
    internal void FixedStep() { try { OnFixedStep(); } catch (Exception error) { Report(error); } }
    internal void TellRectChanged() { if (stage == Stage.Created && hooks.Has(Hook.RectChanged)) Guard(OnRectChanged); }
    internal void TellPause(bool paused) { if (stage == Stage.Created && hooks.Has(Hook.Pause)) Guard(() => OnPause(paused)); }
    internal void TellReturn() { if (stage == Stage.Created && hooks.Has(Hook.Return)) Guard(OnReturn); }
    internal void TellQuit() { if (stage == Stage.Created && hooks.Has(Hook.Quit)) Guard(OnQuit); }
    internal bool Wants(Hook hook) => hooks.Has(hook);

    /// <summary>An exception in one behaviour is logged with its node's path and never stops the frame.</summary>
    private protected void Guard(Action hook)
    {
        try { hook(); }
        catch (Exception error) { Report(error); }
    }

    /// <summary>Gives a field its new value; tells whether that differs from the old one.</summary>
    private protected static bool Take<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        return true;
    }

    internal void Report(Exception error) => Log.Error("{0}: {1}", this, error);

    public override string ToString() => $"{Node?.Path}:{GetType().Name}";
}
