namespace Ink;

/// <summary>What lies under the pointer, as the player knows it: the thing, what it shows and whether it is on.</summary>
sealed class Target
{
    readonly Node? node;
    readonly Canvas? panel;
    readonly string place, face;
    readonly bool on;

    public Target(Node? hit)
    {
        Control? control = hit?.GetAbove<Control>();
        node = control?.Node ?? hit;
        panel = node?.GetAbove<Canvas>();
        place = PlaceOf(node);
        face = string.Concat(control?.Node.GetAllBelow<Graphic>().Where(static part => part.Shown).Select(Shown) ?? []);
        on = control is Toggle { On: true };
    }

    /// <summary>The frame since which it has been there.</summary>
    public int? Since => node?.Since;

    /// <summary>A list that was built anew has the same buttons in the same places; another panel is another matter.</summary>
    public bool Is(Target other) => (node == other.node || (panel == other.panel && place == other.place)) && face == other.face && on == other.on;

    static string PlaceOf(Node? node) => node == null ? "" : $"{PlaceOf(node.Parent)}/{node.Index} {node.Name}";

    /// <summary>Numbers may count what was pressed: the button stays the same.</summary>
    static string Shown(Graphic part) => part switch
    {
        Text text => string.Concat(text.Value.Where(static character => !char.IsDigit(character))),
        Image image => $"{image.Sprite}",
        _ => "",
    };
}
