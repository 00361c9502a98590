/*
 * Checks how a vertical list scrolls, glides, marks its edges and reaches rows further down. The
 * constructor builds a view 1000 high over 50 rows of 100, and each row's button adds to one click
 * counter. The tests move the list with input, let time pass with App.Step or Rest, and read
 * Offset.Y, which is 0 at the top and grows downwards.
 */
using Ink;

namespace 青砚山.检查;

public class ScrollViewTests
{
    readonly Node root = EmptyScene.Start();
    readonly ScrollView view;
    readonly Node content;
    int clicks;

    public ScrollViewTests()
    {
        var list = new Node("list", root) { Size = new(400, 1000) };
        list.Add<TouchArea>();
        var viewport = new Node("Viewport", list);
        viewport.Stretch();
        viewport.Add<Mask>();
        content = new Node("Content", viewport) { Size = new(400, 0) };
        content.Add<VerticalGroup>();
        content.Add<FitContent>();
        Fill(50);
        view = list.Add(new ScrollView { Content = content });
        App.Step(0);
    }

    void Fill(int rows)
    {
        content.Clear();
        for (int i = 0; i < rows; i++)
        {
            var row = new Node($"{i}", content) { Size = new(400, 100) };
            row.Add<TouchArea>();
            row.Add<Button>().Clicked = () => clicks++;
        }
    }

    /// <summary>
    /// 200 steps of 0.02 make four seconds, enough for a glide or a spring back to end.
    /// </summary>
    void Rest()
    {
        for (int i = 0; i < 200; i++) App.Step(0.02);
    }

    [Fact]
    public void A_drag_scrolls_instead_of_clicking_and_a_refill_keeps_the_place()
    {
        Input.Hold(content.Find("5")!);
        for (int i = 0; i < 10; i++)
        {
            Input.Slide(new(0, 30));
            App.Step(0.02);
        }
        Assert.Equal((0, 300), (clicks, view.Offset.Y));
        Input.LetGo();
        Rest();
        float glided = view.Offset.Y;
        Assert.InRange(glided, 400, 2000);

        // The list is laid out while empty and then filled again; that moment without rows must
        // not cost it its place.
        content.Clear();
        Layout.Now(content);
        Fill(50);
        App.Step(0.02);
        Assert.Equal(glided, view.Offset.Y);

        // Dragged beyond the end it comes back, and a list that became short starts at its top.
        Input.Wheel(root.WorldPosition, new(0, 100));
        Rest();
        Assert.Equal(0, view.Offset.Y);
        Input.Hold(content.Find("2")!);
        Input.Slide(new(0, -200));
        Assert.True(view.Offset.Y < 0);
        Input.LetGo();
        Rest();
        Assert.Equal(0, view.Offset.Y);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_touch_stops_a_gliding_list_and_only_the_next_one_clicks()
    {
        Input.Hold(content.Find("5")!);
        for (int i = 0; i < 5; i++)
        {
            Input.Slide(new(0, 30));
            App.Step(0.02);
        }
        Input.LetGo();
        App.Step(0.02);
        float stopped = view.Offset.Y;
        Input.Press(root.WorldPosition);
        Rest();
        Assert.Equal((0, stopped), (clicks, view.Offset.Y));
        Input.Press(root.WorldPosition);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void An_edge_shows_as_long_as_more_follows_there()
    {
        string Edges() => string.Concat("下上右左".Where(side => view.Content!.Parent!.Find($"还有.{side}") is { Active: true }));
        string At(float down)
        {
            view.ScrollTo(new(0, down));
            App.Step(0.02);
            return Edges();
        }
        // At the top more follows below, in between on both sides, and at Range.Y, the furthest
        // offset, only above.
        Assert.Equal(("下", "下上", "上"), (At(0), At(2000), At(view.Range.Y)));
        Fill(4);
        Rest();
        Assert.Equal("", Edges());
    }

    [Fact]
    public void A_hand_finds_what_lies_further_down()
    {
        // The list moves just far enough to show the row with 90 to spare. Row 40 ends at 4100,
        // and 4100 + 90 - 1000 = 3190; row 3 begins at 300, and 300 - 90 = 210.
        Input.Press(content.Find("40")!);
        Assert.Equal((1, 3190), (clicks, view.Offset.Y));
        Input.Press(content.Find("3")!);
        Assert.Equal((2, 210), (clicks, view.Offset.Y));
        // Four rows are 400 high in a view of 1000, so nothing is left to scroll and the offset
        // returns to 0.
        Fill(4);
        Rest();
        Assert.Equal(0, view.Offset.Y);
    }
}
