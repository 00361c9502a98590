namespace 青砚山;

/// <summary>新手任务的一步。</summary>
/// <param name="参数">哪件物品，哪门技能；别的条件不用。</param>
/// <param name="目标数量">做几次，或到几级、第几关。</param>
public sealed record 新手任务配置(string 内容, 新手任务条件 条件, int 参数, int 目标数量, IReadOnlyList<奖励数据> 奖励);
