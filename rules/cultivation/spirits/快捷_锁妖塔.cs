/*
 * Keeps the player's spirit counts in the save. 添加锁妖塔 fills up to the cap and turns the rest into
 * currency, 扣除锁妖塔 takes spirits out, and both mark the data as changed. Without a save, reads see
 * an empty collection and the changing methods return false or 0.
 */
using Ink;

namespace 青砚山;

/// <summary>收服的妖灵。每种有上限，多出来的分解成通用妖灵。</summary>
public static partial class 快捷_锁妖塔
{
    public static event Action? 已收服妖灵;

    public static 锁妖塔数据? 当前数据 => 存档系统.实例?.数据?.锁妖塔;

    /// <summary>
    /// The fallback is a new list, so additions must go to 数据.已拥有 or they would be lost.
    /// </summary>
    public static List<存档锁妖塔类> 所有锁妖塔 => 当前数据?.已拥有 ?? [];

    public static int 获取锁妖塔数量(int id) => 查找(id)?.数量 ?? 0;

    public static bool 是否拥有锁妖塔(int id) => 获取锁妖塔数量(id) > 0;

    /// <summary>
    /// An unknown id has a null cap, and the comparison is then false.
    /// </summary>
    public static bool 收满(int id) => 获取锁妖塔数量(id) >= 获取锁妖塔配置(id)?.数量上限;

    public static 锁妖塔类? 获取锁妖塔配置(int id) => 锁妖塔表.全部.FirstOrDefault(妖灵 => 妖灵.id == id);

    /// <summary>每种至多算到它的数量上限。</summary>
    public static long 生效妖灵数量 => 所有锁妖塔.Sum(static 拥有 => (long)Math.Clamp(拥有.数量, 0, 获取锁妖塔配置(拥有.id)?.数量上限 ?? 0));

    /// <summary>每只妖灵加一份属性，至多算到它的数量上限。</summary>
    public static IEnumerable<KeyValuePair<属性列表, float>> 获取妖灵属性汇总() =>
        from 拥有 in 所有锁妖塔
        let 配置 = 获取锁妖塔配置(拥有.id)
        where 配置 is not null && 拥有.数量 > 0
        from 属性 in 配置.属性列表
        select KeyValuePair.Create(属性.属性类型, 属性.属性数值 * Math.Min(拥有.数量, 配置.数量上限));

    public static bool 添加锁妖塔(int id, long 数量)
    {
        if (数量 <= 0) return false;
        if (获取锁妖塔配置(id) is not { } 配置)
        {
            Log.Error(" 添加锁妖塔失败：未找到ID为【{0}】的锁妖塔配置！", id);
            return false;
        }
        if (当前数据 is not { } 数据) return false;

        int 总数 = 安全转换锁妖塔数量(数量);
        // With a cap of 10 and 8 owned, adding 5 keeps 2 and leaves 3 over. If the count is
        // already above the cap, Max makes the room 0 and everything spills over.
        int 收下 = Math.Min(总数, Math.Max(0, 配置.数量上限 - 获取锁妖塔数量(id)));
        int 溢出 = 总数 - 收下;
        if (收下 > 0)
        {
            if (查找(id) is { } 已有) 已有.数量 += 收下;
            else 数据.已拥有.Add(new() { id = id, 数量 = 收下 });
        }
        // Three surplus 玄品 spirits pay 3 × (300 / 2) = 450.
        if (溢出 > 0) 快捷_货币.加通用妖灵(溢出 * (锁妖塔价格[配置.品质] / 2));

        数据.记下改动();
        Log.Info(" 成功添加锁妖塔 ID：{0}，数量：{1}，溢出分解：{2}", id, 总数, 溢出);
        已收服妖灵?.Invoke();
        return true;
    }

    public static bool 扣除锁妖塔(int id, long 数量)
    {
        if (数量 <= 0 || 当前数据 is not { } 数据) return false;
        if (查找(id) is not { } 已有 || 已有.数量 < 安全转换锁妖塔数量(数量))
        {
            Log.Warning(" 扣除锁妖塔失败：ID【{0}】数量不足", id);
            return false;
        }
        已有.数量 -= 安全转换锁妖塔数量(数量);
        if (已有.数量 <= 0) 数据.已拥有.Remove(已有);
        数据.记下改动();
        return true;
    }

    /// <summary>返回清掉的种数。</summary>
    public static int 清空所有锁妖塔()
    {
        if (当前数据 is not { } 数据) return 0;
        int 种数 = 数据.已拥有.Count;
        数据.已拥有.Clear();
        数据.记下改动();
        return 种数;
    }

    /// <summary>
    /// Amounts beyond int are cut to int.MaxValue rather than wrapping to a negative count.
    /// </summary>
    static int 安全转换锁妖塔数量(long 数量) => (int)Math.Clamp(数量, 0, int.MaxValue);

    static 存档锁妖塔类? 查找(int id) => 所有锁妖塔.Find(妖灵 => 妖灵.id == id);
}
