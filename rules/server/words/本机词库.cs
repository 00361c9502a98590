/*
 * Loads the word list once, on first use, and scores how close a guess is to the answer. 相似度 adds
 * up shared category, shared description characters and shared word characters. An unlisted guess
 * first borrows the 小类 most common among words with the same last character.
 */
using System.Text;
using Ink;

namespace 青砚山;

/// <summary>猜词用的词，和两个词离得多近。</summary>
static class 本机词库
{
    static readonly Lazy<Dictionary<string, 本机词>> 词库 = new(static () => 读(Encoding.UTF8.GetString(Resources.Bytes("配置文件/猜词词库.txt") ?? [])));

    public static IReadOnlyCollection<本机词> 全部 => 词库.Value.Values;

    public static 本机词? 找(string 文) => 词库.Value.GetValueOrDefault(文);

    /// <summary>猜中是一百。别的看三样：是不是一类东西，样子像不像，有没有同一个字；加起来到不了一百。</summary>
    public static float 相似度(string 猜的, 本机词 谜底)
    {
        if (猜的 == 谜底.文) return 100;
        本机词? 词 = 找(猜的) ?? 照末字归类(猜的);
        // The narrowest shared level decides, 45, 20 or 8; the levels do not add up.
        double 同类 = 词 == null ? 0 : 词.小类 == 谜底.小类 ? 45 : 词.大类 == 谜底.大类 ? 20 : 词.根 == 谜底.根 ? 8 : 0;
        // Same 小类, descriptions overlapping by half and one character shared between two-character
        // words: 45 + 35 × 0.5 + 15 × 0.5 = 70.
        return (float)Math.Round(同类 + (35 * 重合(词?.样子 ?? "", 谜底.样子)) + (15 * 重合(猜的, 谜底.文)), 1);
    }

    /// <summary>没收录的词，多半和末一个字相同的词是一类：桂花茶也是茶。</summary>
    static 本机词? 照末字归类(string 文) =>
        全部.Where(词 => 词.文[^1] == 文[^1]).GroupBy(static 词 => 词.小类).MaxBy(static 一类 => 一类.Count())?.First() is { } 同类 ? 同类 with { 文 = 文, 样子 = "" } : null;

    /// <summary>两边共有的字占多少，0 到 1。</summary>
    static double 重合(string 甲, string 乙) => 甲.Intersect(乙).Count() * 2.0 / Math.Max(1, 甲.Distinct().Count() + 乙.Distinct().Count());

    /// <summary>「# 根 大类 小类 样子」开一类，后面是这一类的词：「词:样子|谜面」一行一个，没有谜面的一行写许多。</summary>
    static Dictionary<string, 本机词> 读(string 全文)
    {
        Dictionary<string, 本机词> 各词 = [];
        // Names of the class in force for the lines below it. The text must open with a # line,
        // since word lines read three names from here.
        string[] 类 = [];
        foreach (string 行 in 全文.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (行[0] == '#')
            {
                类 = 行[1..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                continue;
            }
            string[] 半 = 行.Split('|');
            string? 谜面 = 半.ElementAtOrDefault(1);
            foreach (string 项 in 半[0].Split(' '))
            {
                string[] 段 = 项.Split(':');
                // The word's own description precedes the one shared by its class; a missing part
                // concatenates as nothing. A word listed twice keeps its last entry.
                各词[段[0]] = new(段[0], 类[0], 类[1], 类[2], 段.ElementAtOrDefault(1) + 类.ElementAtOrDefault(3), 谜面);
            }
        }
        return 各词;
    }
}
