/*
 * Applies enchanting stones to equipment. A stone's item number maps to an attribute through its
 * place in 附魔属性表, and value ranges come from the affix tables, scaled up. 尝试附魔 checks the request,
 * rolls a value through 掷数值, takes one stone and records the change. Repeating a kind raises the
 * value up to 获取附魔上限, while another kind replaces it.
 */
using Ink;
using static 青砚山.属性列表;

namespace 青砚山;

/// <summary>附魔：一块附魔石加一种属性，同一种可以一直加到上限，换一种就重来。</summary>
public static class 装备附魔系统
{
    const float 上限倍率 = 1.5f, 最少再加 = 0.03f, 最多再加 = 0.1f;

    public static event Action? 已附魔;

    /// <summary>从第一块附魔石起，一块一种。</summary>
    static readonly 属性列表[] 附魔属性表 =
    [
        物理攻击, 法术攻击, 物理穿透, 法术穿透, 物理攻击百分比, 法术攻击百分比, 物理穿透百分比, 法术穿透百分比, 物理暴击, 法术暴击, 物理暴击伤害, 法术暴击伤害,
        生命值, 物理防御, 法术防御, 生命百分比, 物理防御百分比, 法术防御百分比,
    ];

    /// <summary>前面这些只用在武器、戒指和项链上，后面的用在其余部位。</summary>
    const int 进攻属性数 = 12;

    /// <summary>
    /// The item number's offset from the first stone is the table index, so the table's order must
    /// follow the item numbers; a number outside the range gives null.
    /// </summary>
    public static 属性列表? 获取属性(int 物品ID) =>
        物品ID - 物品编号.物攻附魔石 is var 序 && 序 >= 0 && 序 < 附魔属性表.Length ? 附魔属性表[序] : null;

    public static int 获取物品ID(属性列表 属性) => Array.IndexOf(附魔属性表, 属性) is >= 0 and var 序 ? 物品编号.物攻附魔石 + 序 : -1;

    /// <summary>
    /// The split depends on the table listing its twelve offensive kinds first; the remaining six
    /// serve the other slots.
    /// </summary>
    public static IEnumerable<int> 获取可用附魔石(装备类型 类型) => 类型 is 装备类型.武器 or 装备类型.戒指 or 装备类型.项链
        ? Enumerable.Range(物品编号.物攻附魔石, 进攻属性数)
        : Enumerable.Range(物品编号.物攻附魔石 + 进攻属性数, 附魔属性表.Length - 进攻属性数);

    /// <summary>百分比属性是词缀的三倍，暴击伤害是两倍半。</summary>
    public static bool 尝试获取附魔区间(int 装备等级, 属性列表 属性, out (float 最小, float 最大) 区间)
    {
        if (!装备配置库.尝试获取词缀区间(装备等级, 属性, out 区间)) return false;
        // Crit damage is tested first, so it gets 2.5 whether or not 是百分比 holds for it.
        float 倍率 = 属性 is 物理暴击伤害 or 法术暴击伤害 ? 2.5f : 属性.是百分比() ? 3 : 1;
        区间 = (区间.最小 * 倍率, 区间.最大 * 倍率);
        return true;
    }

    /// <summary>同一种附魔最多加到多少。</summary>
    public static float 获取附魔上限(int 装备等级, 属性列表 属性) =>
        尝试获取附魔区间(装备等级, 属性, out var 区间) ? 装备配置库.取整(属性, 区间.最大 * 上限倍率) : 0;

    /// <summary>同一种再附一次，加上限的百分之三到十，至少一个单位。</summary>
    public static (float 最小, float 最大) 获取强化区间(int 装备等级, 属性列表 属性) =>
        尝试获取附魔区间(装备等级, 属性, out var 区间) ? (装备配置库.取整(属性, 区间.最大 * 最少再加), 装备配置库.取整(属性, 区间.最大 * 最多再加)) : default;

    /// <summary>这块附魔石在这件装备上已经加到上限。</summary>
    public static bool 已满(装备实例 装备, int 附魔石ID) =>
        装备.附魔词缀 is { } 现有 && 现有.属性类型 == 获取属性(附魔石ID) && 现有.数值 >= 获取附魔上限(装备.当前等级, 现有.属性类型);

    public static bool 尝试附魔(装备实例 装备, int 附魔石ID, out string? 失败原因)
    {
        // The first failing check decides the message. Passing the slot check also ensures that
        // the stone maps to an attribute, which the later .Value needs.
        失败原因 = !获取可用附魔石(装备.类型).Contains(附魔石ID) ? "该附魔石不能用于此装备"
            : 快捷_物品.获取物品数量(附魔石ID) <= 0 ? "附魔石不足"
            : 已满(装备, 附魔石ID) ? "该附魔已强化至上限"
            : null;
        if (失败原因 != null) return false;

        属性列表 属性 = 获取属性(附魔石ID)!.Value;
        // 掷数值 runs before the assignment and still sees the old enchantment, which it needs to
        // choose between a fresh roll and an increase.
        装备.附魔词缀 = new(属性, 掷数值(装备, 属性), 装备配置库.等阶返回T级(装备.当前等级));
        快捷_物品.扣除物品(附魔石ID, 1);
        快捷_存档.存档.装备.确认改动(装备);
        已附魔?.Invoke();
        return true;
    }

    /// <summary>第一次在附魔区间里；再附同一种，加一截强化区间里的，不过上限。</summary>
    static float 掷数值(装备实例 装备, 属性列表 属性)
    {
        尝试获取附魔区间(装备.当前等级, 属性, out var 区间);
        if (装备.附魔词缀 is not { } 现有 || 现有.属性类型 != 属性) return 装备配置库.取整(属性, Dice.Rules.Float(区间.最小, 区间.最大));
        // With a range maximum of 100, each repeat adds 3 to 10; with a maximum of 10 it adds 1,
        // because rounding gives at least one unit.
        float 增加 = 装备配置库.取整(属性, 区间.最大 * Dice.Rules.Float(最少再加, 最多再加));
        // The cap for a maximum of 100 is 150, so 148 plus 5 stops at 150. Rounding the sum keeps
        // float error from building up over repeats.
        return Math.Min(装备配置库.取整(属性, 现有.数值 + 增加), 获取附魔上限(装备.当前等级, 属性));
    }
}
