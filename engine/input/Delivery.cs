namespace Ink;

/// <summary>Brings an event to the nearest node that handles its kind, and there to everybody who does.</summary>
static class Delivery
{
    /// <summary>The node itself or its nearest ancestor that handles the kind.</summary>
    public static Node? Handler<T>(Node? from) where T : class
    {
        for (Node? node = from; node != null; node = node.Parent)
            for (int i = 0; i < node.Behaviours.Count; i++)
                if (Hears<T>(node.Behaviours[i])) return node;
        return null;
    }

    /// <summary>Listeners hear first, then the control itself: its handler may well close the panel, and a click sound must come before that.</summary>
    public static void Tell<T>(Node? node, Action<T> call) where T : class
    {
        if (node == null) return;
        Behaviour[] behaviours = [.. node.Behaviours.OrderBy(static behaviour => behaviour is Control)];
        foreach (Behaviour behaviour in behaviours)
        {
            if (!Hears<T>(behaviour)) continue;
            try { call((T)(object)behaviour); }
            catch (Exception error) { behaviour.Report(error); }
        }
    }

    static bool Hears<T>(Behaviour behaviour) where T : class => behaviour is T && behaviour.Shown && behaviour is not Control { Idle: true };
}
