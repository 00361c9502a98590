/*
 * Gives the achievement record its part in a new game, in filling gaps, checking, day changes and
 * re-signing. 校验 trims the verified list to valid chains, signs it again and derives the points
 * from what is left.
 */
namespace 青砚山;

public sealed partial class 成就存档数据
{
    internal override void 开局() => 累计登录天数 = 1;

    protected override void 补全()
    {
        确保妖族圣地通关次数保护已迁移();
        // The array decides: the mirror is rebuilt from it, with positive counts only.
        妖族圣地通关次数 = Enumerable.Range(1, 妖族圣地难度数).Where(难度 => 获取妖族圣地通关次数(难度) > 0).ToDictionary(难度 => 难度, 获取妖族圣地通关次数);
        已达成成就ID ??= [];
        已合成物品ID列表 ??= [];
        // Filtered only while no code is established; changing a signed list here would make its
        // own check fail.
        if (!已迁移已合成物品完整性) 已合成物品ID列表 = [.. 已合成物品ID列表.Where(物品合成系统.是合法炼丹产出).Distinct()];
    }

    protected override string? 校验()
    {
        if (查(已迁移已合成物品完整性, 确保已合成物品完整性已迁移, "炼丹成就记录完整性校验失败", "炼丹成就旧档数据无效") is { } 错误) return 错误;

        // 先核对存着的列表再整理：成就表变了，旧档的认证码仍然有效。
        if (!验证已达成成就完整性()) return "已达成成就记录完整性校验失败";
        已达成成就ID = 规范化已达成成就链(已达成成就ID);
        更新已达成成就认证码();

        累计成就点 = 已达成成就ID.Sum(成就ID => 成就配置表.查找(成就ID)?.奖励成就点 ?? 0);
        已领取最高成就点奖励阈值 = 存档系统.最高节点(成就点奖励系统.获取所有奖励节点().Select(节点 => 节点.所需成就点), 累计成就点, 已领取最高成就点奖励阈值);
        return null;
    }

    internal override void 作废认证() => 已迁移已达成成就完整性 = 已迁移已合成物品完整性 = false;

    internal override void 新的一天(string 今天, bool 首次)
    {
        // 开局 has already counted the first day.
        if (!首次) 累计登录天数++;
    }

    /// <summary>登录奖励的认证内容含有登录天数。</summary>
    protected override void 重新签名()
    {
        更新已达成成就认证码();
        更新已合成物品认证码();
        存档系统.实例?.数据?.更新登录奖励认证码();
    }

    /// <summary>一串成就只留下从头连续达成的；表里没有的和重复的去掉，次序不变。</summary>
    internal static List<int> 规范化已达成成就链(List<int> 原始ID)
    {
        var 已达成 = 原始ID.Where(成就ID => 成就配置表.查找(成就ID) is not null).ToHashSet();
        var 后续 = 成就配置表.所有成就.Select(成就 => 成就.下一阶段成就ID).ToHashSet();
        var 留下 = new HashSet<int>();
        foreach (成就配置定义 开头 in 成就配置表.所有成就.Where(成就 => !后续.Contains(成就.ID)))
        {
            // 留下.Add returns false for an ID already kept, which also ends a chain that loops.
            for (成就配置定义? 成就 = 开头; 成就 is not null && 已达成.Contains(成就.ID) && 留下.Add(成就.ID);) 成就 = 成就配置表.查找(成就.下一阶段成就ID);
        }
        return [.. 原始ID.Where(留下.Contains).Distinct()];
    }
}
