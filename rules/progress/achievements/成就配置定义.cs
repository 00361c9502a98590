namespace 青砚山;

/// <summary>成就表的一行。</summary>
/// <param name="参数1">门槛、品质、难度、怪物类型或技能编号，看条件类型。</param>
/// <param name="参数2">至少几次或几个；多数条件不用。</param>
/// <param name="下一阶段成就ID">同一串里的下一个成就，没有则为 -1。</param>
public sealed record 成就配置定义(
    int ID, string 名称, string 描述, int 奖励成就点,
    成就条件类型 条件类型, long 参数1, int 参数2, int 下一阶段成就ID);
