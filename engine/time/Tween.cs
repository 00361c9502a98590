using System.Numerics;

namespace Ink;

/// <summary>Moves a node in a straight line at constant speed. When it arrives it is over, then the callback runs, which may start the next one.</summary>
public sealed class Tween
{
    static readonly List<Tween> all = [];

    readonly Node node;
    readonly Vector2 from, to;
    readonly double length;
    readonly Action? arrived;
    double passed;

    Tween(Node node, Vector2 to, double seconds, Action? arrived)
    {
        this.node = node;
        this.to = to;
        this.arrived = arrived;
        from = node.Position;
        length = seconds;
        Running = true;
    }

    /// <summary>Neither arrived nor killed; a paused one is still running.</summary>
    public bool Running { get; private set; }
    public bool Paused { get; private set; }

    public static Tween Move(Node node, Vector2 to, double seconds, Action? arrived = null)
    {
        var tween = new Tween(node, to, seconds, arrived);
        all.Add(tween);
        return tween;
    }

    public void Pause() => Paused = true;
    public void Play() => Paused = false;

    /// <summary>Ends it where it is, without the callback.</summary>
    public void Kill() => Running = false;

    void GoOn()
    {
        if (node.Destroyed) Kill();
        if (!Running || Paused) return;
        passed += Clock.Delta;
        if (passed < length)
        {
            node.Position = Vector2.Lerp(from, to, (float)(passed / length));
            return;
        }
        node.Position = to;
        Running = false;
        try { arrived?.Invoke(); }
        catch (Exception error) { Log.Error("{0}: {1}", node, error); }
    }

    internal static void Advance()
    {
        for (int i = 0, count = all.Count; i < count; i++) all[i].GoOn();
        all.RemoveAll(static tween => !tween.Running);
    }

    internal static void Clear() => all.Clear();
}
