/*
 * Converts the whole data tree to UTF-8 JSON and back with System.Text.Json. Reading uses the base
 * options, compact writing adds the equipment converter to them, and indented writing copies the
 * compact set, so a setting changed in the base reaches all three.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>数据树与存档文本互换。缺的键保留默认值，多的键忽略；中文不转义，两格缩进，以 \n 换行。</summary>
public static class 存档Json
{
    /// <summary>
    /// Populate fills objects the constructors already made. A list that starts with entries
    /// therefore keeps them and gains those from the text.
    /// </summary>
    static readonly JsonSerializerOptions 读入格式 = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IgnoreReadOnlyProperties = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        NewLine = "\n",
        DefaultBufferSize = 512 * 1024, // 装得下整份存档，写的时候不必一再换大的
        Converters = { new 浮点转换<float>(), new 浮点转换<double>() },
    };

    /// <summary>
    /// The equipment converter belongs only in the writing options, because its Read throws.
    /// </summary>
    static readonly JsonSerializerOptions 紧凑格式 = new(读入格式) { Converters = { new 装备写法() } };
    static readonly JsonSerializerOptions 缩进格式 = new(紧凑格式) { WriteIndented = true };

    /// <summary>头一回读写，运行时要现编上千个方法；拿一棵小树先走一遍，进游戏时就快了。</summary>
    public static void 先走一遍()
    {
        var 树 = new 游戏数据();
        // 列表里有东西，才走得到
        树.装备.装备背包.Add(new 装备实例(default, 等级: 1) { 附魔词缀 = new(default, 1, default) });
        树.技能.已拥有.Add(new 存档技能类(1, 1, 1));
        树.物品.已拥有.Add(new());
        树.丹药.已使用.Add(new());
        树.丹药.已炼制.Add(new());
        树.锁妖塔.已拥有.Add(new());
        树.异宝.已拥有.Add(new());
        树.经脉.已拥有.Add(new());
        树.灵兽.灵兽列表.Add(new() { 技能列表 = [1] });
        树.大关卡最快通关时长[1] = 1;
        // The result is dropped; the round trip matters only for the code it causes to be
        // compiled.
        读入(写出(树));
    }

    /// <summary>UTF-8 文本。</summary>
    public static byte[] 写出(游戏数据 数据, bool 缩进 = false) => JsonSerializer.SerializeToUtf8Bytes(数据, 缩进 ? 缩进格式 : 紧凑格式);

    public static 游戏数据? 读入(ReadOnlySpan<byte> 文本) => JsonSerializer.Deserialize<游戏数据>(文本, 读入格式);

    public static 游戏数据? 读入(string 文本) => JsonSerializer.Deserialize<游戏数据>(文本, 读入格式);
}
