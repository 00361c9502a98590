/*
 * Carries the yield of breaking items down; results combine with +, starting from default as zero.
 */
namespace 青砚山;

/// <summary>分解了几件，一共得到什么。</summary>
public readonly record struct 装备分解结果(int 分解数量, long 铜币, long 强化石)
{
    public static 装备分解结果 operator +(装备分解结果 甲, 装备分解结果 乙) =>
        new(甲.分解数量 + 乙.分解数量, 战斗数值.饱和相加(甲.铜币, 乙.铜币), 战斗数值.饱和相加(甲.强化石, 乙.强化石));

    /// <summary>
    /// Copper is shown even at zero, stones only when there are some.
    /// </summary>
    public string 收益文本 => $"铜币+{数值显示工具.格式化(铜币)}" + (强化石 > 0 ? $" 强化石+{强化石}" : "");

    /// <summary>顺手分解掉的，让玩家知道。</summary>
    internal void 说一声()
    {
        if (分解数量 > 0) 告诉玩家.文本提示($"自动分解{分解数量}件（{收益文本}）");
    }
}
