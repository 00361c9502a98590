/*
 * Reads the state of the meridians from the save and turns it into bonuses; with no save loaded,
 * levels and breakthrough counts read as 0 instead of failing.
 */
namespace 青砚山;

/// <summary>各条经脉通到哪里，加了多少。</summary>
public static partial class 经脉升级系统
{
    static 经脉数据? 获取经脉数据() => 存档系统.实例?.数据?.经脉;

    public static int 组数 => 经脉升级组.Length;

    public static IEnumerable<经脉升级配置> 获取组内经脉(int 组索引) => 经脉升级组[组索引].Select(编号 => 配置ID索引[编号]);

    public static int 获取经脉组索引(int 经脉ID) => Array.FindIndex(经脉升级组, 组 => 组.Contains(经脉ID));

    public static int 获取经脉物品ID(经脉颜色 颜色) => 物品编号.白色命魂 + (int)颜色;

    /// <summary>还没有打通的是零级。</summary>
    public static int 获取经脉等级(int 经脉ID) => 获取经脉数据()?.已拥有.Find(项 => 项.ID == 经脉ID)?.等级 ?? 0;

    /// <summary>每条都过了十级、二十级的组，一定突破过那么多次，哪怕没有记下。</summary>
    public static int 获取组已突破次数(int 组索引)
    {
        int 记下 = (组索引 == 0 ? 获取经脉数据()?.第一组已突破次数 : 获取经脉数据()?.第二组已突破次数) ?? 0;
        // A lowest level of 11 proves one breakthrough, (11 - 1) / 10 = 1; at 10 it proves none.
        // At 0, -1 / 10 truncates to 0.
        return Math.Max(记下, (获取组内经脉(组索引).Min(经脉 => 获取经脉等级(经脉.ID)) - 1) / 10);
    }

    /// <summary>没有打通的什么也不加，哪怕整组突破过。</summary>
    public static float 获取经脉累计属性加成(经脉升级配置 经脉) => 获取经脉等级(经脉.ID) is > 0 and var 等级
        ? 经脉.计算累计属性加成(等级, 获取组已突破次数(获取经脉组索引(经脉.ID)))
        : 0;

    /// <summary>没有两条加同一种属性。</summary>
    public static Dictionary<属性列表, float> 获取全部经脉属性加成() => 配置表
        .Where(经脉 => 获取经脉等级(经脉.ID) > 0)
        .ToDictionary(经脉 => 经脉.属性类型, 获取经脉累计属性加成);
}
