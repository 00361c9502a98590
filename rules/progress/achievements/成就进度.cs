/*
 * Pairs the amount reached with the amount needed, equal counting as met, and formats both into
 * the text in that order.
 */
using static 青砚山.数值显示工具;

namespace 青砚山;

/// <summary>现在到了多少，要到多少。</summary>
/// <param name="文案">没有满足时给玩家看的话。</param>
public readonly record struct 成就进度(string 文案, long 现有, long 需要)
{
    public bool 满足 => 现有 >= 需要;

    public override string ToString() => string.Format(文案, 格式化(现有), 格式化(需要));
}
