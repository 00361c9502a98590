/*
 * Describes one piece of loot immutably until 转为奖励 turns it into an ordinary reward.
 */
namespace 青砚山;

/// <summary>秘匣和储物袋里的一件战利品。带出圣地之前，还不是玩家的。</summary>
public sealed record 副本奖励
{
    public 奖励 类型 { get; init; }
    public int 目标ID { get; init; }
    public int 数量 { get; init; }

    /// <summary>有几个成就只认从那里带出来的。</summary>
    public bool 来自神秘空间 { get; init; }

    public 奖励数据 转为奖励() => new(类型, 数量, 目标ID);
}
