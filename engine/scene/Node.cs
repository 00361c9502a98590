using System.Numerics;

namespace Ink;

/// <summary>A named thing in the scene: ordered children, behaviours, and a place (Node.Place.cs). Compare with <see cref="Alive.IsAlive(Node?)"/>, not with null.</summary>
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Behaviour> behaviours = [];
    bool active = true;

    public Node(string name, Node? parent = null)
    {
        Name = name;
        if (parent != null) MoveTo(parent);
    }

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Behaviour> Behaviours => behaviours;

    /// <summary>Destroyed nodes are out of every look-up at once; code still running on them may finish.</summary>
    public bool Destroyed { get; private set; }

    /// <summary>Whether the node itself is switched on.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Destroyed) return;
            active = value;
            Follow();
            LayoutChanged();
        }
    }

    /// <summary>Whether the node is in the scene and on, with all its ancestors.</summary>
    public bool ActiveInScene { get; private set; }

    /// <summary>The frame since which it has been there.</summary>
    internal int Since { get; private set; }

    /// <summary>Names from the root down, for the log.</summary>
    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    public Node Root => Parent?.Root ?? this;

    /// <summary>Whether drawing it is the matter of <see cref="DrawOrder.Sheets"/>, not of its parent.</summary>
    internal bool StartsSheet;

    // Family

    /// <summary>Hangs the node under a parent, last among its siblings; its place relative to the parent stays.</summary>
    public void MoveTo(Node? parent, bool keepWorldPlace = false)
    {
        if (Destroyed || parent == Parent) return;
        if (parent != null && (parent.Destroyed || parent.IsBelow(this))) throw new InvalidOperationException($"{Path} cannot move under {parent.Path}");
        Matrix3x2 world = World;
        Detach();
        Parent = parent;
        parent?.children.Add(this);
        Scene.Forget(this);
        Scene.OrderChanged();
        if (keepWorldPlace) World = world;
        PlaceChanged();
        Follow();
        LayoutChanged();
    }

    public bool IsBelow(Node other)
    {
        for (Node? node = this; node != null; node = node.Parent)
            if (node == other) return true;
        return false;
    }

    /// <summary>Place among the siblings; later ones are drawn above.</summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this)) return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.LayoutChanged();
            Scene.OrderChanged();
        }
    }

    public void MoveLast() => Index = int.MaxValue;

    List<Node>? Siblings => Parent?.children ?? (Scene.Holds(this) ? Scene.RootList : null);

    void Detach()
    {
        if (Parent is not { } old) return;
        old.children.Remove(this);
        Parent = null;
        old.LayoutChanged();
    }

    // Look-ups; inactive nodes are found too

    /// <summary>A descendant by its path, such as "中层/货币/铜币". Names are taken to the letter.</summary>
    public Node? Find(string path)
    {
        Node? node = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            node = node.Child(path.AsSpan()[part]);
            if (node == null) return null;
        }
        return node;
    }

    Node? Child(ReadOnlySpan<char> name)
    {
        foreach (Node child in children)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>The first behaviour of a kind on this node.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Behaviour behaviour in behaviours)
            if (behaviour is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Behaviour, new() => Get<T>() ?? Add<T>();

    /// <summary>The first behaviour of a kind here or on the nearest ancestor.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The first behaviour of a kind here or below, in tree order.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } here) return here;
        foreach (Node child in children)
            if (child.GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>All behaviours of a kind here and below, in tree order.</summary>
    public List<T> GetAllBelow<T>() where T : class
    {
        List<T> found = [];
        Collect(found);
        return found;
    }

    internal void Collect<T>(List<T> found) where T : class
    {
        foreach (Behaviour behaviour in behaviours)
            if (behaviour is T match) found.Add(match);
        foreach (Node child in children) child.Collect(found);
    }

    // Behaviours

    /// <summary>Attaches a behaviour; its created hook runs inside this call when the node is active.</summary>
    public T Add<T>() where T : Behaviour, new() => Add(new T());

    public T Add<T>(T behaviour) where T : Behaviour
    {
        behaviour.Attach(this);
        behaviours.Add(behaviour);
        Scene.OrderChanged();
        behaviour.Follow(ActiveInScene);
        LayoutChanged();
        return behaviour;
    }

    // Life

    /// <summary>Brings the node and what hangs below it in line with the active flags above.</summary>
    internal void Follow()
    {
        bool now = !Destroyed && active && (Parent?.ActiveInScene ?? Scene.Holds(this));
        if (now == ActiveInScene) return;
        List<Behaviour> touched = [];
        Switch(now, touched);
        Scene.OrderChanged();
        // First everybody is created, then everybody is shown: a created hook may rely on its neighbours.
        if (now)
            foreach (Behaviour behaviour in touched) behaviour.Create();
        foreach (Behaviour behaviour in touched) behaviour.Follow(behaviour.Node.ActiveInScene);
    }

    void Switch(bool on, List<Behaviour> touched)
    {
        ActiveInScene = on;
        if (on) Since = Clock.Frame;
        touched.AddRange(behaviours);
        foreach (Node child in children)
            if (child.active) child.Switch(on, touched);
    }

    /// <summary>Takes the node out of the scene at once; the destroyed hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (Destroyed) return;
        MarkDestroyed();
        Detach();
        Scene.Forget(this);
        Follow();
        Scene.Bury(this);
    }

    void MarkDestroyed()
    {
        Destroyed = true;
        foreach (Node child in children) child.MarkDestroyed();
    }

    /// <summary>Destroys all children.</summary>
    public void Clear()
    {
        for (int i = children.Count - 1; i >= 0; i--) children[i].Destroy();
    }

    internal void Bury()
    {
        foreach (Behaviour behaviour in behaviours) behaviour.Bury();
        foreach (Node child in children) child.Bury();
    }

    public override string ToString() => Path;
}
