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
            if (TakesPart(running[i], Hook.Update)) running[i].Update();
    }

    public static void LateUpdate()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (TakesPart(running[i], Hook.LateUpdate)) running[i].LateUpdate();
    }

    public static void FixedStep()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (TakesPart(running[i], Hook.FixedStep)) running[i].FixedStep();
    }

    /// <summary>Whoever came in the middle of the frame has its first frame now, before anything else.</summary>
    static bool TakesPart(Behaviour behaviour, Hook hook)
    {
        if (!behaviour.Shown || !behaviour.Wants(hook)) return false;
        behaviour.Start();
        return behaviour.Shown;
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
