/*
 * Checks what the renderer puts on top, cuts, fades, skips and redraws. Some tests render the
 * whole scene from scratch through Look, others call Renderer.Refresh on a canvas they keep, where
 * old pixels stay until something paints over them. Before such a refresh App.Step has to run,
 * which the local Now and Frame functions take care of. Small graphics nested here count their
 * draws or fail on purpose, and Change alters a scene at random, so that a mended picture can be
 * compared with a fresh one.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山.检查;

public class RendererTests
{
    [Fact]
    public void Canvases_are_drawn_by_layer_and_number_the_rest_in_tree_order()
    {
        Node root = EmptyScene.Start(100, 100);
        Node panel = new("panel", root) { Size = new(100, 100) };
        Image red = Look.Box(panel, 0, 0, 100, 100, "#ff0000");
        Image green = Look.Box(root, 0, 0, 100, 100, "#00ff00");
        Assert.Equal("00ff00", Look.At(50, 50));
        panel.MoveLast();
        Assert.Equal("ff0000", Look.At(50, 50));

        // Despite its name, high starts with the smaller order: 9 against 10 leaves green on top,
        // although red comes later in the tree.
        Canvas low = green.Node.Add<Canvas>(), high = red.Node.Add<Canvas>();
        (low.Layer, low.Order) = ("最后", 10);
        (high.Layer, high.Order) = ("最后", 9);
        Assert.Equal("00ff00", Look.At(50, 50));
        high.Order = 11;
        Assert.Equal("ff0000", Look.At(50, 50));
        // The layer outweighs the order: green now wins with 10 against 11.
        low.Layer = "最前";
        Assert.Equal("00ff00", Look.At(50, 50));
    }

    [Fact]
    public void Masks_cut_and_groups_fade_what_hangs_below_them()
    {
        Node root = EmptyScene.Start(100, 100);
        var frame = new Node("frame", root) { Size = new(50, 50) };
        frame.Add<Mask>();
        // The frame covers 25 to 75 on the screen, so this offset makes the box fill all of it and
        // leaves the cutting to the mask.
        Image box = Look.Box(frame, -25, -25, 100, 100, "#ff0000");
        Assert.Equal(("000000", "ff0000", "000000"), (Look.At(20, 50), Look.At(30, 50), Look.At(80, 50)));
        frame.Get<Mask>()!.Radius = 25;
        // A radius of half the side makes a circle. The point (27, 27) lies about 32 from the
        // centre and falls outside, (50, 27) lies 23 away and stays inside.
        Assert.Equal(("000000", "ff0000"), (Look.At(27, 27), Look.At(50, 27)));

        frame.Add<CanvasGroup>().Alpha = 0.5f;
        Assert.Equal("800000", Look.At(50, 50));

        // What is hidden inside a group does not shine through while it fades.
        Image cover = Look.Box(frame, 0, 0, 50, 50, "#0000ff");
        // The group is put together first and faded as one: half of the blue on black and no trace
        // of the red beneath.
        Assert.Equal("000080", Look.At(50, 50));
        cover.Node.Destroy();

        // An open list lies on its own canvas: it fades along, but leaves the frame.
        box.Node.Add<Canvas>();
        Assert.Equal("800000", Look.At(5, 5));
    }

    [Fact]
    public void What_is_switched_off_leaves_the_mended_picture_too()
    {
        Node root = EmptyScene.Start(100, 100);
        Image box = Look.Box(root, 0, 0, 100, 100, "#ff0000");
        Canvas above = Look.Box(root, 0, 0, 100, 100, "#0000ff").Node.Add<Canvas>();
        // First in the tree, the blue box would lie behind the red one; only its canvas lifts it
        // above. Switching the canvas off therefore brings out red.
        above.Node.Index = 0;
        using var picture = new SKBitmap(100, 100);
        using var canvas = new SKCanvas(picture);
        Assert.Equal(SKColors.Blue, Now());
        above.Enabled = false;
        Assert.Equal(SKColors.Red, Now());
        box.Enabled = false;
        Assert.Equal(SKColors.Blue, Now());

        // Paints onto the same bitmap each time, so a change that the refresh misses would leave
        // the old colour at this pixel.
        SKColor Now()
        {
            App.Step(0.01);
            Renderer.Refresh(canvas);
            return picture.GetPixel(50, 50);
        }
    }

    sealed class Counted : Graphic
    {
        public int Times;
        /// <summary>
        /// Paints nothing; the count alone tells whether the renderer called it.
        /// </summary>
        protected override void Draw(SKCanvas canvas, SKRect rect) => Times++;
    }

    [Fact]
    public void What_is_wholly_behind_something_opaque_is_not_drawn_until_that_leaves()
    {
        // The renderer cannot see from the drawing code that a skin covers its whole rectangle;
        // the flag says so.
        Skins.Add("wall", static (canvas, rect, _) => canvas.DrawRect(rect, new() { Color = SKColors.Blue }), opaque: true);
        Node root = EmptyScene.Start(100, 100);
        // Centred like the wall, which reaches from 20 to 80: the first lies wholly behind it, the
        // second spans 5 to 95 and has to be drawn.
        Counted inside = new Node("inside", root) { Size = new(20, 20) }.Add<Counted>(), sticksOut = new Node("sticks out", root) { Size = new(90, 20) }.Add<Counted>();
        Node wall = new("wall", root) { Size = new(60, 60) };
        wall.Add(new Skin { Look = "wall" });
        Assert.Equal(("0000ff", 0, 1), (Look.At(50, 50), inside.Times, sticksOut.Times));

        // A faded wall lets it shine through.
        wall.Add<CanvasGroup>().Alpha = 0.5f;
        // Called only to draw once more, so the counter goes up if the graphic was not skipped.
        Look.At(50, 50);
        Assert.Equal(1, inside.Times);
        wall.Get<CanvasGroup>()!.Alpha = 1;
        wall.Active = false;
        Look.At(50, 50);
        Assert.Equal(2, inside.Times);
    }

    sealed class Broken : Graphic
    {
        protected override void Draw(SKCanvas canvas, SKRect rect)
        {
            canvas.Save();
            // Leaves behind a saved state and an empty clip. Unless the renderer restores the
            // canvas after the exception, the green box drawn next would vanish.
            canvas.ClipRect(SKRect.Empty);
            throw new InvalidOperationException("broken");
        }
    }

    sealed class Shapeless : MeshGraphic
    {
        protected override void Build(Mesh mesh) => throw new InvalidOperationException("shapeless");
    }

    /// <summary>Its picture is made beside the game.</summary>
    sealed class Unpainted : MeshGraphic
    {
        /// <summary>
        /// The mesh itself is sound here; what throws is the painting of its texture.
        /// </summary>
        public Unpainted() => Texture = new("unpainted", new(8, 8), static (_, _) => throw new InvalidOperationException("no paint"));

        protected override void Build(Mesh mesh) => mesh.AddQuad(
            new(new(-9, -9), SKColors.White, new(0, 0)), new(new(-9, 9), SKColors.White, new(0, 1)), new(new(9, 9), SKColors.White, new(1, 1)), new(new(9, -9), SKColors.White, new(1, 0)));
    }

    [Theory]
    [InlineData(typeof(Broken))]
    [InlineData(typeof(Shapeless))]
    [InlineData(typeof(Unpainted))]
    public void A_graphic_that_fails_is_logged_once_and_the_others_are_drawn(Type kind)
    {
        Node root = EmptyScene.Start(100, 100);
        List<string> errors = [];
        void Hear(LogLevel level, string text) => errors.Add(text);
        Log.Written += Hear;
        new Node("bad", root).Add((Graphic)Activator.CreateInstance(kind)!);
        Look.Box(root, 0, 0, 100, 100, "#00ff00");
        Assert.Equal("00ff00", Look.At(50, 50));
        // A second drawing meets the same failure again, and still there may be only one entry,
        // naming the path of the node.
        Look.Whole();
        Log.Written -= Hear;
        Assert.Contains("root/bad", Assert.Single(errors));
    }

    [Fact]
    public void A_frame_in_which_nothing_changed_draws_and_allocates_nothing()
    {
        Node root = EmptyScene.Start(200, 200);
        for (int i = 0; i < 20; i++) new Node("text", root).Add<Text>().Value = "第" + i;
        using var surface = SKSurface.Create(new SKImageInfo(200, 200));
        // Whatever the first frames draw, lay out or store must be done before measuring, or it
        // would count as allocated.
        for (int i = 0; i < 300; i++) Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        int drawn = 0;
        for (int i = 0; i < 1000; i++) drawn += Frame();
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Assert.Equal((0, 0L), (drawn, allocated));

        int Frame()
        {
            App.Step(0.01);
            // Refresh returns what it redrew; an empty result means that the canvas was left
            // alone.
            return Renderer.Refresh(surface.Canvas).Count;
        }
    }

    /// <summary>Whatever happens to a scene: the picture that was only mended looks like one drawn from scratch.</summary>
    [Fact]
    public void Drawing_only_what_changed_gives_the_whole_picture()
    {
        for (int seed = 1; seed <= 60; seed++)
        {
            // The seed fixes the whole course of changes, so a failure can be repeated from the
            // number in its message. One more or one fewer roll in Change gives all seeds other
            // scenes.
            var dice = new Dice((ulong)seed);
            Node root = EmptyScene.Start(240, 240);
            using var surface = SKSurface.Create(new SKImageInfo(240, 240));
            for (int i = 0; i < 12; i++) Change(root, dice);
            Frame();
            for (int i = 0; i < 12; i++)
            {
                // The upper bound is exclusive, so one to three changes fall into a frame.
                for (int k = dice.Int(1, 4); k > 0; k--) Change(root, dice);
                Frame();
            }
            Frame();
            Frame();
            using var mended = new SKBitmap(240, 240);
            Assert.True(surface.ReadPixels(mended.Info, mended.GetPixels(), mended.RowBytes, 0, 0));
            using SKBitmap whole = Look.Whole();
            // The smooth edge of a turned rectangle depends a little on where drawing is cut.
            int different = mended.Pixels.Zip(whole.Pixels).Count(static pair =>
                Math.Abs(pair.First.Red - pair.Second.Red) + Math.Abs(pair.First.Green - pair.Second.Green) + Math.Abs(pair.First.Blue - pair.Second.Blue) > 120);
            Assert.True(different == 0, $"seed {seed}: {different} pixels differ");

            void Frame()
            {
                App.Step(0.01);
                Renderer.Refresh(surface.Canvas);
            }
        }
    }

    /// <summary>
    /// Makes one random change. The root is never altered itself: rolling it adds a box, as does
    /// any roll while there are fewer than six nodes, so the scene fills up again after nodes were
    /// destroyed. One box in three also gets a text.
    /// </summary>
    static void Change(Node root, Dice dice)
    {
        List<Node> all = [];
        Gather(root);
        Node node = all[dice.Int(0, all.Count)];
        if (node == root || all.Count < 6)
        {
            Image box = Look.Box(node, dice.Int(0, 150), dice.Int(0, 150), dice.Int(10, 90), dice.Int(10, 90), $"#{dice.Int(0x100000, 0xffffff):x6}");
            if (dice.Int(0, 3) != 0) return;
            Text text = new Node("text", box.Node).Add<Text>();
            (text.Value, text.FontSize, text.Outline, text.Shadow) = ("夜行" + dice.Int(0, 99), dice.Int(10, 40), dice.Int(0, 2) * 0.14f, dice.Int(0, 2) * 0.1f);
            return;
        }
        switch (dice.Int(0, 12))
        {
            case 0: node.Position += new Vector2(dice.Int(-40, 40), dice.Int(-40, 40)); break;
            case 1: node.Scale = new(dice.Float(0.5f, 1.5f)); break;
            case 2: node.Rotation = dice.Int(0, 3) * 20; break;
            // Hidden nodes remain among the children, so a later roll can bring them back.
            case 3: node.Active = !node.Active; break;
            case 4: node.Destroy(); break;
            case 5: node.Index = 0; break;
            case 6: node.MoveLast(); break;
            case 7: node.GetOrAdd<CanvasGroup>().Alpha = dice.Float(); break;
            case 8: node.GetOrAdd<Mask>().Enabled = dice.Int(0, 2) == 0; break;
            case 9: node.GetOrAdd<Canvas>().Order = dice.Int(-2, 3); break;
            case 10: node.Size = new(dice.Int(10, 90), dice.Int(10, 90)); break;
            // Reached by a roll of 11: new words for a text, or another fill for an image.
            default:
                if (node.Get<Text>() is { } text) text.Value = "改" + dice.Int(0, 9999);
                else if (node.Get<Image>() is { } image) image.Fill = dice.Float();
                break;
        }

        void Gather(Node from)
        {
            all.Add(from);
            foreach (Node child in from.Children) Gather(child);
        }
    }
}
