/*
 * Carries a hit from raw damage to lost health, death and counterattack. 受到伤害 applies 致残 and
 * reduction while 受到无视防御减伤伤害 skips both; each then lets the shield absorb before 失去生命 and 受击之后.
 * 直接扣血 goes straight to 失去生命 and the death check. Damage below 1, or against a fighter at 0
 * health, is ignored.
 */
namespace 青砚山;

/// <summary>挨的每一下。</summary>
public sealed partial class 战斗角色
{
    const float 最高减伤 = 0.8f;
    const int 受伤反击间隔 = 4;

    int 受伤计数器;

    /// <summary>受击用掉的次数先于死亡结算；太虚古妖是这样。</summary>
    public bool 死亡前消耗受击Buff { get; set; }

    public void 受到伤害(long 伤害, 伤害类型 类型, 战斗角色? 伤害来源, 战斗伤害反馈信息? 反馈信息 = null)
    {
        if (伤害 < 1 || 当前生命 < 1) return;
        受到伤害前?.Invoke();

        double 受伤 = 伤害;
        if (类型 == 伤害类型.物理伤害) 受伤 *= 1 + (double)Math.Max(0, 获取效果总加成(Buff效果类型.致残));
        // 1000 physical damage with 致残 0.2 and reduction 0.25 becomes 1000 × 1.2 × 0.75 = 900
        // before the shield.
        受伤 *= 1 - (double)当前减伤();

        long 剩余 = 战斗数值.量化(受伤);
        剩余 -= 消耗护盾(剩余);
        失去生命(剩余, 反馈信息 ?? new(0, 类型, 战斗伤害反馈来源.直接));
        受击之后(类型, 伤害来源);
    }

    /// <summary>防御和减伤都不管用，护盾仍先挡；返回超出生命的部分。</summary>
    public long 受到无视防御减伤伤害(long 伤害, 伤害类型 类型, 战斗伤害反馈信息 反馈信息)
    {
        if (伤害 < 1 || 当前生命 < 1) return 0;
        受到伤害前?.Invoke();

        long 剩余 = 伤害 - 消耗护盾(伤害);
        // 500 left after the shield against 300 health loses 300 and returns 200, while the
        // feedback still shows the full 伤害.
        long 溢出 = Math.Max(0, 剩余 - 当前生命);
        失去生命(剩余 - 溢出, 反馈信息, 伤害);
        受击之后(类型, null);
        return 溢出;
    }

    /// <summary>防御、减伤和护盾都不管用，也不算受击。</summary>
    public void 直接扣血(long 伤害, 战斗伤害反馈信息? 反馈信息 = null)
    {
        if (伤害 < 1 || 当前生命 < 1) return;
        失去生命(伤害, 反馈信息 ?? new(0, 伤害类型.物理伤害, 战斗伤害反馈来源.直接));
        尝试通知死亡();
    }

    float 当前减伤()
    {
        float 合计 = 减伤 + 获取效果总加成(Buff效果类型.减伤加成);
        // Reduction is computed before 消耗护盾, so the bonus still covers the hit that breaks the
        // shield.
        if (护盾 > 0) 合计 += 获取效果总加成(Buff效果类型.护盾存在时减伤加成);
        return Math.Clamp(合计, 0, 最高减伤);
    }

    void 失去生命(long 数量, 战斗伤害反馈信息 反馈信息, long? 显示伤害 = null)
    {
        if (数量 > 0)
        {
            // Must come before the subtraction, since the record is capped at the health still
            // there and leaves overkill out.
            记失血("", Math.Min(数量, 当前生命));
            当前生命 = Math.Max(0, 当前生命 - 数量);
            受伤反馈回调?.Invoke(反馈信息 with { 伤害量 = 显示伤害 ?? 数量 });
        }
        受伤回调?.Invoke(数量);
    }

    void 受击之后(伤害类型 类型, 战斗角色? 伤害来源)
    {
        Buff消耗事件 受击 = 类型 == 伤害类型.物理伤害 ? Buff消耗事件.受到物理伤害 : Buff消耗事件.受到法术伤害;
        if (死亡前消耗受击Buff) Buff系统.处理消耗事件(受击);
        尝试通知死亡();
        // Only the source has to be alive, so a fatal hit can still be answered.
        if (伤害来源 is { 当前生命: > 0 }) 反击(伤害来源);
        受到伤害后?.Invoke();
        if (!死亡前消耗受击Buff) Buff系统.处理消耗事件(受击);
    }

    /// <summary>每挨四下，让打他的人灼烧和中毒。</summary>
    void 反击(战斗角色 伤害来源)
    {
        if (++受伤计数器 < 受伤反击间隔) return;
        // The count restarts on the fourth hit even when neither layer value reaches 1.
        受伤计数器 = 0;
        if (取层数(受伤灼烧) is >= 1 and var 灼烧) 伤害来源.添加Buff(战斗Buff实例.灼烧(灼烧, "affix_hurt_burn"));
        if (取层数(受伤中毒) is >= 1 and var 中毒) 伤害来源.添加Buff(战斗Buff实例.中毒(中毒, "affix_hurt_poison"));
    }
}
