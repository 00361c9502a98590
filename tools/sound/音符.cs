/*
 * Carries timed notes from 曲谱 to 古琴 and 洞箫.
 */
namespace 青砚山.乐师;

/// <summary>一个音：第几秒起，响多久，多高，怎么奏。走是拨过之后手指又滑到的地方。</summary>
public sealed record 音符(double 起, double 长, double 频率, 奏法 奏法)
{
    public List<(double 起, double 频率)> 走 { get; } = [];
}

public enum 奏法 { 平, 滑, 泛 }
