namespace 青砚山.乐师;

/// <summary>一个音：第几秒起，响多久，多高，怎么奏。</summary>
public readonly record struct 音符(double 起, double 长, double 频率, 奏法 奏法);

public enum 奏法 { 平, 滑, 泛 }
