using Ink;

namespace 青砚山;

/// <summary>开发时看的帧率：用 --show 把它的预制体叠在游戏上。</summary>
public sealed class 实时帧率 : Behaviour
{
    double 帧长;

    protected override void OnUpdate()
    {
        帧长 += (Clock.UnscaledDelta - 帧长) * 0.1;
        Node.Get<Text>()!.Value = $"FPS: {1 / 帧长:F1}";
    }
}
