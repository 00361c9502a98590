/*
 * Upgrades a whole group in one go. 规划自动升级 plays the upgrades through on copies of levels and
 * stock. 尝试自动升级组 then commits the resulting levels and the total cost in one transaction.
 */
namespace 青砚山;

/// <summary>把命魂一次用到头，总是先升最低的那条。</summary>
public static partial class 经脉升级系统
{
    /// <summary>只是打算，什么也不改。一样低的先升优先的那条，再按组里的次序。</summary>
    static 经脉组自动升级结果 规划自动升级(int 组索引, int 优先经脉ID)
    {
        经脉升级配置[] 成员 = [.. 获取组内经脉(组索引)];
        int 升级次数 = 0, 已突破次数 = 获取组已突破次数(组索引);
        Dictionary<int, int> 原等级 = 成员.ToDictionary(经脉 => 经脉.ID, 经脉 => 获取经脉等级(经脉.ID));
        var 等级 = new Dictionary<int, int>(原等级);
        Dictionary<经脉颜色, int> 存量 = Enum.GetValues<经脉颜色>().ToDictionary(颜色 => 颜色, 拥有命魂);
        var 消耗 = 存量.ToDictionary(项 => 项.Key, _ => 0);

        // False sorts before true, so the preferred meridian wins a tie in level; MinBy yields
        // null once none can rise, which ends the loop.
        while (成员.Where(能再升).MinBy(经脉 => (等级[经脉.ID], 经脉.ID != 优先经脉ID)) is { } 经脉)
        {
            升级次数++;
            等级[经脉.ID]++;
            foreach (经脉颜色 颜色 in 经脉.所需经脉颜色)
            {
                // 等级 has already been raised, so this charges the new level: going from 4 to 5
                // costs 5 of each required colour.
                存量[颜色] -= 等级[经脉.ID];
                消耗[颜色] += 等级[经脉.ID];
            }
        }
        return new(升级次数, 等级.Except(原等级).ToDictionary(), 消耗);

        // Stock above the current level means at least the next level's cost.
        bool 能再升(经脉升级配置 经脉) => 等级[经脉.ID] is < 最大等级 and var 现在
            && !等待突破(现在, 已突破次数) && 经脉.所需经脉颜色.All(颜色 => 存量[颜色] > 现在);
    }

    /// <summary>按打算的升。成与不成都有一句话。</summary>
    public static bool 尝试自动升级组(int 组索引, int 优先经脉ID, out string 提示)
    {
        经脉组自动升级结果 打算 = 规划自动升级(组索引, 优先经脉ID);
        if (打算.升级次数 == 0)
        {
            提示 = 获取组内经脉(组索引).All(static 经脉 => 获取经脉等级(经脉.ID) >= 最大等级) ? "当前经脉组已全部满级" : "命魂不足，无法继续升级";
            return false;
        }
        bool 成功 = 提交(打算.经脉消耗, 数据 =>
        {
            foreach (var (经脉ID, 等级) in 打算.最终等级) 设等级(数据, 经脉ID, 等级);
        });
        if (成功) 已升级?.Invoke();
        提示 = 成功 ? $"一键升级完成，共提升 {打算.升级次数} 级" : "经脉一键升级失败，消耗和等级未发生变化";
        return 成功;
    }
}
