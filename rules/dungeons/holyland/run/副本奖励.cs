/*
 * An immutable piece of loot that is turned into a 奖励数据 when it is paid out.
 */
namespace 青砚山;

/// <summary>秘匣和储物袋里的一件战利品。带出圣地之前，还不是玩家的。</summary>
/// <param name="来自神秘空间">有几个成就只认从那里带出来的。</param>
public sealed record 副本奖励(奖励 类型, int 目标ID, int 数量, bool 来自神秘空间 = false)
{
    public 奖励数据 转为奖励() => new(类型, 数量, 目标ID);
}
