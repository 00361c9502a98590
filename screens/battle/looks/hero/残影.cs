/*
 * Shows the death animation at the hero's old place, full until 1.2 s and gone at 1.8 s; the node
 * is hidden, not destroyed, so 倒在 can restart it.
 */
using Ink;

namespace 青砚山;

/// <summary>主角倒下的样子留在原地，慢慢淡去；新的一场已经开始。</summary>
public sealed class 残影 : Behaviour
{
    const float 秒数 = 1.8f, 淡去秒数 = 0.6f;

    float 已过;

    public void 倒在(Node 身形)
    {
        (已过, Node.Active) = (0, true);
        (Node.WorldPosition, Node.Scale) = (身形.WorldPosition, 身形.Scale);
        Node.Get<SpriteFrames>()!.Play(骨骼角色表现.死亡动画, loop: false);
    }

    protected override void OnUpdate()
    {
        已过 += (float)Clock.Delta;
        Node.Get<CanvasGroup>()!.Alpha = Math.Min(1, (秒数 - 已过) / 淡去秒数);
        if (已过 >= 秒数) Node.Active = false;
    }
}
