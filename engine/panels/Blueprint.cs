/*
 * Turns a panel's XML into a tree of plans from which Build makes fresh nodes. The constructor
 * reads the attributes of each element into behaviours, placing steps, plain settings and wire
 * paths, then does the same for its children. Once the whole tree stands, Wire resolves settings
 * that point at other nodes into plans. Build makes all nodes first and only then connects them.
 * Problems are reported while reading, and the faulty attribute or wire is left out.
 */
using System.Xml.Linq;

namespace Ink;

/// <summary>A node of a panel file, read and checked once, built as often as it is needed.</summary>
sealed class Blueprint
{
    readonly string name;
    readonly Blueprint? parent;
    readonly List<BehaviourKind> kinds = [];
    readonly List<Action<Node>> placing = [];
    /// <summary>
    /// Behaviour is an index into kinds and, after building, into node.Behaviours. Value is parsed
    /// once, so all builds are given the same object.
    /// </summary>
    readonly List<(int Behaviour, Setting Setting, object? Value)> settings = [];
    readonly Dictionary<Setting, string> paths = [];
    readonly List<(int Behaviour, Setting Setting, Blueprint Target)> wires = [];
    readonly Blueprint[] children;

    /// <summary>What is wrong with the panel goes to <paramref name="complain"/>; the rest of it holds.</summary>
    public static Blueprint Of(XElement panel, Action<string> complain)
    {
        var root = new Blueprint(panel, null, complain);
        // Only now, because a path may lead to a plan that is read later than the one naming it.
        root.Wire(complain);
        return root;
    }

    Blueprint(XElement element, Blueprint? parent, Action<string> complain)
    {
        // Parent and name are set before anything can complain, since Where is made from them.
        this.parent = parent;
        string kind = element.Name.LocalName;
        name = element.Attribute("name")?.Value ?? kind;
        string attached = element.Attribute("do")?.Value ?? "";
        // An element not called Node names its first behaviour itself: <Skin do="Button"> gives
        // Skin, then Button.
        foreach (string wanted in (kind == nameof(Node) ? attached : kind + " " + attached).Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (BehaviourKind.Named(wanted) is { } known) kinds.Add(known);
            else complain($"{Where}: nothing is named {wanted}");

        // Placing steps run in the order they are read, so "at, size, anchor" becomes anchor (0),
        // size (2), at (3).
        foreach (XAttribute attribute in element.Attributes().OrderBy(static a => Placing.Rank(a.Name.LocalName)))
        {
            // One bad attribute does not stop the others. A Parse called by reflection wraps its
            // error, hence the inner exception.
            try { Read(attribute.Name.LocalName, attribute.Value); }
            catch (Exception error) { complain($"{Where} {attribute}: {(error.InnerException ?? error).Message}"); }
        }
        children = [.. element.Elements().Select(child => new Blueprint(child, this, complain))];
    }

    string Where => parent == null ? name : $"{parent.Where}/{name}";
    Blueprint Root => parent?.Root ?? this;

    void Read(string attribute, string value)
    {
        if (attribute is "name" or "do") return;
        // A setting of a behaviour wins over placing, so that a text may have its own size.
        for (int i = 0; i < kinds.Count; i++)
        {
            if (kinds[i].Find(attribute) is not { } setting) continue;
            if (setting.IsWire) paths[setting] = value;
            else settings.Add((i, setting, Values.Read(setting.Type, value)));
            return;
        }
        placing.Add(Placing.Read(attribute, value) ?? throw new FormatException("no such attribute"));
    }

    // Wires: settings that hold another node of the panel, or a behaviour on it

    void Wire(Action<string> complain)
    {
        for (int i = 0; i < kinds.Count; i++)
            foreach (Setting setting in kinds[i].Settings)
            {
                if (!setting.IsWire) continue;
                string? path = paths.GetValueOrDefault(setting);
                // A written path that finds nothing fitting is reported whether or not the setting
                // is required; without a path, only a required setting is.
                if ((path == null ? Nearest(setting) : At(path)) is { } target && target.Fits(setting)) wires.Add((i, setting, target));
                else if (path != null || setting.Required)
                    complain($"{Where} {kinds[i].Type.Name}.{setting.Name}: no {setting.Type.Name} {(path == null ? "of this name below" : "at " + path)}");
            }
        foreach (Blueprint child in children) child.Wire(complain);
    }

    /// <summary>The nearest of the setting's own name, here or below.</summary>
    Blueprint? Nearest(Setting setting)
    {
        // Goes level by level, so a child called "Title" is found before a grandchild of that
        // name; within a level the first in file order wins.
        for (Blueprint[] level = [this]; level.Length > 0; level = [.. level.SelectMany(static plan => plan.children)])
            if (Array.Find(level, plan => plan.name == setting.Name && plan.Fits(setting)) is { } found) return found;
        return null;
    }

    /// <summary>"a/b" is below the node itself, "/a/b" below the panel's root, "." the node.</summary>
    Blueprint? At(string path)
    {
        Blueprint? plan = path.StartsWith('/') ? Root : this;
        // Each step looks at direct children only, and once one is missing the result stays null.
        foreach (string step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
            if (step != ".") plan = plan == null ? null : Array.Find(plan.children, child => child.name == step);
        return plan;
    }

    bool Fits(Setting setting) => setting.Type == typeof(Node) || kinds.Exists(kind => kind.Type.IsAssignableTo(setting.Type));

    public Node Build()
    {
        // Maps each plan to its node in this build, so that wires reach this copy and not one
        // built earlier.
        Dictionary<Blueprint, Node> built = [];
        Node root = Build(built);
        foreach ((Blueprint plan, Node node) in built)
            foreach ((int behaviour, Setting setting, Blueprint target) in plan.wires)
                setting.Set(node.Behaviours[behaviour], setting.Type == typeof(Node) ? built[target] : built[target].Behaviours.First(setting.Type.IsInstanceOfType));
        return root;
    }

    Node Build(Dictionary<Blueprint, Node> built)
    {
        var node = new Node(name);
        built.Add(this, node);
        // Behaviours are added before the settings, which find them by index; wired settings are
        // still unset here.
        foreach (BehaviourKind kind in kinds) node.Add(kind.Make());
        foreach (Action<Node> place in placing) place(node);
        foreach ((int behaviour, Setting setting, object? value) in settings) setting.Set(node.Behaviours[behaviour], value);
        foreach (Blueprint child in children) child.Build(built).MoveTo(node);
        return node;
    }
}
