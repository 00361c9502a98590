/*
 * Loads the encyclopedia from JSON on first use and searches it by keyword. Lazy runs 加载配置 once
 * and keeps its result, including the empty list given for a missing or unreadable file, so a
 * failure is not retried. 查找 works on copies of the categories and leaves the loaded list as it
 * was.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>百科的内容，头一次看时读进来。读不出来就是空的。</summary>
public static class 游戏指南数据
{
    const string 路径 = "配置文件/游戏指南配置.json";

    static readonly Lazy<IReadOnlyList<指南大类>> 内容 = new(加载配置);

    public static IReadOnlyList<指南大类> 全部大类 => 内容.Value;

    static IReadOnlyList<指南大类> 加载配置()
    {
        if (Resources.Bytes(路径) is not { } 文本)
        {
            Log.Error("游戏指南数据：找不到 {0}", 路径);
            return [];
        }
        try
        {
            // The JSON literal null deserializes to null and becomes an empty array.
            指南大类[] 全部 = JsonSerializer.Deserialize<指南大类[]>(文本) ?? [];
            Log.Info("游戏指南数据：成功加载 {0} 个大类", 全部.Length);
            return 全部;
        }
        catch (JsonException 错误)
        {
            Log.Error("游戏指南数据：JSON 解析失败 —— {0}", 错误.Message);
            return [];
        }
    }

    /// <summary>找得到关键词的条目，连同它们的大类；大类的名字对上了，里面的全算。没有关键词就是全部。</summary>
    public static IEnumerable<指南大类> 查找(string 关键词)
    {
        foreach (指南大类 大类 in 全部大类)
        {
            // Every title contains the empty string, which is how an empty keyword returns the
            // whole encyclopedia.
            bool 全算 = 大类.标题.Contains(关键词, StringComparison.OrdinalIgnoreCase);
            指南小类[] 各条 = [.. 大类.小类列表.Where(小类 => 全算 || 小类.提到(关键词))];
            // A category with no matching entry is left out, so results have no empty headings.
            if (各条.Length > 0) yield return 大类 with { 小类列表 = 各条 };
        }
    }
}
