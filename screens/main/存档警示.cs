/*
 * Polls the save system each frame and shows the sign, with the failure reason, only while writes
 * keep failing.
 */
using Ink;

namespace 青砚山;

/// <summary>进度存不下来的时候，一直挂在最上面：挂机的人什么时候看一眼都看得到。</summary>
public sealed class 存档警示 : Behaviour
{
    public Node 牌 { get; set; } = null!;

    protected override void OnUpdate()
    {
        牌.Active = 存档系统.实例 is { 一直写不进: true };
        if (牌.Active) 牌.GetBelow<Text>()!.Value = $"进度存不下来：{存档系统.实例!.写入失败原因}。游戏一直在重试，先别关";
    }
}
