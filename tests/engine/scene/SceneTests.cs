/*
 * Follows nodes, behaviours and routines through their life and checks the order of their hooks.
 * Teller and Parent write what happens to them into the static story; Told returns it and empties
 * it, so a test compares just what came since the last look. Root starts the program anew with an
 * empty scene and gives back a node to build under. App.Step moves time on by one frame.
 */
using Ink;

namespace 青砚山.检查;

public class SceneTests
{
    static readonly List<string> story = [];

    sealed class Teller : Behaviour
    {
        protected override void OnCreated() => story.Add(Node.Name + " created");
        protected override void OnShown() => story.Add(Node.Name + " shown");
        protected override void OnFirstFrame() => story.Add(Node.Name + " first");
        protected override void OnUpdate() => story.Add(Node.Name + " update");
        protected override void OnHidden() => story.Add(Node.Name + " hidden");
        protected override void OnDestroyed() => story.Add(Node.Name + " destroyed");
    }

    /// <summary>
    /// Reading also clears, so calling it without using the result drops what was told so far.
    /// </summary>
    static string Told()
    {
        string told = string.Join(", ", story);
        story.Clear();
        return told;
    }

    static Node Root()
    {
        Scene.Define("test", static () => { });
        App.Start(typeof(SceneTests).Assembly, "test");
        // Starting again can end nodes of the run before, and what they tell does not belong to
        // this test.
        story.Clear();
        return Scene.Add(new Node("root"));
    }

    static event Action? Happened;

    [Fact]
    public void Who_listened_in_the_last_run_hears_nothing_of_the_next()
    {
        Root();
        Happened += static () => story.Add("heard");
        Happened?.Invoke();
        Assert.Equal("heard", Told());
        // The second start has to let go of listeners on static events such as this one; otherwise
        // objects of the old run would go on reacting.
        Root();
        Happened?.Invoke();
        Assert.Equal("", Told());
    }

    [Fact]
    public void Hooks_follow_the_life_of_a_node()
    {
        Node root = Root();
        var a = new Node("a");
        a.Add<Teller>();
        new Node("b", a) { Active = false }.Add<Teller>();
        // Outside a scene no hook runs. Creation is told when the node comes under the root, and
        // for b not before it is active as well.
        Assert.Equal("", Told());

        a.MoveTo(root);
        Assert.Equal("a created, a shown", Told());
        App.Step(0.1);
        Assert.Equal("a first, a update", Told());

        a.Find("b")!.Active = true;
        Assert.Equal("b created, b shown", Told());
        a.Active = false;
        Assert.Equal("a hidden, b hidden", Told());
        // Nothing is read after this step, so the next comparison also shows that hidden nodes get
        // no update.
        App.Step(0.1);
        a.Active = true;
        Assert.Equal("a shown, b shown", Told());

        a.Destroy();
        // Destroying takes effect in two parts: the node is dead, not to be found and hidden at
        // once, while the destroyed hooks wait for the next step.
        Assert.False(a.IsAlive());
        Assert.Null(root.Find("a"));
        Assert.Equal("a hidden, b hidden", Told());
        App.Step(0.1);
        Assert.Equal("a destroyed, b destroyed", Told());
    }

    /// <summary>Takes part in every stretch of a frame and makes another of its kind in one of them.</summary>
    sealed class Parent : Behaviour
    {
        public string MakesOneIn = "";
        protected override void OnFirstFrame() => Tell("first");
        protected override void OnFixedStep() => Tell("fixed");
        protected override void OnUpdate() => Tell("update");
        protected override void OnLateUpdate() => Tell("late");

        void Tell(string what)
        {
            story.Add($"{Node.Name} {what}");
            if (what != MakesOneIn) return;
            // Cleared before the child is made, so a later call does not make another. The child
            // has an empty wish and makes none.
            MakesOneIn = "";
            new Node("child", Node).Add<Parent>();
        }
    }

    [Theory]
    [InlineData("first")]
    [InlineData("fixed")]
    [InlineData("update")]
    [InlineData("late")]
    public void Whoever_comes_in_the_middle_of_a_frame_has_its_first_frame_before_anything_else(string moment)
    {
        new Node("parent", Root()).Add(new Parent { MakesOneIn = moment });
        App.Step(0.05);
        // A child made in the late stretch may have nothing left to do in its first frame. The
        // second step gives it a whole one.
        App.Step(0.05);
        Assert.StartsWith("child first", story.First(static line => line.StartsWith("child")));
        // Beginning with the first frame is not enough: it must not be repeated in the second step
        // either.
        Assert.Single(story, "child first");
    }

    [Fact]
    public void A_routine_that_destroys_its_host_finishes_its_stretch_and_cleans_up()
    {
        var host = new Node("host", Root()).Add<Teller>();
        Told();
        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.Seconds(0.15);
                host.Node.Destroy();
                // Code up to the next yield still runs, since a routine can only be stopped where
                // it waits.
                story.Add("goes on");
                yield return Wait.NextFrame;
                story.Add("never");
            }
            finally { story.Add("clean"); }
        }
        Routine routine = host.Run(Steps());
        App.Step(0.1);
        Assert.True(routine.Running);
        // The wait of 0.15 is not over after one step of 0.1 but is after two. The routine is then
        // ended at its next yield, so its finally block runs and the line after the yield does
        // not.
        App.Step(0.1);
        App.Step(0.1);
        Assert.False(routine.Running);
        Assert.Contains("host hidden, goes on, clean, host destroyed", Told());
    }

    [Fact]
    public void What_is_kept_outlives_the_scene_it_hung_in()
    {
        Node kept = Scene.Keep(new Node("kept", Root()));
        Scene.Load("test");
        App.Step(0.1);
        // The kept node leaves its parent and becomes a root itself. The old root goes with its
        // scene, and the loaded one is empty.
        Assert.Equal([kept], Scene.Roots);
    }

    [Fact]
    public void Points_travel_between_turned_and_scaled_nodes()
    {
        Node root = Root();
        root.Size = new(1000, 2000);
        var panel = new Node("panel", root) { Size = new(400, 200), Rotation = 90, Scale = new(2, 2), Position = new(10, 20) };
        var corner = new Node("corner", panel) { AnchorMin = new(1, 1), AnchorMax = new(1, 1) };
        // The panel's upper right corner is at 200,100 from its centre, doubled to 400,200. A
        // quarter turn anticlockwise makes that -200,400, and the position adds 10,20.
        Assert.Equal(root.WorldPosition + new System.Numerics.Vector2(10 - 200, 20 + 400), corner.WorldPosition);
        System.Numerics.Vector2 there = corner.WorldPosition;
        corner.MoveTo(root, keepWorldPlace: true);
        Assert.Equal(there, corner.WorldPosition);
        // To stay where it is seen, the corner takes over the turn and scale it had from the
        // panel.
        Assert.Equal(90, corner.Rotation, 3);
        Assert.Equal(2, corner.Scale.X, 3);
    }
}
