/*
 * Checks how pictures and lines come out on a scene of 100 by 100 units, by reading single pixels
 * of the rendered result. A test starts an empty scene, hangs a box or a line strip into it,
 * changes its properties and renders again through Look. Pixels are counted from the upper left,
 * while node positions grow upwards.
 */
using Ink;
using SkiaSharp;

namespace 青砚山.检查;

public class ImageTests
{
    [Theory]
    [InlineData(FillDirection.Right, "#   #   #   #   ")]
    [InlineData(FillDirection.Left, "   #   #   #   #")]
    [InlineData(FillDirection.Down, "####            ")]
    [InlineData(FillDirection.Up, "            ####")]
    [InlineData(FillDirection.Clockwise, "  ##  ##   #    ")]
    [InlineData(FillDirection.CounterClockwise, "##  ##  #       ")]
    public void A_filled_image_shows_its_share(FillDirection direction, string seen)
    {
        Image image = Look.Box(EmptyScene.Start(100, 100), 0, 0, 100, 100, "#ffffff");
        (image.FillDirection, image.Fill) = (direction, 0.36f);
        using SKBitmap picture = Look.Whole();
        // Samples lie at 12, 37, 62 and 87 each way, read row by row. A fill of 0.36 from the left
        // ends at 36, just short of the second column. Clockwise it covers 129.6 degrees from the
        // top: the sample at (87, 62) lies at about 108 degrees and is filled, the one at (62, 62)
        // at 135 and is not.
        string shown = string.Concat(Enumerable.Range(0, 16).Select(i => picture.GetPixel(12 + (i % 4 * 25), 12 + (i / 4 * 25)).Red > 128 ? '#' : ' '));
        Assert.Equal(seen, shown);
    }

    [Fact]
    public void A_dyed_picture_looks_as_if_it_were_tinted()
    {
        Image image = Look.Box(EmptyScene.Start(100, 100), 0, 0, 100, 100, "#ff8040");
        Sprite gray = Sprite.FromPixels("gray", 2, 2, [.. Enumerable.Repeat(SKColors.Silver, 4)]);
        image.Sprite = gray;
        string tinted = Look.At(50, 50);
        (image.Sprite, image.Color) = (gray.Dyed(SKColor.Parse("#ff8040")), SKColors.White);
        // A tint multiplies each channel: silver is c0, so ff, 80 and 40 give c0, 60 and 30.
        Assert.Equal(("c06030", "c06030"), (tinted, Look.At(50, 50)));
    }

    sealed class Mirror : Behaviour, IMeshEffect
    {
        public void Change(Mesh mesh)
        {
            // Negating both axes turns the mesh half round about the node's own origin.
            for (int i = 0; i < mesh.Vertices.Count; i++) mesh.Vertices[i] = mesh.Vertices[i] with { Position = -mesh.Vertices[i].Position };
        }
    }

    [Fact]
    public void A_picture_stands_upright_fits_keeps_its_tint_and_bends_to_mesh_effects()
    {
        Node root = EmptyScene.Start(100, 100);
        Image image = Look.Box(root, 0, 0, 100, 100, "#ffffff");
        image.Sprite = Sprite.FromPixels("flag", 4, 2, [.. Enumerable.Repeat(SKColors.Red, 4), .. Enumerable.Repeat(SKColors.Blue, 4)]);
        Assert.Equal(("ff0000", "0000ff"), (Look.At(50, 10), Look.At(50, 90)));
        image.KeepAspect = true;
        // Twice as wide as high, the picture shrinks to 100 by 50 and fills only the rows from 25
        // to 75.
        Assert.Equal(("000000", "ff0000", "0000ff", "000000"), (Look.At(50, 10), Look.At(50, 30), Look.At(50, 70), Look.At(50, 90)));
        image.Color = SKColor.Parse("#800000");
        Assert.Equal(("800000", "000000"), (Look.At(50, 30), Look.At(50, 70)));
        image.Color = SKColors.White;
        // The origin must sit in the middle, or the negated mesh would land beside the box.
        image.Node.Anchor(0.5f, 0.5f);
        image.Node.Position = default;
        image.Node.Add<Mirror>();
        Assert.Equal(("000000", "0000ff", "ff0000", "000000"), (Look.At(50, 10), Look.At(50, 30), Look.At(50, 70), Look.At(50, 90)));
    }

    [Fact]
    public void A_picture_looks_to_the_left_and_takes_a_tint_and_a_light_inside_its_outline()
    {
        Image image = Look.Box(EmptyScene.Start(100, 100), 0, 0, 100, 100, "#ffffff");
        image.Sprite = Sprite.FromPixels("flag", 100, 1, [.. Enumerable.Range(0, 100).Select(x => x < 50 ? SKColors.Red : x < 80 ? SKColors.White : SKColors.Transparent)]);
        image.Node.Pivot = new(0.5f, 0.5f);
        image.Node.WorldPosition = new(50, 50);
        image.Node.Scale = new(-1, 1);
        // Mirrored, pixel 5 shows column 94 or so of the picture, which is transparent, and 37
        // shows a white one.
        Assert.Equal(("000000", "ffffff", "ff0000"), (Look.At(5, 50), Look.At(37, 50), Look.At(90, 50)));
        image.Color = SKColor.Parse("#ffff00");
        image.Light = new(0, 0, 1, 0.5f);
        // Yellow times white is ffff00, and half way to blue that gives 7f7f7f; the transparent
        // part stays unlit.
        Assert.Equal(("000000", "7f7f7f", "7f007f"), (Look.At(5, 50), Look.At(37, 50), Look.At(90, 50)));
    }

    [Fact]
    public void A_line_has_its_width_and_colours_along_the_way()
    {
        var line = new Node("line", EmptyScene.Start(100, 100)).Add<LineStrip>();
        line.Points = [new(-50, 0), new(50, 0)];
        (line.Width, line.Widths, line.Colors) = (40, new Curve((0, 1), (1, 0)), new Gradient(SKColors.Red, SKColors.Blue));
        using SKBitmap picture = Look.Whole();
        Assert.True(picture.GetPixel(5, 35).Red > 200);
        Assert.True(picture.GetPixel(90, 50).Blue > 200);
        // The width tapers from 40 to 0, so at 80 only 8 are left, from 46 to 54.
        Assert.Equal(SKColors.Black, picture.GetPixel(80, 35));
        Assert.Equal(SKColors.Black, picture.GetPixel(5, 25));
    }
}
