namespace Ink;

/// <summary>The behaviours that take part in frames, in the order in which they were shown.</summary>
static class Frames
{
    static readonly List<Behaviour> running = [];

    public static void Enlist(Behaviour behaviour)
    {
        if (behaviour.Enlisted) return;
        behaviour.Enlisted = true;
        running.Add(behaviour);
    }

    /// <summary>First frames of whoever is new.</summary>
    public static void Start()
    {
        for (int i = 0, count = running.Count; i < count; i++) running[i].Start();
    }

    public static void Update()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i] is { Shown: true } behaviour && behaviour.Wants(Hook.Update)) behaviour.Update();
    }

    public static void LateUpdate()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i] is { Shown: true } behaviour && behaviour.Wants(Hook.LateUpdate)) behaviour.LateUpdate();
    }

    public static void FixedStep()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i] is { Shown: true } behaviour && behaviour.Wants(Hook.FixedStep)) behaviour.FixedStep();
    }

    /// <summary>Lets go of whoever was hidden or has nothing more to do.</summary>
    public static void Tidy()
    {
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
            if (running[i].DoneWithFrames) running[i].Enlisted = false;
            else running[kept++] = running[i];
        running.RemoveRange(kept, running.Count - kept);
    }

    public static void Clear()
    {
        foreach (Behaviour behaviour in running) behaviour.Enlisted = false;
        running.Clear();
    }
}
