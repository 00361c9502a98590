/*
 * Runs enhancement, which uses up an item's limited tries along with copper and, later on, stones.
 * 尝试强化一次 checks both costs before taking either, so a refusal costs nothing. The gain is not
 * stored; attributes are recomputed from 已强化次数.
 */
namespace 青砚山;

/// <summary>强化：掉落时给了几次就能做几次，每次贵过上一次。</summary>
public sealed partial class 装备实例
{
    const int 免强化石次数 = 5;

    /// <summary>
    /// The inner Max keeps the upper bound from falling below zero, where Math.Clamp would throw.
    /// </summary>
    public int 已强化次数 => Math.Clamp(强化次数 - 剩余强化次数, 0, Math.Max(0, 强化次数));

    public long 获取强化铜币消耗() => 5L * 当前等级 * 当前等级 * 当前等级 * (已强化次数 + 1) * 装备生成器.获取品质倍率(品质);

    public int 获取强化石消耗() => 获取强化石消耗(已强化次数 + 1);

    /// <summary>
    /// The sixth enhancement at tier 1 with quality multiplier 1 costs 1.12 * 0.15 + 1 = 1.168, cut
    /// to 1 stone.
    /// </summary>
    public int 获取强化石消耗(int 第几次) => 第几次 <= 免强化石次数 ? 0
        : (int)(MathF.Pow(1.12f, 当前等级) * (第几次 - 免强化石次数) * 装备生成器.获取品质倍率(品质) * 0.15f + 当前等级);

    /// <summary>不成时失败原因是给玩家看的话；已经强化满的没有话。</summary>
    public bool 尝试强化一次(out string? 失败原因)
    {
        失败原因 = null;
        if (剩余强化次数 <= 0) return false;

        // Both prices are read before 剩余强化次数 drops, since they depend on it.
        int 强化石 = 获取强化石消耗();
        long 铜币 = 获取强化铜币消耗();
        if (快捷_物品.获取物品数量(物品编号.强化石) < 强化石) 失败原因 = "强化失败：强化石不足";
        else if (快捷_货币.铜币 < 铜币) 失败原因 = "强化失败：铜币不足";
        if (失败原因 != null) return false;

        if (强化石 > 0) 快捷_物品.扣除物品(物品编号.强化石, 强化石);
        快捷_货币.扣铜币(铜币);
        剩余强化次数--;
        快捷_存档.存档.装备.确认改动(this);
        return true;
    }
}
