/*
 * Steps the clock by hand and checks what moves by itself: floating numbers, particles and sprite
 * animations. App.Step advances the scene by the given seconds, and afterwards a test looks at
 * node positions, at a rendered pixel or at the sprite now shown. No real time passes, so
 * durations here are sums of steps.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class MotionTests
{
    /// <summary>
    /// One number every 6 frames makes 10 a second; one every frame makes 60, yet at most 25 may be
    /// visible together.
    /// </summary>
    [Theory]
    [InlineData(6, 10, 14)]
    [InlineData(1, 15, 25)]
    public void Floating_numbers_never_cover_each_other_stay_where_one_rises_and_are_used_again(int frames, int fewest, int most)
    {
        Node root = EmptyScene.Start(1440, 3120);
        var template = new Node("number");
        template.Add<Text>().FontSize = 60;
        int seen = 0;
        for (int frame = 0; frame < 400; frame++)
        {
            if (frame % frames == 0)
            {
                FloatingNumber number = FloatingNumber.Spawn(template, root, new(720, 1500), frame * 31 % 10000);
                (number.Right, number.Decimals, number.TrimZeros) = ("万", 2, true);
            }
            App.Step(1 / 60.0);
            // Numbers no longer in use may stay among the children, so only active ones that are
            // not fully transparent count.
            Node[] shown = [.. root.Children.Where(static node => node.ActiveInScene && node.Get<CanvasGroup>()!.Alpha > 0)];
            seen = Math.Max(seen, shown.Length);
            Assert.All(shown, static node => Assert.InRange(node.WorldPosition.Y, 1500, 1500 + (240 * 1.1f)));
            foreach (Node a in shown)
                foreach (Node b in shown)
                {
                    // Two boxes are apart once their centres differ by half the sum of their sizes
                    // on one axis; 0.1 allows for rounding.
                    Vector2 away = Vector2.Abs(a.Position - b.Position), room = (a.Size + b.Size) / 2;
                    Assert.True(a == b || away.X >= room.X - 0.1f || away.Y >= room.Y - 0.1f, $"frame {frame}: {a.Position} {b.Position}");
                }
        }
        Assert.InRange(seen, fewest, most);
        // Up to 400 numbers are spawned, but hardly more nodes may exist than were visible at
        // once, which proves that they are reused.
        Assert.InRange(root.Children.Count, seen, seen + 3);
    }

    [Fact]
    public void A_floating_number_does_not_rise_out_of_its_parent()
    {
        Node root = EmptyScene.Start(1440, 3120);
        var template = new Node("number");
        template.Add<Text>().FontSize = 60;
        Node number = FloatingNumber.Spawn(template, root, new(720, 3100), 7).Node;
        // The start lies only 20 below the upper edge, so the number has to stop with half its
        // height to spare. The loop ends when the node is switched off.
        for (App.Step(1 / 60.0); number.Active; App.Step(1 / 60.0)) Assert.InRange(number.WorldPosition.Y, 2700, 3120 - (number.Size.Y / 2));
    }

    [Fact]
    public void Sparks_fly_and_are_gone()
    {
        var fire = new Node("fire", EmptyScene.Start(100, 100)) { Size = new(20) };
        fire.Add(new Particles { Burst = 30, Rate = 0, Life = 1, FirstSize = 40 });
        for (int i = 0; i < 3; i++) App.Step(0.1);
        Assert.NotEqual("000000", Look.At(50, 40));
        // With a rate of 0 nothing follows the burst, and 1.5 seconds in all outlast the life of
        // 1.
        for (int i = 0; i < 12; i++) App.Step(0.1);
        Assert.Equal("000000", Look.At(50, 40));
    }

    [Fact]
    public void An_animation_plays_once_and_gives_way_to_the_next()
    {
        var hero = new Node("hero", EmptyScene.Start());
        Image image = hero.Add<Image>();
        SpriteFrames frames = hero.Add(new SpriteFrames { Folder = "图标/主角", First = "idle", PerSecond = 10 });
        Assert.StartsWith("图标/主角/idle/", image.Sprite!.Origin);
        frames.Play("hurt0", loop: false);
        frames.Queue("run");
        double length = Resources.Sprites("图标/主角/hurt0").Count / 10.0;
        // Stops about 0.05 seconds before the last picture ends; the step of 0.1 that follows
        // crosses the end and brings on the queued animation.
        for (double passed = 0; passed < length - 0.05; passed += 0.05) App.Step(0.05);
        Assert.Equal("hurt0", frames.Playing);
        App.Step(0.1);
        Assert.Equal("run", frames.Playing);
        frames.Play("fly");
        Assert.Equal("run", frames.Playing);
        frames.Play("die", loop: false);
        for (int i = 0; i < 100; i++) App.Step(0.1);
        // Neither looping nor followed by another, the animation stays on its last picture.
        Assert.Equal(Resources.Sprites("图标/主角/die")[^1], image.Sprite);
    }
}
