namespace Ink;

/// <summary>Steps that go on over many frames, hosted by a behaviour. Its clean-up runs however it ends.</summary>
public sealed class Routine
{
    static readonly List<Routine> all = [];

    readonly Behaviour host;
    readonly Stack<IEnumerator<Wait>> steps = [];
    Wait wait;
    double wakeAt;
    int startedAt;
    bool inside;

    internal Routine(Behaviour host, IEnumerator<Wait> steps)
    {
        this.host = host;
        this.steps.Push(steps);
        Running = true;
    }

    public bool Running { get; private set; }

    /// <summary>What ended the routine early, if an exception did.</summary>
    public Exception? Error { get; private set; }

    /// <summary>How many there are in the whole game.</summary>
    public static int Count => all.Count;

    internal void Start()
    {
        all.Add(this);
        Go();
    }

    public void Stop()
    {
        if (!Running) return;
        Running = false;
        host.Forget(this);
        // A routine that stops itself goes on to its next wait; only then can it be cleaned up.
        if (!inside) CleanUp();
    }

    void Go()
    {
        inside = true;
        try
        {
            while (Running)
            {
                if (steps.Peek().MoveNext())
                {
                    wait = steps.Peek().Current;
                    if (wait.What != Wait.Kind.Steps) break;
                    steps.Push((IEnumerator<Wait>)wait.Target!);
                }
                else
                {
                    steps.Pop().Dispose();
                    if (steps.Count == 0) Stop();
                }
            }
        }
        catch (Exception error) { Fail(error); }
        inside = false;
        if (!Running) CleanUp();
        startedAt = Clock.Frame;
        wakeAt = wait.Length + (wait.What == Wait.Kind.RealSeconds ? Clock.RealNow : Clock.Now);
    }

    void CleanUp()
    {
        while (steps.TryPop(out IEnumerator<Wait>? left))
        {
            try { left.Dispose(); }
            catch (Exception error) { host.Report(error); }
        }
    }

    bool Ready => wait.What switch
    {
        Wait.Kind.Seconds => Clock.Now >= wakeAt,
        Wait.Kind.RealSeconds => Clock.RealNow >= wakeAt,
        Wait.Kind.Until => Holds((Func<bool>)wait.Target!),
        _ => true,
    };

    bool Holds(Func<bool> condition)
    {
        try { return condition(); }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    void Fail(Exception error)
    {
        Error = error;
        host.Report(error);
        Stop();
    }

    /// <summary>Lets every routine go on whose wait is over; those started meanwhile have to wait for the next call.</summary>
    internal static void GoOn()
    {
        for (int i = 0, count = all.Count; i < count; i++)
        {
            Routine routine = all[i];
            if (routine.Running && routine.startedAt != Clock.Frame && routine.Ready) routine.Go();
        }
        all.RemoveAll(static routine => !routine.Running);
    }

    internal static void Clear()
    {
        foreach (Routine routine in all.ToArray()) routine.Stop();
        all.Clear();
    }
}
