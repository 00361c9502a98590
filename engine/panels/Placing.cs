using System.Numerics;

namespace Ink;

/// <summary>
/// The attributes that place a node. Distances are read as on paper, from the upper left, unless anchors are given:
/// <code>
/// rect="x,y,width,height"             hangs from the parent's upper left corner, y downward
/// foot="x,y,width,height"             stands on the parent's lower edge, y upward
/// fill="margin" or "left,top,right,bottom"    the parent's rectangle less the margins
/// anchor="x,y" at="x,y" size="w,h"    held at a point of the parent (0 to 1, y upward), by the node's own same point
/// anchor="x,y,x,y"                    stretched between two points of the parent
/// pivot="x,y"  scale="s" or "x,y"  rotate="degrees"  active="false"
/// </code>
/// </summary>
static class Placing
{
    /// <summary>What an attribute does to a node; none when it does not place.</summary>
    public static Action<Node>? Read(string name, string value) => name switch
    {
        "rect" => Rect(Values.Floats(value, 4)),
        "foot" => Foot(Values.Floats(value, 4)),
        "fill" => Fill(Values.Floats(value, 1, 4)),
        "anchor" => Anchor(Values.Floats(value, 2, 4)),
        "at" => At(Values.Vector(value)),
        "size" => Size(Values.Vector(value)),
        "pivot" => Pivot(Values.Vector(value)),
        "scale" => Scale(Values.Floats(value, 1, 2)),
        "rotate" => Rotate(Values.Floats(value, 1)[0]),
        "active" => Active(bool.Parse(value)),
        _ => null,
    };

    /// <summary>Anchors come first: a later pivot or position holds on to them.</summary>
    public static int Rank(string name) => name switch { "anchor" or "rect" or "foot" or "fill" => 0, "pivot" => 1, "size" => 2, _ => 3 };

    static Action<Node> Rect(float[] n) => node =>
    {
        node.AnchorMin = node.AnchorMax = new(0, 1);
        node.SizeDelta = new(n[2], n[3]);
        node.Position = new(n[0] + (n[2] / 2), -n[1] - (n[3] / 2));
    };

    static Action<Node> Foot(float[] n) => node =>
    {
        node.AnchorMin = node.AnchorMax = Vector2.Zero;
        node.SizeDelta = new(n[2], n[3]);
        node.Position = new(n[0] + (n[2] / 2), n[1] + (n[3] / 2));
    };

    static Action<Node> Fill(float[] n) => node =>
    {
        if (n.Length == 1) node.Stretch(n[0], n[0], n[0], n[0]);
        else node.Stretch(left: n[0], top: n[1], right: n[2], bottom: n[3]);
    };

    static Action<Node> Anchor(float[] n) => node =>
    {
        if (n.Length == 2) node.Anchor(n[0], n[1]);
        else (node.AnchorMin, node.AnchorMax, node.SizeDelta) = (new(n[0], n[1]), new(n[2], n[3]), Vector2.Zero);
    };

    static Action<Node> At(Vector2 value) => node => node.Position = value;
    static Action<Node> Size(Vector2 value) => node => node.SizeDelta = value;
    static Action<Node> Pivot(Vector2 value) => node => node.Pivot = value;
    static Action<Node> Scale(float[] n) => node => node.Scale = new(n[0], n[^1]);
    static Action<Node> Rotate(float value) => node => node.Rotation = value;
    static Action<Node> Active(bool value) => node => node.Active = value;
}
