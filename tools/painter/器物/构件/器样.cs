using 青砚山.界面;

namespace 青砚山.画师;

/// <summary>一件器物用什么料、取哪种形、有多华贵（0 到 9）。</summary>
public readonly record struct 器样(料 主, 料 柄, 料 饰, 料 宝, int 式 = 0, int 华 = 0)
{
    public T 选<T>(params ReadOnlySpan<T> 各式) => 各式[Math.Abs(式) % 各式.Length];
}
