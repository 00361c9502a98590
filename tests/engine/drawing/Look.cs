using Ink;
using SkiaSharp;

namespace 青砚山.检查;

/// <summary>Pictures of the scene, and single pixels of them counted from the upper left.</summary>
static class Look
{
    public static SKBitmap Whole()
    {
        var picture = new SKBitmap((int)Screen.Size.X, (int)Screen.Size.Y);
        using var canvas = new SKCanvas(picture);
        Renderer.Draw(canvas);
        return picture;
    }

    public static string At(int x, int y)
    {
        using SKBitmap picture = Whole();
        return picture.GetPixel(x, y).ToString()[3..];
    }

    /// <summary>A plain rectangle: its upper left corner on the parent, its size and colour.</summary>
    public static Image Box(Node parent, float x, float y, float width, float height, string color)
    {
        var node = new Node(color, parent) { Size = new(width, height) };
        node.Anchor(0, 1);
        node.Position = new(x, -y);
        Image image = node.Add<Image>();
        image.Sprite = Sprite.White;
        image.Color = SKColor.Parse(color);
        return image;
    }
}
