/*
 * Checks toggles, buttons, sliders, text fields and dropdowns in an otherwise empty scene, by
 * sending them input as a player would. Make builds a control with its touch area and label.
 * Handlers write what they hear into story, and Told reads and empties it, so an assertion on Told
 * covers which events came since the last one and in what order.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class ControlTests
{
    readonly Node root = EmptyScene.Start();
    readonly List<string> story = [];

    T Make<T>(string name, float y = 0, Node? parent = null) where T : Control, new()
    {
        var node = new Node(name, parent ?? root) { Position = new(0, y), Size = new(200, 50) };
        node.Add<TouchArea>();
        var label = new Node(Control.LabelName, node);
        label.Stretch();
        label.Add(new Text { CatchesInput = false, FontSize = 20, Align = TextAlign.Left });
        return node.Add<T>();
    }

    string Told()
    {
        string told = string.Join(", ", story);
        story.Clear();
        return told;
    }

    [Fact]
    public void One_tab_goes_off_before_the_next_goes_on()
    {
        ToggleGroup group = root.Add<ToggleGroup>();
        Toggle[] tabs = [.. Enumerable.Range(0, 3).Select(i => Make<Toggle>($"{i}", y: i * 100))];
        foreach (Toggle tab in tabs) tab.Changed = on => story.Add($"{tab.Node.Name} {on}");
        tabs[0].SetSilently(true);
        Input.Press(tabs[1].Node);
        Assert.Equal("0 False, 1 True", Told());
        Input.Press(tabs[1].Node);
        Assert.Equal("", Told());

        // A locked tab leaves the chosen one as it is.
        tabs[2].MayChange = _ => false;
        Input.Press(tabs[2].Node);
        Assert.Equal((tabs[1], ""), (group.Chosen(), Told()));

        // A hidden one does not count, and yields when it comes back.
        tabs[1].Node.Active = false;
        Assert.Null(group.Chosen());
        tabs[0].SetSilently(true);
        tabs[1].Node.Active = true;
        Assert.Equal((tabs[0], ""), (group.Chosen(), Told()));

        // Only now may a press on the chosen tab switch it off; the same press changed nothing
        // above.
        group.AllowsNone = true;
        Input.Press(tabs[0].Node);
        Assert.Equal((null, "0 False"), (group.Chosen(), Told()));
    }

    [Fact]
    public void A_press_belongs_to_what_lay_under_the_finger()
    {
        Button cell = Make<Button>("cell");
        cell.Clicked = () => story.Add("sword");
        // The handler is replaced while the finger is down: letting go still runs the one that
        // stood there at the press, and the next press runs the new one.
        Input.Hold(cell.Node);
        cell.Clicked = () => story.Add("helmet");
        Input.LetGo();
        Assert.Equal("sword", Told());
        Input.Press(cell.Node);
        Assert.Equal("helmet", Told());
    }

    [Fact]
    public void A_slider_counts_whole_numbers_that_no_float_could_hold()
    {
        Slider slider = Make<Slider>("slider");
        slider.Changed = value => story.Add($"{value}");
        (slider.Min, slider.Max, slider.WholeNumbers) = (1, int.MaxValue, true);
        // A float would round 2147483645 to 2147483648. The 1 in the story comes from setting the
        // range, since SetSilently reports nothing.
        slider.SetSilently(int.MaxValue - 2);
        Assert.Equal(("1", int.MaxValue - 2), (Told(), slider.Value));

        // Lowering Max pulls the value down to 101 and reports it. The slider is 200 wide for a
        // range of 100, so its middle gives 51, sliding 50 adds 25, and the last slide stops at
        // the end.
        slider.Max = 101;
        Input.Hold(slider.Node);
        Input.Slide(new(50, 0));
        Input.Slide(new(500, 0));
        Input.LetGo();
        Assert.Equal("101, 51, 76, 101", Told());

        // A press in the middle would otherwise set 51 again.
        slider.Draggable = false;
        Input.Press(slider.Node);
        Assert.Equal(101, slider.Value);
    }

    [Fact]
    public void A_text_field_takes_keys_text_and_the_clipboard()
    {
        TextField field = Make<TextField>("field");
        Button other = Make<Button>("other", y: 200);
        other.Clicked = () => story.Add("other");
        field.Limit = 8;
        field.Confirms = Make<Button>("confirm", y: 300);
        field.Confirms.Clicked = () => story.Add("confirmed");
        field.Changed = text => story.Add(text);
        field.Ended = text => story.Add("ended " + text);
        void Strike(params Key[] keys)
        {
            foreach (Key key in keys) Input.KeyDown(key);
            foreach (Key key in keys) Input.KeyUp(key);
        }

        Input.Text("nobody listens");
        Input.Press(field.Node);
        Input.Text("青砚😀\n");
        // The caret steps over the whole emoji. A composition shows in the label but not in the
        // value, and Backspace leaves the value alone meanwhile; the finished 山 lands before the
        // emoji, which Delete removes in one go.
        Strike(Key.Left);
        Input.Composition("shan");
        Assert.Equal(("青砚😀", "青砚shan😀"), (field.Value, field.Label!.Value));
        Strike(Key.Backspace);
        Input.Text("山");
        Strike(Key.Delete);
        Assert.Equal("青砚😀, 青砚山😀, 青砚山", Told());

        Strike(Key.Control, Key.A);
        Device.Current.Clipboard = ""; // or a picture
        Strike(Key.Control, Key.V);
        Strike(Key.Control, Key.C);
        Strike(Key.End);
        // The first paste makes six characters; the second has room for two of its three, since
        // Limit is 8.
        for (int i = 0; i < 2; i++) Strike(Key.Control, Key.V);
        Assert.Equal("青砚山青砚山, 青砚山青砚山青砚", Told());
        Strike(Key.Shift, Key.Home);
        Strike(Key.Control, Key.X);
        Assert.Equal((("", "青砚山青砚山青砚"), ""), ((field.Value, Device.Current.Clipboard), Told()));

        // The first Escape ends the editing and is used up by that. The second finds no field
        // being edited, so Take hands it out, but only once. The third is forgotten after a step
        // because nobody took it.
        Strike(Key.Escape);
        Assert.False(Input.Take(Key.Escape));
        Assert.Equal("ended ", Told());
        Strike(Key.Escape);
        Assert.Equal((true, false), (Input.Take(Key.Escape), Input.Take(Key.Escape)));
        Strike(Key.Escape);
        App.Step(0.1);
        Assert.False(Input.Take(Key.Escape));

        // In the second round 山 replaces 山, so no change is told, and the disabled confirm button
        // stays silent.
        foreach (bool may in (bool[])[true, false])
        {
            field.Confirms.Interactable = may;
            Input.Type(field.Node, "山");
        }
        Assert.Equal("山, ended 山, confirmed, ended 山", Told());

        // One who guesses again and again holds the enter key a little too long.
        field.Confirms.Interactable = true;
        field.Confirms.Clicked += field.Edit;
        field.Edit();
        // Confirming opens the field again at once; the two further key-downs without a release
        // must not confirm a second time.
        Strike(Key.Enter, Key.Enter, Key.Enter);
        Assert.Equal(("ended 山, confirmed", true), (Told(), field.Editing));
        Strike(Key.Escape);
        Told();
        field.SetSilently("");

        // A press elsewhere ends the editing before it does anything itself.
        field.Ended = text => { story.Add("ended " + text); field.SetSilently("7"); };
        Input.Press(field.Node);
        // The full-width ０ is taken as an ordinary 0, so the field reads 007 until Ended puts 7 in
        // its place.
        Input.Text("0０7");
        Input.Press(other.Node);
        Assert.Equal(("007, ended 007, other", "7"), (Told(), field.Value));
    }

    /// <summary>A box shows 10, the player presses it and writes 2.</summary>
    [Theory]
    [InlineData("press", "2")]
    [InlineData("press, press", "2")]
    [InlineData("press, wait, press", "102")]
    [InlineData("press, wait, press, press", "2")]
    [InlineData("press, write, press", "32")]
    public void What_is_written_takes_the_place_of_what_stood_there(string does, string stands)
    {
        TextField field = Make<TextField>("field");
        field.Value = "10";
        // The first press selects everything, so 2 replaces 10. Another press 0.1 seconds later
        // keeps it that way; after a wait it sets the caret behind the text, giving 102, while two
        // quick ones select all again. Once 3 is written, a later press leaves it standing, giving
        // 32.
        foreach (string step in does.Split(", "))
        {
            if (step == "press") Input.Press(field.Node);
            if (step == "write") Input.Text("3");
            App.Step(step == "press" ? 0.1 : 0.5);
        }
        Input.Text("2");
        Assert.Equal(stands, field.Value);
    }

    [Fact]
    public void An_open_dropdown_lies_above_all_and_closes_on_a_click_elsewhere()
    {
        var overlay = new Node("overlay", root);
        overlay.Stretch();
        overlay.Add(new Canvas { Layer = "最后", Order = 2000 });
        Dropdown dropdown = Make<Dropdown>("dropdown", parent: overlay);
        Button other = Make<Button>("other", y: -60, parent: overlay);
        other.Clicked = () => story.Add("other");
        dropdown.Changed = index => story.Add($"chose {index}");
        dropdown.Options = "30|60|90|120";
        dropdown.List = new Node("list", dropdown.Node) { Active = false, Size = new(200, 0) };
        dropdown.List.Anchor(0.5f, 0, 0.5f, 1);
        dropdown.List.Add<VerticalGroup>();
        dropdown.List.Add<FitContent>();
        Make<Toggle>("row", parent: dropdown.List);
        Assert.Equal("30", dropdown.Label!.Value);

        Input.Press(dropdown.Node);
        // The open list is a node of its own under the root, so it has to follow when the dropdown
        // moves and be gone after a choice.
        Node list = Scene.Find("root/open list/list")!;
        dropdown.Node.Position = new(0, 30);
        App.Step(0);
        Assert.Equal(dropdown.List.WorldPosition, list.WorldPosition);
        Input.Press(list.Find("90")!);
        Assert.Equal(("chose 2", "90", 2), (Told(), dropdown.Label.Value, dropdown.Index));
        Assert.Null(Scene.Find("root/open list"));

        Input.Press(dropdown.Node);
        // The open list keeps the other button out of reach, so pressing it throws. The press near
        // the corner only closes the list, and after that the button hears its click.
        Assert.Throws<InvalidOperationException>(() => Input.Press(other.Node));
        Input.Press(new Vector2(5, 5));
        Input.Press(other.Node);
        Assert.Equal("other", Told());
    }

    [Fact]
    public void Holding_a_button_repeats_faster_and_faster_until_it_is_enough()
    {
        Button button = Make<Button>("button");
        int times = 0;
        Routine routine = button.Run(Hold.Repeat(0.5, held => held < 1 ? 0.5 : 0.1, () => ++times < 6));
        // Counts are read every 16 / 64 = 0.25 seconds. Steps come at 0.5, 1 and 1.5 seconds, then
        // about every 0.1; the sixth returns false, which ends the routine.
        int[] counts = [.. Enumerable.Range(1, 8).Select(_ =>
        {
            for (int i = 0; i < 16; i++) App.Step(1 / 64.0);
            return times;
        })];
        Assert.Equal([0, 1, 1, 2, 2, 3, 5, 6], counts);
        Assert.False(routine.Running);
    }

    [Fact]
    public void A_handler_that_fails_stops_nobody_else()
    {
        Button button = Make<Button>("button");
        // The failing handler comes first, so the second is heard only if the failure is kept from
        // it.
        button.Clicked += () => throw new InvalidOperationException();
        button.Clicked += () => story.Add("heard");
        Input.Press(button.Node);
        Assert.Equal("heard", Told());
    }
}
