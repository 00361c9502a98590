/*
 * Shared checks for save content, plus 整理, which repairs numbers into range where the others
 * report whether a value is acceptable.
 */
namespace 青砚山;

/// <summary>存档里的内容怎样才算有效，各块共用的规矩。</summary>
static class 内容校验
{
    /// <summary>服务器的编号，记得进存档的：不太长，首尾没有空白。收下别的，下次读档就会当成坏档。</summary>
    public static bool 是有效编号(string? 编号) => 编号 is { Length: > 0 and <= 128 } && 编号 == 编号.Trim();

    /// <summary>
    /// Null and empty pass; other text must match 日期格式 exactly, with no looser date forms.
    /// </summary>
    public static bool 是空或有效日期(string? 日期) => string.IsNullOrEmpty(日期) || DateOnly.TryParseExact(日期, 存档系统.日期格式, out _);

    /// <summary>取前几项，不足补 0，各限制在范围内。</summary>
    public static int[] 整理(this int[]? 原数组, int 项数, int 最小值 = 0, int 最大值 = int.MaxValue) =>
        [.. Enumerable.Range(0, 项数).Select(第几 => Math.Clamp(原数组?.ElementAtOrDefault(第几) ?? 0, 最小值, 最大值))];

    /// <summary>列表里没有两项的键相同。</summary>
    public static bool 互不重复<T, 键>(this List<T> 列表, Func<T, 键> 取键) => 列表.DistinctBy(取键).Count() == 列表.Count;
}
