/*
 * Maps the characters of a skill's name to effect file names through two tables, and falls back on
 * the damage type when no character is known.
 */
namespace 青砚山;

/// <summary>从技能的名字看出它的样子。最后一个认得的字说了算：「紫电穿云·毒」是毒。</summary>
public static class 望文
{
    /// <summary>
    /// A character may stand only once within a table, since ToDictionary throws on a duplicate
    /// key.
    /// </summary>
    static readonly Dictionary<char, string> 五行 = 认字(
        ("火", "火日阳灼凰"), ("陨星", "陨"), ("雷", "雷电霆"), ("冰", "寒霜雪"), ("水", "水江海潭露雨"), ("浪", "浪"),
        ("风", "风云扇"), ("土", "土沙泥沼"), ("毒", "毒"), ("魂", "魂幽"), ("星", "星"), ("剑雨", "万"));

    static readonly Dictionary<char, string> 兵器 = 认字(("拳", "拳掌指爪腿手"), ("枪", "枪棍杵锤"), ("咒", "万"));

    /// <summary>「预制体/特效/五行」里的一个文件。</summary>
    public static string 看五行(string 名称, 伤害类型 类型) =>
        最后认得的(五行, 名称) ?? (类型 == 伤害类型.物理伤害 ? "刃" : "灵");

    /// <summary>「预制体/特效/来势」里的一个文件。</summary>
    public static string 看来势(string 名称, 伤害类型 类型) =>
        类型 == 伤害类型.法术伤害 ? "咒" : 最后认得的(兵器, 名称) ?? "刃";

    static Dictionary<char, string> 认字(params (string 样子, string 各字)[] 各样) =>
        各样.SelectMany(static 样 => 样.各字.Select(字 => (字, 样.样子))).ToDictionary();

    /// <summary>
    /// Reading backwards makes the last known character win; unknown ones give null and are passed
    /// over, and an empty name gives null.
    /// </summary>
    static string? 最后认得的(Dictionary<char, string> 认得, string 名称) =>
        名称.Reverse().Select(字 => 认得.GetValueOrDefault(字)).FirstOrDefault(static 样子 => 样子 != null);
}
