/*
 * Sets or removes treasures by id without the prices that the normal operations charge. Ids
 * unknown to the table are refused, and a change that took place goes through 确认改动.
 */
namespace 青砚山;

/// <summary>开发时随意增减异宝用，游戏里没有入口。</summary>
public static partial class 快捷_异宝
{
    /// <summary>没有的就有了，破碎的也回来；等级不出上限。</summary>
    public static bool 调试设置异宝(int 异宝ID, int 等级)
    {
        if (当前数据 is not { } 数据 || 异宝配置库.根据ID获取(异宝ID) is not { } 配置) return false;
        存档异宝类 异宝 = 获取已拥有异宝(异宝ID) ?? 获取破碎异宝(异宝ID) ?? new() { id = 异宝ID };
        异宝.等级 = Math.Clamp(等级, 1, 配置.上限等级);
        // Leaving the broken store before joining the owned list keeps the record out of both at
        // once.
        数据.破碎库.Remove(异宝);
        if (!数据.已拥有.Contains(异宝)) 数据.已拥有.Add(异宝);
        确认改动(数据, 配置);
        return true;
    }

    /// <summary>返回删掉几件。</summary>
    public static int 调试删除异宝(int 异宝ID)
    {
        if (当前数据 is not { } 数据 || 异宝配置库.根据ID获取(异宝ID) is not { } 配置) return 0;
        int 件数 = 数据.已拥有.RemoveAll(异宝 => 异宝.id == 异宝ID) + 数据.破碎库.RemoveAll(异宝 => 异宝.id == 异宝ID);
        if (件数 > 0) 确认改动(数据, 配置);
        return 件数;
    }

    public static int 删除所有异宝() => 异宝配置库.全部.Sum(static 异宝 => 调试删除异宝(异宝.id));
}
