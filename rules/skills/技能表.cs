/*
 * Finds the concrete skill classes by reflection, creates one of each and lists them in catalogue
 * order. Until 技能载入 has run, 全部 is empty and 查找 returns null.
 */
using System.Reflection;
using Ink;

namespace 青砚山;

/// <summary>所有技能，按名录的次序，每门一个实例。</summary>
public static class 技能表
{
    public static IReadOnlyList<技能基类> 全部 { get; private set; } = [];

    public static 技能基类? 查找(int 技能ID) => 全部.FirstOrDefault(技能 => 技能.技能ID == 技能ID);

    /// <summary>技能的类自己登记：写了就有。</summary>
    public static void 技能载入()
    {
        var 各类 = typeof(技能基类).Assembly.GetTypes()
            .Where(类 => 类.IsSubclassOf(typeof(技能基类)) && !类.IsAbstract)
            .Select(新建技能).OfType<技能基类>()
            .ToLookup(技能 => 技能.技能ID);

        // A lookup returns an empty group for a missing key, so a catalogue entry without a class
        // is skipped.
        全部 = [.. 技能名录.全部.SelectMany(条目 => 各类[条目.技能ID])];
        报告重复("技能ID重复: ", 全部.Select(技能 => $"{技能.技能ID}"));
        报告重复("技能名称重复: ", 全部.Select(技能 => 技能.技能名称));
        Log.Info("技能注册完成, 共{0}个技能", 全部.Count);
    }

    /// <summary>
    /// Only logs: duplicates stay in 全部, and 查找 returns the first.
    /// </summary>
    static void 报告重复(string 报告, IEnumerable<string> 各个)
    {
        string 重复 = string.Join(",", 各个.GroupBy(个 => 个).Where(同样 => 同样.Count() > 1).Select(同样 => 同样.Key));
        if (重复 != "") Log.Error(报告 + 重复);
    }

    static 技能基类? 新建技能(Type 类)
    {
        try
        {
            // Needs a public constructor without parameters, which is why skill classes pass their
            // ID to the base themselves.
            return (技能基类?)Activator.CreateInstance(类);
        }
        catch (TargetInvocationException 错误)
        {
            // Reflection wraps constructor errors, so the real message is in InnerException.
            Log.Error("技能 {0} 无法创建: {1}", 类.Name, 错误.InnerException?.Message);
            return null;
        }
    }
}
