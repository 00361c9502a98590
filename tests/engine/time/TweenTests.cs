/*
 * Moves a node by tween while stepping the app clock by hand, so that pausing, chaining and
 * killing are seen at known moments.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

public class TweenTests
{
    [Fact]
    public void A_move_rests_while_paused_and_the_next_one_starts_where_it_arrives()
    {
        var walker = new Node("walker", EmptyScene.Start());
        Tween? next = null;
        // 95 units in 0.95 s is 100 a second: five steps reach 50, and the tenth ends the move.
        // The 0.05 s left over is not passed on, so the second move also stands at 50 after five
        // steps.
        Tween first = Tween.Move(walker, new(95, 0), 0.95, () => next = Tween.Move(walker, new(95, 95), 0.95));
        Steps(5);
        first.Pause();
        Steps(3);
        Assert.Equal((50, true), (MathF.Round(walker.Position.X), first.Running));
        first.Play();
        Steps(5);
        Assert.Equal((new Vector2(95, 0), false, true), (walker.Position, first.Running, next?.Running));
        Steps(5);
        next!.Kill();
        Steps(5);
        Assert.Equal(50, walker.Position.Y, 3);
    }

    static void Steps(int count)
    {
        for (int i = 0; i < count; i++) App.Step(0.1);
    }
}
