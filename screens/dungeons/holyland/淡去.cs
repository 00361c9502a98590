/*
 * Leaves a tinted copy of a cell where it stood, fades it over 1.2 seconds and then destroys it.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>拿走的一件留个影在原处，红一下，淡去。</summary>
public sealed class 淡去 : Behaviour
{
    const float 秒数 = 1.2f;

    float 剩余 = 秒数;

    public static void 留影(Node 格)
    {
        // The copy hangs under the grandparent, outside the cell's own container, so its world
        // position is set by hand.
        Node 影 = 格.Copy(格.Parent!.Parent!);
        影.WorldPosition = 格.WorldPosition;
        影.Get<Image>()!.Light = 色板.朱亮.透(0.6f);
        影.GetOrAdd<CanvasGroup>().TakesInput = false;
        影.Add<淡去>();
    }

    protected override void OnUpdate()
    {
        剩余 -= (float)Clock.Delta;
        if (剩余 <= 0) Node.Destroy();
        else Node.Get<CanvasGroup>()!.Alpha = 剩余 / 秒数;
    }
}
