using System.Numerics;
using Ink;

namespace 青砚山.检查;

/// <summary>A fresh game with nothing in it but one root node that fills the screen.</summary>
static class EmptyScene
{
    public static Node Start(float width = 1000, float height = 2000)
    {
        Scene.Define("empty", static () => { });
        App.Start(typeof(EmptyScene).Assembly, "empty");
        Screen.Size = new(width, height);
        var root = new Node("root");
        root.Stretch();
        return Scene.Add(root);
    }

    /// <summary>Distance of a node's upper left corner from the screen's, and its size: "x,y widthxheight".</summary>
    public static string Place(this Node node)
    {
        Vector2 corner = node.ToWorld(node.Corner + new Vector2(0, node.Size.Y));
        return $"{corner.X},{Screen.Size.Y - corner.Y} {node.Size.X}x{node.Size.Y}";
    }
}
