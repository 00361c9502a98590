/*
 * Deals a hand of cards, swaps it or plays one card, and holds effects that change the run. A card
 * acts while its hand is still laid out; the hand is cleared after the effect reports success.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>翻出几张牌，选一张；不中意就换一手。</summary>
public sealed partial class 妖族圣地副本系统
{
    void 抽牌() => 当前卡牌选项 = 权重随机工具.抽取多个不重复(卡牌池, 可选数量);

    /// <summary>整手换掉。刷新次数整趟共用。</summary>
    public bool 刷新卡牌()
    {
        if (情形 != 副本情形.选牌 || 卡牌刷新次数 <= 0) return false;
        卡牌刷新次数--;
        抽牌();
        return true;
    }

    /// <summary>没能生效的牌还在手里。</summary>
    public bool 选择卡牌(int 第几)
    {
        if (第几 < 0 || 第几 >= 当前卡牌选项.Count || !当前卡牌选项[第几].应用(this)) return false;
        当前卡牌选项 = [];
        return true;
    }

    internal void 增加怪物物理防御降低(float 百分比) => 怪物物理防御降低百分比 = Math.Min(1, 怪物物理防御降低百分比 + 百分比);
    internal void 增加怪物法术防御降低(float 百分比) => 怪物法术防御降低百分比 = Math.Min(1, 怪物法术防御降低百分比 + 百分比);

    /// <summary>进了纳戒，打败了也不会丢。</summary>
    internal bool 转移储物袋战利品到纳戒(int 数量)
    {
        if (临时背包.Count == 0)
        {
            告诉玩家.文本提示("储物袋中无可转移到纳戒的战利品。");
            return true;
        }
        // Drawing from a copy leaves 临时背包 untouched if the save fails.
        List<副本奖励> 留下 = [.. 临时背包];
        if (!发放到正式背包(随机取出(留下, 数量), "妖族圣地转移奖励保存失败，战利品未转移")) return false;
        临时背包 = 留下;
        return true;
    }

    /// <summary>复制出来的放在匣里，同一件可以复制两次。</summary>
    internal void 复制背包战利品到临时储藏(int 数量)
    {
        // A copy keeps the 来自神秘空间 mark of its model, so it counts as 已带出秘宝 too when paid out.
        if (临时背包.Count == 0) 告诉玩家.文本提示("储物袋还是空的，没有复制出什么");
        else 宝箱 = [.. Enumerable.Range(0, 数量).Select(_ => 临时背包[Dice.Rules.Int(0, 临时背包.Count)])];
    }
}
