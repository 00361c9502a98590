using System.Xml.Linq;

namespace Ink;

/// <summary>A node of a panel file, read and checked once, built as often as it is needed.</summary>
sealed class Blueprint
{
    readonly string name;
    readonly List<BehaviourKind> kinds = [];
    readonly List<Action<Node>> placing = [];
    readonly List<(int Behaviour, Setting Setting, object? Value)> settings = [];
    readonly List<(int Behaviour, Setting Setting, string Path)> wires = [];
    readonly Blueprint[] children;

    /// <summary>What is wrong with the element goes to <paramref name="complain"/>; the rest of it holds.</summary>
    public Blueprint(XElement element, Action<string> complain)
    {
        string kind = element.Name.LocalName;
        name = element.Attribute("name")?.Value ?? kind;
        string attached = element.Attribute("do")?.Value ?? "";
        foreach (string wanted in (kind == nameof(Node) ? attached : kind + " " + attached).Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (BehaviourKind.Named(wanted) is { } known) kinds.Add(known);
            else complain($"{Where(element)}: nothing is named {wanted}");

        foreach (XAttribute attribute in element.Attributes().OrderBy(static a => Placing.Rank(a.Name.LocalName)))
        {
            try { Read(attribute.Name.LocalName, attribute.Value); }
            catch (Exception error) { complain($"{Where(element)} {attribute}: {(error.InnerException ?? error).Message}"); }
        }
        children = [.. element.Elements().Select(child => new Blueprint(child, complain))];
    }

    static string Where(XElement element) => string.Join("/", element.AncestorsAndSelf().Reverse().Select(static e => e.Attribute("name")?.Value ?? e.Name.LocalName));

    void Read(string attribute, string value)
    {
        if (attribute is "name" or "do") return;
        // A setting of a behaviour wins over placing, so that a text may have its own size.
        for (int i = 0; i < kinds.Count; i++)
        {
            if (kinds[i].Find(attribute) is not { } setting) continue;
            if (setting.Type == typeof(Node) || setting.Type.IsAssignableTo(typeof(Behaviour))) wires.Add((i, setting, value));
            else settings.Add((i, setting, Values.Read(setting.Type, value)));
            return;
        }
        placing.Add(Placing.Read(attribute, value) ?? throw new FormatException("no such attribute"));
    }

    public Node Build(Action<string> complain)
    {
        List<(Blueprint Plan, Node Node)> built = [];
        Node root = Build(built);
        foreach ((Blueprint plan, Node node) in built)
            foreach ((int behaviour, Setting setting, string path) in plan.wires)
            {
                // "a/b" below the node itself, "/a/b" below the panel's root, "." the node.
                Node? target = path == "." ? node : path == "/" ? root : path.StartsWith('/') ? root.Find(path[1..]) : node.Find(path);
                object? value = setting.Type == typeof(Node) ? target : target?.Behaviours.FirstOrDefault(setting.Type.IsInstanceOfType);
                if (value == null) complain($"{node.Path} {setting.Name}: no {setting.Type.Name} at {path}");
                else setting.Set(node.Behaviours[behaviour], value);
            }
        return root;
    }

    Node Build(List<(Blueprint, Node)> built)
    {
        var node = new Node(name);
        built.Add((this, node));
        foreach (BehaviourKind kind in kinds) node.Add(kind.Make());
        foreach (Action<Node> place in placing) place(node);
        foreach ((int behaviour, Setting setting, object? value) in settings) setting.Set(node.Behaviours[behaviour], value);
        foreach (Blueprint child in children) child.Build(built).MoveTo(node);
        return node;
    }
}
