/*
 * Manages health, shield, the record of losses and the death notice. Healing and lifesteal share
 * 恢复生命, which scales the amount, fills up to the maximum and returns the rest. Losses are summed
 * in 失血 under the skill that cost them, or under an empty key for hits. 尝试通知死亡 fires once until
 * 重置死亡状态 rearms it.
 */
namespace 青砚山;

/// <summary>生命、护盾和死亡。</summary>
public sealed partial class 战斗角色
{
    public long 当前生命 { get; set; }
    public long 护盾 { get; set; }

    /// <summary>还剩生命上限的几分之几。</summary>
    public float 生命比例 => (float)Math.Clamp((double)当前生命 / Math.Max(1, 返回当前核心属性(属性.最大生命值)), 0, 1);

    /// <summary>失去的生命，各算在谁的头上：自己的哪门技能；空的是别人打的。</summary>
    Dictionary<string, long> 失血 = [];

    bool 死亡已通知;

    /// <summary>倒下过，又站了起来。只有一次。</summary>
    public bool 已复活 { get; set; }

    /// <summary>半路上换了本事的主角：几成生命、多少护盾，都和换之前一样。</summary>
    public void 接着(战斗角色 之前)
    {
        // Health carries over as a share, so 300 of 1000 becomes 600 of 2000, with at least 1
        // left. This fighter's attributes must therefore be set first. 失血 is then handed over by
        // reference, so both fighters share one record.
        当前生命 = Math.Max(1, 战斗数值.量化(之前.生命比例 * (double)返回当前核心属性(属性.最大生命值)));
        (护盾, 已复活, 失血) = (之前.护盾, 之前.已复活, 之前.失血);
    }

    /// <summary>自己的技能拿生命来换，总留下一点；返回换出去多少。</summary>
    public long 耗血(double 比例, string 技能名称)
    {
        // Paying everything at 500 health takes 499; at 1 health nothing is taken and 0 is
        // returned.
        long 数量 = Math.Clamp(战斗数值.量化(比例 * 当前生命), 0, Math.Max(0, 当前生命 - 1));
        当前生命 -= 数量;
        记失血(技能名称, 数量);
        return 数量;
    }

    /// <summary>
    /// Added up as double because Sum over long throws on overflow.
    /// </summary>
    double 总失血 => 失血.Values.Sum(static 数量 => (double)数量);

    /// <summary>一路失去的生命，加起来还不到一整条。</summary>
    public bool 失血不满一条命 => 总失血 < 返回当前核心属性(属性.最大生命值);

    /// <summary>失去的生命有一大半是自己这门技能耗去的；没有就是空的。</summary>
    public string? 最耗血的技能 => 失血.FirstOrDefault(项 => 项.Key != "" && 项.Value > 总失血 / 2).Key;

    void 记失血(string 谁, long 数量) => 失血[谁] = 战斗数值.饱和相加(失血.GetValueOrDefault(谁), 数量);

    /// <summary>返回治疗里溢出的部分。</summary>
    public long 受到治疗(long 治疗量) => 当前生命 < 1 ? 0 : 恢复生命(治疗量, 治疗强度, 治疗回调);

    /// <summary>返回吸血里溢出的部分。</summary>
    public long 吸血(long 吸血量) => 恢复生命(吸血量, 吸血强度, 吸血回调);

    long 恢复生命(long 数量, float 强度, Action<long>? 回调)
    {
        if (数量 < 1) return 0;

        // Strength counts before the cap, so the returned overflow includes it: 100 at strength
        // 0.5 with 120 missing restores 120 and returns 30.
        数量 = 战斗数值.量化((1 + (double)强度) * 数量);
        long 上限 = Math.Max(1, 返回当前核心属性(属性.最大生命值));
        long 恢复 = Math.Clamp(上限 - 当前生命, 0, 数量);
        当前生命 = Math.Min(战斗数值.饱和相加(当前生命, 恢复), 上限);
        if (恢复 > 0) 回调?.Invoke(恢复);
        return 数量 - 恢复;
    }

    public void 增加护盾(long 护盾量)
    {
        if (护盾量 < 1) return;
        护盾量 = 战斗数值.量化((1 + (double)护盾强度) * 护盾量);
        // A negative shield counts as 0 before the gain is added.
        护盾 = 战斗数值.饱和相加(Math.Max(0, 护盾), 护盾量);
        护盾变化回调?.Invoke(护盾量);
    }

    /// <summary>返回护盾实际少了多少。</summary>
    public long 消耗护盾(long 护盾量)
    {
        护盾量 = Math.Min(护盾, 护盾量);
        // An empty shield ends here too, so the callback never reports a change of 0.
        if (护盾量 < 1) return 0;
        护盾 -= 护盾量;
        护盾变化回调?.Invoke(-护盾量);
        return 护盾量;
    }

    public void 尝试通知死亡()
    {
        if (当前生命 > 0 || 死亡已通知) return;
        // Set before the callback, so a handler that revives the fighter and calls 重置死亡状态 does not
        // have its reset overwritten.
        死亡已通知 = true;
        死亡回调?.Invoke();
    }

    /// <summary>复活或开新的一场之后，可以再死一次。</summary>
    public void 重置死亡状态() => 死亡已通知 = false;
}
