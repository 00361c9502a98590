/*
 * Plays presses, slides and releases on a scene and compares what the controls report. Listeners
 * and buttons write into one shared story, which Told joins and empties, so a check covers only
 * what happened since the last one. Input.Press, Hold, Slide and LetGo act like a hand, while
 * PointerDown and PointerUp send single events at a spot. Several tests concern time: App.Step
 * decides whether a control that has just changed or appeared may already be pressed.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class PointerTests
{
    /// <summary>
    /// The test framework creates a new instance for each case, so scene and story start out empty.
    /// </summary>
    readonly Node root = EmptyScene.Start();
    readonly List<string> story = [];

    sealed class Listener : Behaviour, IPress, IHover, IClick
    {
        /// <summary>
        /// Replaced by the test's own list, so that these entries fall in order between those of
        /// the buttons.
        /// </summary>
        public List<string> Story = [];
        public void OnPress(Pointer pointer) => Story.Add("press");
        /// <summary>
        /// The pointer already knows at the release whether a click will follow; the two words keep
        /// these cases apart.
        /// </summary>
        public void OnRelease(Pointer pointer) => Story.Add(pointer.Clicks ? "release" : "let go");
        public void OnLeave(Pointer pointer) => Story.Add("leave");
        public void OnClick(Pointer pointer) => Story.Add("sound");
    }

    Node Box(string name, Node parent, float x = 0, float y = 0, float size = 200)
    {
        var node = new Node(name, parent) { Position = new(x, y), Size = new(size) };
        node.Add<TouchArea>();
        return node;
    }

    /// <summary>
    /// The name is written by the first handler, so it stands in the story before anything that
    /// handlers added later do or say.
    /// </summary>
    Button PushButton(string name, Node parent, float x = 0, float y = 0, float size = 200)
    {
        Button button = Box(name, parent, x, y, size).Add<Button>();
        button.Clicked += () => story.Add(name);
        return button;
    }

    string Told()
    {
        string told = string.Join(", ", story);
        story.Clear();
        return told;
    }

    [Fact]
    public void A_panel_may_close_itself_from_its_own_button_and_the_click_is_still_heard()
    {
        Node panel = Box("panel", root);
        Button close = PushButton("close", panel);
        close.Clicked += panel.Destroy;
        close.Clicked += () => story.Add("goes on");
        close.Node.Add(new Listener { Story = story });
        Input.Press(close.Node);
        // Destroying the panel is the second of three handlers. The third still runs, and the
        // listener on the node hears the click before all of them.
        Assert.Equal("press, release, sound, close, goes on", Told());
        Assert.False(close.IsAlive());
        App.Step(0.1);
        Assert.Throws<InvalidOperationException>(() => Input.Press(close.Node));
    }

    [Fact]
    public void Sliding_off_is_a_release_and_no_click()
    {
        Button button = PushButton("button", root);
        button.Node.Add(new Listener { Story = story });
        Input.Hold(button.Node);
        Input.Slide(new(500, 0));
        Input.LetGo();
        Assert.Equal("press, leave, let go", Told());
    }

    [Fact]
    public void The_inner_button_takes_the_click_and_two_fingers_press_two_buttons()
    {
        Button card = PushButton("card", root, size: 400), inner = PushButton("inner", card.Node, x: 100, size: 50);
        // The inner button spans 75 to 125 on the card, so -100 touches the card alone.
        Vector2 onCard = card.Node.ToWorld(new(-100, 0)), onInner = inner.Node.WorldPosition;
        Input.PointerDown(onCard, id: 1);
        Input.PointerDown(onInner, id: 2);
        Input.PointerUp(onInner, id: 2);
        Input.PointerUp(onCard, id: 1);
        // Told in order of release, not of press, and the card does not hear the click on its
        // inner button.
        Assert.Equal("inner, card", Told());

        inner.Interactable = false;
        // A disabled button still keeps the press from the card beneath it, or the story would say
        // card.
        Input.Press(inner.Node);
        Input.Press(card.Node, PointerButton.Secondary);
        Assert.Equal("", Told());
    }

    /// <summary>
    /// Without a canvas the front button wins, being later in the tree. A canvas of order 0 lifts
    /// the back one above it and -1 puts it below. In the layer of the second row even -5 is on
    /// top, but without taking input it lets the press through to the front.
    /// </summary>
    [Theory]
    [InlineData("", 0, true, "back")]
    [InlineData("最后", -5, true, "back")]
    [InlineData("最后", -5, false, "front")]
    [InlineData("", -1, true, "front")]
    public void What_is_drawn_on_top_is_touched(string layer, int order, bool takesInput, string touched)
    {
        Button back = PushButton("back", root);
        PushButton("front", root);
        back.Node.Add(new Canvas { Layer = layer, Order = order, TakesInput = takesInput });
        Input.Press(back.Node.WorldPosition);
        Assert.Equal(touched, Told());
    }

    /// <summary>A button is clicked, something becomes of it, and the next press comes at the same spot.</summary>
    [Theory]
    [InlineData("nothing", 0.1, true)]
    [InlineData("it counts", 0.1, true)]
    [InlineData("its list is built anew", 0.1, true)]
    [InlineData("it says something else", 0.1, false)]
    [InlineData("it says something else", 0.4, true)]
    [InlineData("it shows another picture", 0.1, false)]
    [InlineData("another lies above it", 0.1, false)]
    [InlineData("another lies above it", 0.4, true)]
    [InlineData("it uncovers another", 0.1, false)]
    [InlineData("it is a tab and on", 0.1, false)]
    [InlineData("it is a tab and on", 0.4, true)]
    public void A_second_click_never_hits_what_the_first_has_brought(string becomes, double later, bool hits)
    {
        PushButton("below", root);
        Node list = new("list", root);
        Control button = becomes == "it is a tab and on" ? Box("tab", list).Add<Toggle>() : Make();
        if (button is Toggle tab) tab.Changed = _ => story.Add("tab");
        Vector2 spot = button.Node.WorldPosition;
        void Click()
        {
            Input.PointerDown(spot);
            Input.PointerUp(spot);
        }

        Click();
        // Throws away the report of the first click; only the second is judged.
        Told();
        App.Step(later);
        Click();
        Assert.Equal(hits, Told() != "");
        if (hits) return;
        // Whoever goes on and on has not looked yet.
        for (int i = 0; i < 5; i++)
        {
            App.Step(0.1);
            Click();
        }
        Assert.Equal("", Told());
        App.Step(0.4);
        Click();
        Assert.NotEqual("", Told());

        Button Make()
        {
            Button made = PushButton("button", list);
            Text label = new Node(Control.LabelName, made.Node).Add<Text>();
            label.Value = "5 left";
            int clicks = 0;
            made.Clicked += () =>
            {
                // Only the first click brings a change, so later ones show plainly whether they
                // arrive. A button built anew has its own count.
                if (++clicks > 1) return;
                switch (becomes)
                {
                    case "it counts": label.Value = "4 left"; break;
                    case "it says something else": label.Value = "for good"; break;
                    case "it shows another picture": new Node("lock", made.Node).Add<Image>().Sprite = Sprite.White; break;
                    case "its list is built anew":
                        list.Clear();
                        Make();
                        break;
                    case "another lies above it": PushButton("above", root); break;
                    // With the button gone, the one called below, made first, lies open at the
                    // same spot.
                    case "it uncovers another": made.Node.Destroy(); break;
                }
            };
            return made;
        }
    }

    /// <summary>A frame took long, and all clicks come at once.</summary>
    [Fact]
    public void What_a_click_has_brought_takes_no_press_before_it_was_seen()
    {
        Button open = PushButton("open", root), other = PushButton("other", root, x: 300);
        open.Clicked += () => PushButton("opened", root, x: -300);
        // Lets a frame pass with both buttons in place, so that they count as seen.
        App.Step(0.1);
        void Click(Vector2 spot)
        {
            Input.PointerDown(spot);
            Input.PointerUp(spot);
        }

        Vector2 opened = open.Node.ToWorld(new(-300, 0));
        Click(open.Node.WorldPosition);
        // No frame has passed since this button appeared, so the press is lost, while the older
        // one beside it still reacts at the same moment.
        Click(opened);
        Click(other.Node.WorldPosition);
        Assert.Equal("open, other", Told());
        App.Step(0.1);
        Click(opened);
        Assert.Equal("opened", Told());
    }

    /// <summary>Two taps of a finger lie a little apart; where a mouse points, it means.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_finger_taps_twice_less_exactly_than_a_mouse_clicks(long pointer, bool hits)
    {
        Button open = PushButton("open", root);
        open.Clicked += () => PushButton("opened", root);
        // The second press lands three drag distances aside, 0.1 seconds later. For pointer 0 that
        // is a new aim and hits the new button; for pointer 1 it still counts as the same spot and
        // is refused.
        foreach (Vector2 aside in (Vector2[])[default, new(Input.DragDistance * 3, 0)])
        {
            Input.PointerDown(open.Node.WorldPosition + aside, id: pointer);
            Input.PointerUp(open.Node.WorldPosition + aside, id: pointer);
            App.Step(0.1);
        }
        Assert.Equal(hits ? "open, opened" : "open", Told());
    }

    /// <summary>Open, close, open, close: whoever knows what comes needs no pause to look.</summary>
    [Fact]
    public void A_steady_hand_loses_no_press()
    {
        Button open = PushButton("open", root);
        open.Clicked += () =>
        {
            Button close = PushButton("close", root);
            close.Clicked += close.Node.Destroy;
        };
        for (int i = 0; i < 4; i++)
        {
            // Presses follow each other every 0.32 seconds, less than the 0.4 that is enough
            // elsewhere, and yet each must count, although the button under the pointer changes
            // every time.
            Input.PointerDown(open.Node.WorldPosition);
            App.Step(0.06);
            Input.PointerUp(open.Node.WorldPosition);
            App.Step(0.26);
        }
        Assert.Equal("open, close, open, close", Told());
    }

    [Fact]
    public void The_hand_says_why_it_cannot_press()
    {
        Button button = PushButton("button", root);
        // Expects the press to fail and hands back the reason, which names the obstacle by its
        // path.
        string Why(Node node) => Assert.Throws<InvalidOperationException>(() => Input.Press(node)).Message;

        Node cover = Box("cover", root);
        Assert.Equal("root/button cannot be touched: root/cover lies above it", Why(button.Node));
        // The cover stays where it is but lets input through, so the same press now succeeds.
        cover.Get<TouchArea>()!.CatchesInput = false;
        Input.Press(button.Node);
        Assert.Equal("button", Told());

        Node window = new("window", root) { Size = new(50) };
        window.Add<Mask>();
        // The mask ends 25 from its centre and the button starts at 200, so it is cut away
        // completely.
        Assert.Contains("nothing there", Why(PushButton("cut off", window, x: 300).Node));
        Assert.Contains("outside the screen", Why(PushButton("far", root, x: 3000).Node));
        root.Active = false;
        // The button itself is active; the message names the ancestor that hides it.
        Assert.Contains("hidden: root", Why(button.Node));
    }
}
