/*
 * Loads the three packaged tables through one generic reader and keeps them in static lists. A
 * loader swaps its list in when a non-empty array was parsed; otherwise `??` keeps the previous
 * one, which starts out empty. 物品 also has an id lookup that must be rebuilt together with the
 * list.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Ink;

namespace 青砚山;

/// <summary>随游戏打包的三张表：妖灵、物品、丹药。</summary>
public partial class 存档系统
{
    static readonly JsonSerializerOptions 配置表格式 = new() { Converters = { new JsonStringEnumConverter() } };

    public static IReadOnlyList<锁妖塔类> 锁妖塔 { get; private set; } = [];
    public static IReadOnlyList<物品类> 物品 { get; private set; } = [];
    public static IReadOnlyList<丹药配置类> 丹药配置 { get; private set; } = [];

    /// <summary>
    /// Static initialisers run in textual order, so 物品 is already the empty list here. Unlike a
    /// dictionary, a lookup accepts duplicate ids.
    /// </summary>
    static ILookup<int, 物品类> 物品按编号 = 物品.ToLookup(static 物品 => 物品.id);

    /// <summary>
    /// An unknown id yields an empty sequence and so null; with duplicate ids the first in table
    /// order wins.
    /// </summary>
    public static 物品类? 查找物品(int id) => 物品按编号[id].FirstOrDefault();

    public static void 锁妖塔载入() =>
        锁妖塔 = 载入配置表<锁妖塔类>("CollectionConfig", "锁妖塔配置", "找不到 CollectionConfig.json 文件！", "❌ JSON 解析失败") ?? 锁妖塔;

    public static void 物品载入()
    {
        物品 = 载入配置表<物品类>("ItemConfig", "物品配置", "找不到 ItemConfig.json 文件！", "❌ JSON 解析失败") ?? 物品;
        物品按编号 = 物品.ToLookup(static 物品 => 物品.id);
    }

    public static void 丹药配置载入() =>
        丹药配置 = 载入配置表<丹药配置类>("PillConfig", "丹药配置", "PillConfig 加密配置加载失败！", "❌ 丹药配置 JSON 解析失败") ?? 丹药配置;

    /// <summary>读不出来就记错误，返回空，原来的表照用。</summary>
    static 行[]? 载入配置表<行>(string 配置名, string 称呼, string 缺失提示, string 解析失败提示)
    {
        if (加密配置加载器.加载(配置名) is not { } 文本)
        {
            Log.Error(缺失提示);
            return null;
        }
        try
        {
            // JSON null and `[]` both fail this pattern, so an empty table does not replace a
            // loaded one.
            if (JsonSerializer.Deserialize<行[]>(文本, 配置表格式) is not { Length: > 0 } 新表)
            {
                Log.Error(解析失败提示 + "：返回空列表");
                return null;
            }
            Log.Info("✅ 成功加载 {0} 个{1}", 新表.Length, 称呼);
            return 新表;
        }
        catch (JsonException 错误)
        {
            Log.Error(解析失败提示 + ": {0}", 错误.Message);
            return null;
        }
    }
}
