/*
 * Loads a packaged table by decrypting its text through 加密配置加载器 and parsing it as a JSON array.
 * Each failure is logged and gives null, so callers must check before replacing a table.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Ink;

namespace 青砚山;

/// <summary>随游戏打包的表怎样读：物品表、丹药表、锁妖塔表。</summary>
public static class 配置表
{
    /// <summary>
    /// Lets enum values be written by name in the JSON.
    /// </summary>
    static readonly JsonSerializerOptions 格式 = new() { Converters = { new JsonStringEnumConverter() } };

    /// <summary>读不出来就记错误，返回空，原来的表照用。</summary>
    public static 行[]? 载入<行>(string 配置名, string 称呼, string 缺失提示, string 解析失败提示)
    {
        if (加密配置加载器.加载(配置名) is not { } 文本)
        {
            Log.Error(缺失提示);
            return null;
        }
        try
        {
            // Rejects both a JSON null and an empty array, so a returned table has at least one
            // row.
            if (JsonSerializer.Deserialize<行[]>(文本, 格式) is not { Length: > 0 } 新表)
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
