/*
 * Raises single meridians and holds the commit step that breakthroughs and one-tap upgrades use
 * too. 升级阻碍 supplies the refusal text. 提交 deducts the souls and applies the change in one save
 * transaction, and 已升级 is raised after that has succeeded.
 */
namespace 青砚山;

/// <summary>一级一级地打通。每满十级，要等整组突破才能再往上。</summary>
public static partial class 经脉升级系统
{
    public static event Action? 已升级;

    /// <summary>停在十级、二十级……，等整组突破。</summary>
    public static bool 等待突破(经脉升级配置 经脉) => 等待突破(获取经脉等级(经脉.ID), 获取组已突破次数(获取经脉组索引(经脉.ID)));

    /// <summary>
    /// At level 10 with 0 breakthroughs, 0 &lt; 1 holds and the meridian waits; with 1 it may go on
    /// to 20. Levels between the tens pass.
    /// </summary>
    static bool 等待突破(int 等级, int 已突破次数) => 等级 > 0 && 等级 % 10 == 0 && 已突破次数 < 等级 / 10;

    public static bool 经脉可以升级(经脉升级配置 经脉) => 升级阻碍(经脉) == null;

    /// <summary>升一级。成与不成都有一句话。</summary>
    public static bool 尝试升级经脉(经脉升级配置 经脉, out string 提示)
    {
        if (升级阻碍(经脉) is { } 阻碍)
        {
            提示 = 阻碍;
            return false;
        }
        int 新等级 = 获取经脉等级(经脉.ID) + 1;
        if (!提交(经脉.获取升级消耗(新等级), 数据 => 设等级(数据, 经脉.ID, 新等级)))
        {
            提示 = "经脉升级失败，消耗和等级未发生变化";
            return false;
        }
        已升级?.Invoke();
        提示 = $"{经脉.名称}升级成功，当前等级 {新等级}";
        return true;
    }

    /// <summary>没有阻碍为空。</summary>
    static string? 升级阻碍(经脉升级配置 经脉)
    {
        int 等级 = 获取经脉等级(经脉.ID);
        if (等级 >= 最大等级) return $"{经脉.名称}已满级";
        if (等待突破(经脉)) return $"当前阶段尚未突破，需要先完成第 {等级 / 10} 次整组突破";
        return 缺少的命魂(经脉.获取升级消耗(等级 + 1)) is var (颜色, 数量) ? $"{颜色}命魂不足，需要 {数量} 个" : null;
    }

    static int 拥有命魂(经脉颜色 颜色) => 快捷_物品.获取物品数量(获取经脉物品ID(颜色));

    /// <summary>头一种不够的，和它要多少；都够为空。</summary>
    static (经脉颜色 颜色, int 数量)? 缺少的命魂(Dictionary<经脉颜色, int> 消耗)
    {
        foreach (var (颜色, 数量) in 消耗)
            if (拥有命魂(颜色) < 数量) return (颜色, 数量);
        return null;
    }

    /// <summary>付出命魂、改动经脉，一起存好；不成就什么也没变。</summary>
    static bool 提交(Dictionary<经脉颜色, int> 消耗, Action<经脉数据> 改动) => 存档系统.实例?.执行立即保存事务(() =>
    {
        // A one-tap plan lists unused colours with 0, which are skipped. Throwing makes the
        // transaction fail, so souls deducted earlier in the loop are not kept.
        foreach (var (颜色, 数量) in 消耗)
            if (数量 > 0 && !快捷_物品.扣除物品(获取经脉物品ID(颜色), 数量)) throw new InvalidOperationException($"扣除{颜色}命魂失败");
        改动(获取经脉数据()!);
        获取经脉数据()!.记下改动();
    }, 失败提示: null) == true;

    static void 设等级(经脉数据 数据, int 经脉ID, int 等级)
    {
        // A meridian at level 0 may have no record yet.
        if (数据.已拥有.Find(项 => 项.ID == 经脉ID) is { } 已有) 已有.等级 = 等级;
        else 数据.已拥有.Add(new() { ID = 经脉ID, 等级 = 等级 });
    }
}
