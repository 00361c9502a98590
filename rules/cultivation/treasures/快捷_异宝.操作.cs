/*
 * Holds the operations that spend currency on treasures. They check the save, the record and the
 * balance first, then pay, change the record or its list, and end in 确认改动 and a log line. Refusals
 * go through 不成 before anything is written, so a false result leaves lists and currencies as they
 * were. Breaking and recovery pass the same record between 已拥有 and 破碎库, which is how its level
 * survives.
 */
using System.Diagnostics.CodeAnalysis;
using Ink;
using static 青砚山.数值显示工具;

namespace 青砚山;

/// <summary>抽取、破碎、升级和找回。不成就什么也没变，原因在日志里。</summary>
public static partial class 快捷_异宝
{
    public static event Action? 已抽到异宝;
    /// <summary>得到、失去或升级了这一件。</summary>
    public static event Action<异宝配置类>? 已变动;

    /// <summary>从没有抽到过的里面来一件；破碎过的只能找回。</summary>
    public static bool 尝试抽取异宝([NotNullWhen(true)] out 异宝配置类? 抽到异宝)
    {
        抽到异宝 = null;
        if (当前数据 is not { } 数据) return 不成("异宝系统未初始化，无法抽取。");
        long 价 = 计算抽取所需异宝碎片();
        if (快捷_货币.异宝碎片 < 价) return 不成($"异宝碎片不足，抽取需要 {格式化(价)}，当前仅有 {格式化(快捷_货币.异宝碎片)}。");
        异宝配置类[] 候选 = 未发现的异宝;
        if (候选.Length == 0) return 不成("当前已经没有可抽取的异宝了。");

        快捷_货币.异宝碎片 -= 价;
        // The upper bound is exclusive, so three candidates give index 0, 1 or 2; an empty list
        // has returned above, before payment.
        抽到异宝 = 候选[Dice.Rules.Int(0, 候选.Length)];
        数据.已拥有.Add(new() { id = 抽到异宝.id });
        确认改动(数据, 抽到异宝);
        Log.Info("✅ 成功抽到异宝【{0}】，消耗异宝碎片：{1}", 抽到异宝.名称, 价);
        已抽到异宝?.Invoke();
        return true;
    }

    /// <summary>收进破碎库，等级留着；退回最近一次抽取的价，所以能换一件重抽。</summary>
    public static bool 破碎异宝(int 异宝ID)
    {
        if (当前数据 is not { } 数据 || 获取已拥有异宝(异宝ID) is not { } 异宝 || 异宝配置库.根据ID获取(异宝ID) is not { } 配置) return 不成("破碎异宝失败：异宝不存在。");
        // Both amounts are fixed before the lists change, so the check, the payment and the log
        // agree.
        long 妖晶 = 计算下次破碎所需妖晶(), 返还 = 计算破碎获得异宝碎片();
        if (快捷_货币.妖晶 < 妖晶) return 不成($"妖晶不足，破碎需要 {格式化(妖晶)}，当前仅有 {格式化(快捷_货币.妖晶)}。");

        快捷_货币.妖晶 -= 妖晶;
        快捷_货币.加异宝碎片(返还);
        数据.已拥有.Remove(异宝);
        数据.破碎库.Add(异宝);
        确认改动(数据, 配置);
        Log.Info("✅ 异宝【{0}】已破碎，返还异宝碎片：{1}", 配置.名称, 返还);
        return true;
    }

    /// <summary>成与碎片不足，都告诉玩家。</summary>
    public static bool 升级异宝(int 异宝ID)
    {
        if (当前数据 is not { } 数据 || 获取已拥有异宝(异宝ID) is not { } 异宝 || 异宝配置库.根据ID获取(异宝ID) is not { } 配置) return 不成("升级异宝失败：异宝不存在。");
        if (异宝.等级 >= 配置.上限等级) return 不成($"异宝【{配置.名称}】已达到上限等级 {配置.上限等级}。");
        long 价 = 计算升级所需异宝碎片(异宝ID);
        if (快捷_货币.异宝碎片 < 价)
        {
            string 原因 = $"升级异宝失败：需要 {格式化(价)} 异宝碎片，当前仅有 {格式化(快捷_货币.异宝碎片)}。";
            告诉玩家.文本提示(原因);
            return 不成(原因);
        }

        快捷_货币.异宝碎片 -= 价;
        异宝.等级++;
        确认改动(数据, 配置);
        string 喜讯 = $"异宝【{配置.名称}】升级到 Lv.{异宝.等级}";
        Log.Info(喜讯);
        告诉玩家.文本提示(喜讯);
        return true;
    }

    public static bool 找回异宝(int 异宝ID)
    {
        if (当前数据 is not { } 数据 || 获取破碎异宝(异宝ID) is not { } 异宝 || 异宝配置库.根据ID获取(异宝ID) is not { } 配置) return 不成("找回异宝失败：破碎库中不存在该异宝。");
        long 价 = 计算找回所需异宝碎片(异宝ID);
        if (快捷_货币.异宝碎片 < 价) return 不成($"找回异宝失败：需要 {格式化(价)} 异宝碎片，当前仅有 {格式化(快捷_货币.异宝碎片)}。");

        快捷_货币.异宝碎片 -= 价;
        数据.破碎库.Remove(异宝);
        数据.已拥有.Add(异宝);
        确认改动(数据, 配置);
        Log.Info("✅ 已找回异宝【{0}】，花费异宝碎片：{1}", 配置.名称, 价);
        return true;
    }

    static bool 不成(string 原因)
    {
        Log.Warning(原因);
        return false;
    }

    /// <summary>
    /// Call it after lists, levels and currencies have their new values: 已变动 runs its handlers at
    /// once, and they may read them.
    /// </summary>
    static void 确认改动(异宝数据 数据, 异宝配置类 变动的异宝)
    {
        数据.记下改动();
        属性变更通知.标记属性变更();
        已变动?.Invoke(变动的异宝);
    }
}
