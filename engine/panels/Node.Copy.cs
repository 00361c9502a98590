namespace Ink;

/// <summary>Copying a node with all that hangs on it.</summary>
public sealed partial class Node
{
    /// <summary>
    /// Copies the node under a parent and shows the copy. What is copied are places, names and the public settings of behaviours;
    /// a setting that points into the copied tree points into the copy. Event handlers and private state stay behind.
    /// </summary>
    public Node Copy(Node parent, string? name = null)
    {
        Dictionary<object, object> copies = [];
        Node copy = CopyTree(copies);
        CopySettings(copies);
        copy.Name = name ?? Name;
        copy.active = true;
        copy.MoveTo(parent);
        return copy;
    }

    Node CopyTree(Dictionary<object, object> copies)
    {
        var copy = new Node(Name)
        {
            active = active,
            anchorMin = anchorMin, anchorMax = anchorMax, pivot = pivot,
            position = position, sizeDelta = sizeDelta, scale = scale, rotation = rotation,
        };
        copies[this] = copy;
        foreach (Behaviour behaviour in behaviours)
            copies[behaviour] = copy.Add(BehaviourKind.Of(behaviour.GetType()).Make());
        foreach (Node child in children) child.CopyTree(copies).MoveTo(copy);
        return copy;
    }

    void CopySettings(Dictionary<object, object> copies)
    {
        foreach (Behaviour behaviour in behaviours)
            foreach (Setting setting in BehaviourKind.Of(behaviour.GetType()).Settings)
                setting.Copy(behaviour, (Behaviour)copies[behaviour], original => copies.GetValueOrDefault(original, original));
        foreach (Node child in children) child.CopySettings(copies);
    }
}
