using System.Collections.Immutable;

namespace 青砚山;

/// <summary>随存档走的设置。</summary>
public sealed class 设置数据 : 存档块
{
    /// <summary>胜利后留在当前大关。</summary>
    public bool 战斗策略 { get; set; }
    /// <summary>失败后留在当前大关。</summary>
    public bool 失败策略 { get; set; }
    /// <summary>是 各帧数 里的一个。</summary>
    public int 游戏帧数 { get; set; } = 默认帧数;

    public const int 默认帧数 = 60;
    public static ImmutableArray<int> 各帧数 { get; } = [30, 60, 90, 120];

    protected override void 补全()
    {
        if (!各帧数.Contains(游戏帧数)) 游戏帧数 = 默认帧数;
    }
}
