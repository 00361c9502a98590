namespace 青砚山;

/// <summary>池里的一项，越重越容易抽到。</summary>
public readonly record struct 权重条目<T>(T 值, float 权重);
