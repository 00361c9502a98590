/*
 * Works out what worn set pieces grant. 套装分组 takes one item per slot and groups by set and stage,
 * and 生效的套装效果 gives each group one effect per two pieces, so five pieces give two. The public
 * methods filter these into attributes, a probability or a count. 获取新版套装属性文本 repeats the
 * thresholds for display, so both must change together.
 */
namespace 青砚山;

public static partial class 装备配置库
{
    /// <summary>穿着的一套凑出的套装属性，一项接一项。</summary>
    public static IEnumerable<KeyValuePair<属性列表, float>> 计算套装属性(IEnumerable<装备实例?> 装备列表) =>
        生效的套装效果(装备列表).Where(项 => 项.效果.属性类型 != null).Select(项 => KeyValuePair.Create(项.效果.属性类型!.Value, 项.数值));

    /// <summary>穿着的一套让这种特效有多大概率。</summary>
    public static float 计算套装概率(IEnumerable<装备实例?> 装备列表, 套装特效类型 特效) =>
        Math.Clamp(生效的套装效果(装备列表).Where(项 => 项.效果.特效类型 == 特效).Sum(项 => 项.数值), 0, 1);

    /// <summary>身上有几件和它同套同阶。</summary>
    public static int 计算套装件数(IEnumerable<装备实例?> 装备列表, 装备套装词缀 套装) => 套装分组(装备列表).FirstOrDefault(组 => 组.Key == 规整(套装))?.Count() ?? 0;

    /// <summary>同套同阶的才算在一起，两件、四件、六件各生效一个。</summary>
    static IEnumerable<(套装效果配置 效果, float 数值)> 生效的套装效果(IEnumerable<装备实例?> 装备列表) =>
        from 组 in 套装分组(装备列表)
        from 效果 in 获取套装效果(组.Key.套装类型).Take(组.Count() / 2)
        select (效果, 效果.数值表[组.Key.套装阶级 - 1]);

    /// <summary>每个部位只算第一件。</summary>
    static IEnumerable<IGrouping<装备套装词缀, 装备实例>> 套装分组(IEnumerable<装备实例?> 装备列表) => 装备列表
        .OfType<装备实例>()
        .DistinctBy(装备 => 装备.类型)
        .Where(装备 => 装备 is { 品质: 装备品质.套装, 套装词缀: not null })
        .GroupBy(装备 => 规整(装备.套装词缀!.Value));

    /// <summary>
    /// Keeps 套装阶级 - 1 inside the five-entry 数值表. Grouping uses the clamped stage, so a stored 0
    /// counts together with 1.
    /// </summary>
    static 装备套装词缀 规整(装备套装词缀 套装) => 套装 with { 套装阶级 = Math.Clamp(套装.套装阶级, 1, 5) };

    /// <summary>套装三个效果各一行，凑够件数的绿色加粗，不够的灰色。</summary>
    public static string 获取新版套装属性文本(套装类型 类型, int 件数, int 套装阶级) =>
        string.Join('\n', 获取套装效果(类型).Select((效果, 序) =>
        {
            float 数值 = 效果.数值表[Math.Clamp(套装阶级, 1, 5) - 1];
            string 文 = 效果.属性类型 is { } 属性 ? $"{属性}+{格式化数值(属性, 数值)}" : string.Format(效果.描述模板!, $"{数值 * 100:0.##}%");
            // Positions 0, 1 and 2 need 2, 4 and 6 pieces.
            int 要 = 2 * (序 + 1);
            // The count is capped at the need, so with five pieces the lines read 2/2, 4/4 and
            // 5/6.
            文 = $"{Math.Min(件数, 要)}/{要}件：{文}";
            return 件数 >= 要 ? $"<color=#287A3B><b>{文}</b></color>" : $"<color=#6F6A60>{文}</color>";
        }));
}
