/*
 * Translates an English effect name into Chinese by cutting it into words, looking each one up in
 * a fixed table and joining the results without spaces. Cuts fall at spaces, underscores, hyphens
 * and the capital letters found by the regex.
 */
using System.Text.RegularExpressions;

namespace 青砚山;

/// <summary>把特效的英文名一个词一个词译成中文。</summary>
public static partial class 特效名翻译
{
    /// <summary>
    /// Trimming each entry removes the raw string's line breaks. Keys must be lower case, because
    /// lookup lowers the word first, and a repeated key would make ToDictionary throw.
    /// </summary>
    static readonly Dictionary<string, string> 词典 = """
        2d 2D, action 动作, area 区域, aura 光环, balloon 气球, blast 爆发, blood 血, blue 蓝色, body 身体, bomb 炸弹,
        bubble 气泡, buff 增益, burst 爆裂, calm 平缓, cartoony 卡通, charge 蓄力, circle 圆环, circling 环绕, confetti 彩纸, critical 暴击,
        directional 定向, dirty 脏, dripping 滴落, dust 尘土, enchant 附魔, explosion 爆炸, extreme 极重, field 领域, fight 打斗, fire 火焰,
        flash 闪光, fuse 引线, glow 发光, green 绿色, grenade 手雷, growing 扩散, heavy 重, hit 命中, leaves 落叶, light 轻,
        lightning 闪电, lively 活跃, magic 法术, medium 中, metal 金属, motes 微尘, mystic 秘法, nova 新星, orange 橙色, orb 法球,
        pillar 光柱, poison 毒, poof 烟爆, pool 池, pop 爆开, portal 传送门, power 能量, punch 拳击, purple 紫色, rain 雨,
        rainbow 彩虹, red 红色, round 圆形, skull 骷髅, slam 重击, small 小型, smoke 烟雾, snow 雪, soft 柔和, soul 灵魂,
        spark 火花, sparkle 闪星, sphere 球体, spiky 尖刺, spin 旋转, splat 飞溅, star 星形, stars 星星, strike 打击, stun 眩晕,
        stunned 眩晕, sword 剑斩, tiny 微小, underwater 水下, water 水, white 白色, wide 宽幅, wind 风, yellow 黄色, zone 区域
        """.Split(',', StringSplitOptions.TrimEntries).Select(static 条 => 条.Split(' ')).ToDictionary(static 条 => 条[0], static 条 => 条[1]);

    /// <summary>不认得的词照原样留着。</summary>
    public static string 翻译特效名称(string 名称)
    {
        if (名称 == "") return "未知特效";
        string 译名 = string.Concat(拆分英文名称(名称).Select(翻译单词));
        // A name made of separators alone, such as "_-", gives no words and is returned unchanged.
        return 译名 == "" ? 名称 : 译名;
    }

    static string 翻译单词(string 单词) => 词典.GetValueOrDefault(单词.ToLowerInvariant(), 单词);

    /// <summary>
    /// The regex puts a space at each word start: "2DFire" becomes "2D Fire", then "2D火焰". The
    /// digit and D stay together because neither neighbour of D is lower case.
    /// </summary>
    static string[] 拆分英文名称(string 名称) => 词头().Replace(名称, " ").Split([' ', '_', '-'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>大写字母的前面，只要它前一个或后一个是小写。</summary>
    [GeneratedRegex(@"(?<=\p{Ll})(?=\p{Lu})|(?<=.)(?=\p{Lu}\p{Ll})", RegexOptions.Singleline)]
    private static partial Regex 词头();
}
