using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Ink;

/// <summary>
/// The parts that panels share, from one file: every child of its root is a part, used in panel files by its name.
/// <code>
/// &lt;主按钮 text="" font="46"&gt;                                what the user may give, with its default
///   &lt;Skin do="Button" skin="按钮.主" size="300,104"&gt;      the part itself; the user's other attributes override these
///     &lt;Text name="文本" content="{text}" size="{font}"/&gt;
///     &lt;slot/&gt;                                            where the user's children go; without it, last
/// </code>
/// The part named "colours" holds colours by name; "{金字}" works wherever a part's or a panel's attribute wants one.
/// </summary>
sealed partial class PartBook
{
    const string Colours = "colours";
    readonly Dictionary<string, XElement> parts;
    readonly Dictionary<string, string> colours;

    /// <summary>Adds a folder's own parts to those it shares with others.</summary>
    public PartBook(XElement? root, PartBook? shared = null)
    {
        (parts, colours) = (new(shared?.parts ?? []), new(shared?.colours ?? []));
        foreach (XElement part in root?.Elements() ?? [])
            if (part.Name.LocalName == Colours)
                foreach (XAttribute colour in part.Attributes()) colours[colour.Name.LocalName] = colour.Value;
            else parts[part.Name.LocalName] = part;
    }

    /// <summary>Replaces shared parts by what they stand for, all the way down.</summary>
    public XElement Expand(XElement element, int depth = 0)
    {
        if (depth > 30) throw new FormatException($"<{element.Name}> is made of itself");
        if (parts.TryGetValue(element.Name.LocalName, out XElement? part))
            return Expand(Use(part, element), depth + 1);

        var expanded = new XElement(element.Name, element.Attributes().Select(attribute => new XAttribute(attribute.Name, Fill(attribute.Value, colours))));
        foreach (XElement child in element.Elements()) expanded.Add(Expand(child, depth));
        return expanded;
    }

    static XElement Use(XElement part, XElement user)
    {
        Dictionary<string, string> given = part.Attributes().ToDictionary(static a => a.Name.LocalName, static a => a.Value);
        XElement root = part.Elements().SingleOrDefault() ?? throw new FormatException($"the part {part.Name} needs one element");
        root = new XElement(root);
        root.SetAttributeValue("name", user.Attribute("name")?.Value ?? root.Attribute("name")?.Value ?? part.Name.LocalName);
        // Whoever gives a part its whole rectangle leaves nothing to the part's own place and size.
        if (user.Attribute("rect") != null || user.Attribute("foot") != null || user.Attribute("fill") != null)
            foreach (string former in (string[])["anchor", "at", "size"]) root.SetAttributeValue(former, null);
        foreach (XAttribute attribute in user.Attributes())
            if (given.ContainsKey(attribute.Name.LocalName)) given[attribute.Name.LocalName] = attribute.Value;
            else root.SetAttributeValue(attribute.Name, attribute.Value);
        foreach (XElement element in root.DescendantsAndSelf())
            foreach (XAttribute attribute in element.Attributes()) attribute.Value = Fill(attribute.Value, given);

        XElement? slot = root.Descendants("slot").FirstOrDefault();
        if (slot == null) root.Add(user.Elements());
        else slot.ReplaceWith(user.Elements());
        return root;
    }

    /// <summary>Puts values in place of {names}; unknown names stay for whoever knows them.</summary>
    static string Fill(string text, Dictionary<string, string> values) =>
        text.Contains('{') ? Placeholder().Replace(text, match => values.GetValueOrDefault(match.Groups[1].Value, match.Value)) : text;

    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex Placeholder();
}
