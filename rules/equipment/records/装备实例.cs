/*
 * Holds the saved state of one item and derives its names and rank from it. 修复存档数据 brings loaded
 * values into range. 添加完整性认证内容 writes the state as text for the collection's integrity code, so
 * repairs must come before signing. A new saved field must be written there too if changes to it
 * are to be noticed.
 */
using System.Text;

namespace 青砚山;

/// <summary>一件装备，不论穿着、在背包里还是刚掉落。</summary>
public sealed partial class 装备实例
{
    public const int 可洗练词缀槽数 = 4;

    /// <summary>
    /// Leaves 装备ID null; 确保装备ID must supply one before the item joins a verified collection.
    /// </summary>
    public 装备实例() { }

    public string? 装备ID { get; set; }
    public 装备类型 类型 { get; set; }
    /// <summary>等阶，1 到 50。</summary>
    public int 当前等级 { get; set; }
    public 装备品质 品质 { get; set; }
    public bool 已锁定 { get; set; }
    public int 强化次数 { get; set; }
    /// <summary>
    /// Counts down from 强化次数; the difference between the two is the number of enhancements done.
    /// </summary>
    public int 剩余强化次数 { get; set; }
    public int 洗练次数 { get; set; }
    public float 基础属性倍率 { get; set; }
    public 词缀数据[] 不可洗练词缀 { get; set; } = [];
    /// <summary>四个槽，空槽为空。</summary>
    public 词缀数据?[] 可洗练词缀 { get; set; } = new 词缀数据?[可洗练词缀槽数];
    public 词缀数据? 附魔词缀 { get; set; }
    public 装备套装词缀? 套装词缀 { get; set; }

    public string 装备名称 => 装备名录.获取装备名称(当前等级, 类型);

    /// <summary>强化过的带上次数。</summary>
    public string 全名 => 已强化次数 > 0 ? $"{装备名称}+{已强化次数}" : 装备名称;

    /// <summary>一句话里提到它时用。</summary>
    public string 全称 => $"{数值显示工具.转换中文数字(当前等级)}阶{品质}「{全名}」";

    /// <summary>越难得越大：先看品质，套装最难得，再看等阶。</summary>
    public int 珍贵 => ((int)品质 * 100) + 当前等级;

    /// <summary>读档后把不可能的数值改回范围之内。</summary>
    public void 修复存档数据()
    {
        确保装备ID();
        当前等级 = Math.Clamp(当前等级, 1, 最高等阶);
        强化次数 = Math.Max(0, 强化次数);
        // Needs 强化次数 already raised to zero or more, since Math.Clamp throws when its maximum is
        // below its minimum.
        剩余强化次数 = Math.Clamp(剩余强化次数, 0, 强化次数);
        洗练次数 = Math.Max(0, 洗练次数);
        // Written as a negated comparison so that NaN is replaced too; a test for <= 0 would let
        // it through.
        if (!(基础属性倍率 > 0)) 基础属性倍率 = 装备生成器.获取品质基础倍率中值(品质);
        不可洗练词缀 ??= [];
        可洗练词缀 = 存档系统.规范化固定数组(可洗练词缀, 可洗练词缀槽数);
    }

    public void 添加完整性认证内容(StringBuilder 文)
    {
        // Field order and separators are part of the signed text, so changing them invalidates
        // codes already saved.
        文.Append($"{装备ID},{(int)类型},{当前等级},{(int)品质},{已锁定.数位()},{强化次数},{剩余强化次数},{洗练次数},{基础属性倍率.位型()}|");

        // Null writes -1 and an empty array 0, so the two sign differently.
        文.Append(不可洗练词缀?.Length ?? -1).Append(':');
        foreach (词缀数据 词缀 in 不可洗练词缀 ?? []) 添加词缀(文, 词缀);

        文.Append(可洗练词缀?.Length ?? -1).Append(':');
        foreach (词缀数据? 词缀 in 可洗练词缀 ?? []) 添加词缀(文, 词缀);

        添加词缀(文, 附魔词缀);

        if (套装词缀 is { } 套装) 文.Append($"1,{(int)套装.套装类型},{套装.套装阶级}");
        else 文.Append('0');
    }

    static void 添加词缀(StringBuilder 文, 词缀数据? 词缀)
    {
        // An empty slot still writes a mark, so moving an affix to another slot changes the text.
        if (词缀 is { } 有) 文.Append($"1,{(int)有.属性类型},{有.数值.位型()},{(int)有.词缀等级};");
        else 文.Append("0;");
    }
}
