/*
 * Shows a smoothed frame rate: the average frame time moves a tenth towards each new one.
 */
using Ink;

namespace 青砚山;

/// <summary>开发时看的帧率：用 --show 把它的预制体叠在游戏上。</summary>
public sealed class 实时帧率 : Behaviour
{
    double deltaTime;

    protected override void OnUpdate()
    {
        deltaTime += (Clock.UnscaledDelta - deltaTime) * 0.1;
        Node.Get<Text>()!.Value = $"FPS: {1 / deltaTime:F1}";
    }
}
