/*
 * Checks where layout groups and self-fitting behaviours put their nodes. A test builds a small
 * tree under a root of known size, runs the layout with App.Step(0) or Layout.Now, and only then
 * reads the results. Place gives left and top, counted downwards from the upper left corner, then
 * width and height before scaling. Wrapping plays a text whose height depends on its width, and
 * Ear counts how often a rectangle is reported as changed.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class LayoutTests
{
    /// <summary>Wraps like a text: 1200 square units, whatever the width.</summary>
    sealed class Wrapping : Behaviour, ISized
    {
        /// <summary>
        /// The height follows from the width offered: 60 gives 1200 / 60 = 20. From 120 on, the
        /// wish stays at one line of 120 by 10.
        /// </summary>
        public Vector2 PreferredSize(float width) => width >= 120 ? new(120, 10) : new(width, 1200 / width);
    }

    sealed class Ear : Behaviour
    {
        public int Heard;
        protected override void OnRectChanged() => Heard++;
    }

    static Node Child(Node parent, string name, float width, float height)
    {
        return new Node(name, parent) { Size = new(width, height) };
    }

    /// <summary>
    /// Padding leaves 190 by 160, and two children of 30 with a gap of 5 need 65. Centred, the
    /// first stands at 10 + (190 - 40) / 2 = 85 and 20 + (160 - 65) / 2 = 67.5; at the lower edge
    /// it starts at 180 - 65 = 115. Stretched heights share what the gap leaves: (160 - 5) / 2 =
    /// 77.5.
    /// </summary>
    [Theory]
    [InlineData(ChildSize.Own, ChildSize.Own, Align.UpperLeft, "10,20 40x30", "10,55 60x30")]
    [InlineData(ChildSize.Own, ChildSize.Own, Align.Center, "85,67.5 40x30", "75,102.5 60x30")]
    [InlineData(ChildSize.Stretched, ChildSize.Own, Align.LowerRight, "10,115 190x30", "10,150 190x30")]
    [InlineData(ChildSize.Own, ChildSize.Stretched, Align.UpperLeft, "10,20 40x77.5", "10,102.5 60x77.5")]
    public void A_column_places_and_sizes_its_children(ChildSize widths, ChildSize heights, Align align, string first, string second)
    {
        Node root = EmptyScene.Start(200, 180);
        VerticalGroup group = root.Add(new VerticalGroup { Padding = new(10, 20, 0, 0), Spacing = 5, Widths = widths, Heights = heights, Align = align });
        Node a = Child(root, "a", 40, 30), hidden = Child(root, "hidden", 10, 10), b = Child(root, "b", 60, 30);
        // Neither the hidden nor the destroyed child may take room or a gap, or b would stand
        // lower than a's end plus 5.
        hidden.Active = false;
        Child(root, "gone", 10, 10).Destroy();
        App.Step(0);
        Assert.Equal((first, second), (a.Place(), b.Place()));

        // A second pass over an unchanged column changes nothing.
        group.Node.LayoutChanged();
        App.Step(0);
        Assert.Equal((first, second), (a.Place(), b.Place()));
    }

    [Fact]
    public void A_row_shares_its_room_among_those_without_a_wish()
    {
        Node root = EmptyScene.Start(200, 50);
        root.Add(new HorizontalGroup { Widths = ChildSize.Stretched, Heights = ChildSize.Stretched });
        Node a = new("a", root), b = new("b", root), c = new("c", root);
        // The wish of 80 is met first, and the other 120 are halved between a and c. The least
        // width then lifts c from 60 to 70 without taking anything from a, so the row ends at 210,
        // beyond its 200.
        b.Add(new LayoutItem { PreferredWidth = 80 });
        c.Add(new LayoutItem { LeastWidth = 70 });
        App.Step(0);
        Assert.Equal(("0,0 60x50", "60,0 80x50", "140,0 70x50"), (a.Place(), b.Place(), c.Place()));
    }

    [Fact]
    public void A_box_that_fits_its_text_is_measured_at_the_width_it_gets()
    {
        Node root = EmptyScene.Start(60, 500);
        root.Add(new VerticalGroup { Widths = ChildSize.Stretched });
        Node box = Child(root, "box", 10, 10), below = Child(root, "below", 60, 10);
        // Measured at its first width of 10, the box would be 120 high. The column has to widen it
        // to 60 before the height is asked for, which gives 20 and puts the next child at 20.
        box.Add<Wrapping>();
        box.Add<FitContent>();
        App.Step(0);
        Assert.Equal(("0,0 60x20", "0,20 60x10"), (box.Place(), below.Place()));
    }

    [Fact]
    public void Lists_within_lists_grow_with_a_text_that_wraps()
    {
        Node root = EmptyScene.Start(100, 1000);
        Node content = new("content", root);
        content.Anchor(0.5f, 1);
        content.Size = new(100, 0);
        content.Add(new VerticalGroup { Widths = ChildSize.Stretched, Heights = ChildSize.Preferred, Spacing = 4 });
        content.Add<FitContent>();
        Node block = new("block", content);
        // Widths go down and heights come back up: 100 less 20 on both sides leaves 60 for the
        // text, which is then 20 high. The block adds 1 above and below for 22, the next child
        // starts at 22 + 4 = 26, and the content ends at 36.
        block.Add(new VerticalGroup { Widths = ChildSize.Stretched, Heights = ChildSize.Preferred, Padding = new(20, 1, 20, 1) });
        Node text = new("text", block), below = Child(content, "below", 10, 10);
        text.Add<Wrapping>();
        Ear ear = content.Add<Ear>();
        Layout.Now(content);
        Assert.Equal(("20,1 60x20", "0,26 100x10", "0,0 100x36"), (text.Place(), below.Place(), content.Place()));

        App.Step(0);
        // Position and size are settled over several nested groups, yet the listener hears of one
        // change, not of the steps between.
        Assert.Equal(1, ear.Heard);
        root.Size = new(100, 500);
        // The hidden child takes its 10 and the gap of 4 with it, so 36 becomes 22. Halving the
        // root about its centre lowers its top by (1000 - 500) / 2 = 250. Both changes together
        // count as one more report.
        below.Active = false;
        App.Step(0);
        Assert.Equal(("0,250 100x22", 2), (content.Place(), ear.Heard));
    }

    [Fact]
    public void A_grid_fills_rows_of_equal_cells()
    {
        Node root = EmptyScene.Start(110, 500);
        // Three cells and two gaps fill the width exactly, 3 * 30 + 2 * 10 = 110, so a full row
        // must not wrap early. The fourth cell starts the next row at 20 + 5 = 25.
        root.Add(new GridGroup { Cell = new(30, 20), Spacing = new(10, 5) });
        Node[] cells = [.. Enumerable.Range(0, 4).Select(i => new Node($"{i}", root))];
        App.Step(0);
        Assert.Equal(["0,0 30x20", "40,0 30x20", "80,0 30x20", "0,25 30x20"], cells.Select(EmptyScene.Place));
    }

    [Theory]
    [InlineData(720, 1560, 0.5f)]
    [InlineData(1920, 1560, 0.5f)]
    [InlineData(720, 9000, 0.5f)]
    public void The_game_keeps_its_shape_in_any_window(float width, float height, float scale)
    {
        EmptyScene.Start();
        Node game = Scene.Add(new Node("game"));
        game.Add<KeepShape>();
        App.Step(0);
        // The window changes after a first pass, so the fit has to be worked out again. The
        // smaller ratio decides: for 1920 by 1560 it is 1560 / 3120 = 0.5, not 1920 / 1440.
        Screen.Size = new(width, height);
        App.Step(0);
        Assert.Equal((new(1440, 3120), new(scale), Screen.Size / 2), (game.Size, game.Scale, game.WorldPosition));
    }

    /// <summary>
    /// The height may lie between 2160 and 3120. At 720 by 1280 the width sets the scale to 0.5 and
    /// 1280 / 0.5 = 2560 fits. At 1920 by 1080 even the least height needs 1080 / 2160 = 0.5. At
    /// 360 by 2000 the height stops at 3120.
    /// </summary>
    [Theory]
    [InlineData(720, 1560, 3120, 0.5f)]
    [InlineData(720, 1280, 2560, 0.5f)]
    [InlineData(1920, 1080, 2160, 0.5f)]
    [InlineData(360, 2000, 3120, 0.25f)]
    public void Content_that_can_do_with_less_height_becomes_lower_before_it_becomes_smaller(float width, float height, float own, float scale)
    {
        EmptyScene.Start();
        Node game = Scene.Add(new Node("game"));
        game.Add(new KeepShape { Least = 2160 });
        Screen.Size = new(width, height);
        App.Step(0);
        Assert.Equal((new(1440, own), new(scale), Screen.Size / 2), (game.Size, game.Scale, game.WorldPosition));
    }

    /// <summary>
    /// 80 above and 40 below stay free. A room of 500 leaves 380 for the height; one of 270 leaves
    /// 150, less than the least 300, so the panel is halved as well. Its drawn width is then 50,
    /// hence the left edge at (140 - 50) / 2 = 45.
    /// </summary>
    [Theory]
    [InlineData(1000, 600, 1, "20,150 100x600")]
    [InlineData(500, 380, 1, "20,80 100x380")]
    [InlineData(270, 300, 0.5f, "45,80 100x300")]
    public void A_panel_stays_in_its_room(float room, float height, float scale, string place)
    {
        Node root = EmptyScene.Start(140, room), panel = Child(root, "panel", 100, 600);
        panel.Position = new(0, 50);
        panel.Add(new FitRoom { Size = new(100, 600), Least = 300, Around = new(0, 80, 0, 40) });
        App.Step(0);
        Assert.Equal((height, scale, place), (panel.Size.Y, panel.Scale.Y, panel.Place()));
    }

    [Fact]
    public void A_panel_returns_to_its_place_when_there_is_room_again()
    {
        Node root = EmptyScene.Start(140, 1000), panel = Child(root, "panel", 100, 600);
        panel.Position = new(0, 50);
        panel.Add(new FitRoom { Size = new(100, 600), Least = 300 });
        // In the room of 500 the panel cannot keep its offset of 50. The wished position must
        // survive that, or the last pass would start from the moved one.
        foreach (float room in new[] { 1000f, 500, 1000 })
        {
            root.Size = new(140, room);
            App.Step(0);
        }
        Assert.Equal(50, panel.Position.Y);
    }

    [Fact]
    public void Whoever_moves_to_another_parent_fits_itself_in_there()
    {
        Node root = EmptyScene.Start(1440, 3120), half = Child(root, "half", 720, 1560);
        Node picture = new("picture", root), list = new("list", root), row = Child(list, "row", 10, 10);
        picture.Add<KeepShape>();
        list.Stretch();
        list.Add(new VerticalGroup { Widths = ChildSize.Stretched });
        // Both are fitted to the big root first, so the values checked below can only come from
        // the new parent: 720 / 1440 = 0.5, and a row 720 wide.
        App.Step(0);
        picture.MoveTo(half);
        list.MoveTo(half);
        App.Step(0);
        Assert.Equal((new(0.5f), 720), (picture.Scale, row.Size.X));
    }
}
