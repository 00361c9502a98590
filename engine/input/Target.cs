namespace Ink;

/// <summary>What lies under the pointer, as the player knows it: the thing, what is written on it and whether it is on.</summary>
sealed class Target
{
    readonly Node? node;
    readonly string place, words;
    readonly bool on;

    public Target(Node? hit)
    {
        Control? control = hit?.GetAbove<Control>();
        node = control?.Node ?? hit;
        place = PlaceOf(node);
        // Numbers count what was pressed: the button stays the same.
        words = string.Concat(control?.Node.GetAllBelow<Text>().Where(static text => text.Shown).SelectMany(static text => text.Value).Where(static character => !char.IsDigit(character)) ?? []);
        on = control is Toggle { On: true };
    }

    /// <summary>A list that was built anew has the same buttons in the same places.</summary>
    public bool Is(Target other) => (node == other.node || place == other.place) && words == other.words && on == other.on;

    static string PlaceOf(Node? node) => node == null ? "" : $"{PlaceOf(node.Parent)}/{node.Index} {node.Name}";
}
