namespace 青砚山;

/// <summary>同一编号的 Buff 再来一个时怎样合并，由后来的那个说了算。</summary>
public enum Buff叠加策略
{
    覆盖 = 0,
    /// <summary>数值相加，次数也相加。</summary>
    数值叠加层数刷新 = 1,
    /// <summary>只加次数。</summary>
    持续次数叠加效果不变 = 2,
    /// <summary>各算各的。</summary>
    独立叠加 = 3,
}
