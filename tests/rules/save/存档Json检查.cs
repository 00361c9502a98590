/*
 * Checks the JSON text that 存档Json writes and the tree it reads back. The tests cover number
 * formatting, layout, agreement with the general serializer, and the handling of missing, null and
 * unknown keys. A last test condenses the key paths of a sample tree into a count and a hash, so a
 * change to the saved format cannot pass unnoticed.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace 青砚山.检查;

public class 存档Json检查
{
    static string 写出(游戏数据 树, bool 缩进 = false) => Encoding.UTF8.GetString(存档Json.写出(树, 缩进));

    [Theory]
    [InlineData(7f, "7.0")]
    [InlineData(-0f, "-0.0")]
    [InlineData(0.1f, "0.1")]
    [InlineData(16777216f, "16777216.0")]
    [InlineData(-2147483648f, "-2.1474836E+09")]
    [InlineData(1e20f, "1E+20")]
    [InlineData(1.401298E-45f, "1E-45")]
    [InlineData(float.PositiveInfinity, "0.0")]
    [InlineData(float.NaN, "0.0")]
    public void 浮点数写得最短_读回来一位不差(float 值, string 文本)
    {
        var 装备 = new 装备实例 { 基础属性倍率 = 值 };
        // The same value goes into a dictionary, an equipment item and a plain property, so all
        // three ways of writing it are compared.
        var 树 = new 游戏数据 { 大关卡最快通关时长 = { [1] = 值 }, 装备 = { 装备背包 = [装备] }, 太虚古妖 = { 最高造成伤害 = 值 } };

        string 存下 = 写出(树);
        游戏数据 读回 = 存档Json.读入(存下)!;

        Assert.Contains($"\"大关卡最快通关时长\":{{\"1\":{文本}}}", 存下);
        Assert.Contains($"\"基础属性倍率\":{文本}", 存下);
        // Infinity and NaN are stored as 0. Bits are compared because ordinary equality treats -0
        // and 0 as the same.
        int 应为 = (float.IsFinite(值) ? 值 : 0).位型();
        Assert.Equal(应为, 读回.大关卡最快通关时长[1].位型());
        Assert.Equal(应为, 读回.装备.装备背包[0].基础属性倍率.位型());
        Assert.Equal(float.IsFinite(值) ? 值 : 0, 读回.太虚古妖.最高造成伤害);
    }

    [Fact]
    public void 写法()
    {
        // Only the finishing timestamp is set here, yet the text must say the upgrade is running:
        // that key is derived from the timestamp.
        string 文本 = 写出(new 游戏数据 { 通用 = { VIP经验 = 30 }, 神迹 = { 升级完成时间戳 = 9 } }, 缩进: true);

        Assert.StartsWith("{\n  \"版本信息\": null,\n  \"通用\": {\n    \"VIP经验\": 30,\n", 文本);
        Assert.Contains("\"离线关卡开始时间戳\": 0,\n    \"分解倍率\": 0.7\n  },", 文本);
        Assert.Contains("\"自动升级\": false,\n    \"正在升级\": true\n  },", 文本);
        Assert.DoesNotContain("最高已通关大关卡", 文本.Replace("已验证最高通关大关卡", ""));
        Assert.EndsWith("\"登录奖励认证码\": \"\",\n  \"已迁移登录奖励完整性\": false\n}", 文本);
    }

    [Fact]
    public void 装备直接写出的与通用写法相同()
    {
        var 树 = new 游戏数据();
        树.装备.装备背包 = [样例存档.新装备(装备类型.项链), new()];
        // The general serializer serves as the reference; read-only properties are left out
        // because they are computed and not stored.
        JsonNode 通用写法 = System.Text.Json.JsonSerializer.SerializeToNode(树.装备.装备背包, new System.Text.Json.JsonSerializerOptions { IgnoreReadOnlyProperties = true })!;

        Assert.True(JsonNode.DeepEquals(通用写法, JsonNode.Parse(写出(树))!["装备"]!["装备背包"]));
    }

    [Fact]
    public void 缺的键保留默认_空值就是空_多的键忽略()
    {
        游戏数据 树 = 存档Json.读入("""
            {
              "来自未来": [1, {}],
              "设置": { "战斗策略": true },
              "商店": null,
              "装备": { "各部位装备": [null, { "装备ID": "a" }], "保留设置": { "分解等阶上限": 3 } },
              "携带的普通技能ID": [5],
              "通用": { "分解倍率": 99.0 },
              "神迹": { "正在升级": true }
            }
            """)!;

        Assert.Equal((true, 60), (树.设置.战斗策略, 树.设置.游戏帧数));
        Assert.Null(树.商店);
        Assert.Null(树.版本信息);
        Assert.Equal([null, "a"], 树.装备.各部位装备.Select(件 => 件?.装备ID));
        Assert.Equal(4, 树.装备.各部位装备[1]!.可洗练词缀.Length);
        Assert.Equal((3, -1), (树.装备.保留设置.分解等阶上限, 树.装备.保留设置.分解强化次数上限));
        Assert.Equal([5], 树.携带的普通技能ID);
        // The 99.0 becomes 0.5, neither the value given nor the default of 0.7. The upgrade flag
        // in the text is ignored, since no timestamp accompanies it.
        Assert.Equal((0.5f, false), (树.通用.分解倍率, 树.神迹.正在升级));
    }

    /// <summary>存档的键就是各记录能写的属性：随手加一个属性，它就进了存档。有意增减之后换上新的个数与指纹。</summary>
    [Fact]
    public void 键一个不多一个不少()
    {
        var 键 = 全部键(JsonNode.Parse(存档Json.写出(样例存档.建立())), "").Distinct().ToList();

        // The hash covers the paths in written order, so moving or renaming a key changes it even
        // when the count stays at 327.
        Assert.Equal((327, "442093ED124B"), (键.Count, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', 键))))[..12]));
    }

    /// <summary>
    /// Numeric keys and array positions add nothing to the path, so many entries of one collection
    /// share paths that Distinct then merges. An empty object, an empty array or a null ends the
    /// path and counts as a key itself.
    /// </summary>
    static IEnumerable<string> 全部键(JsonNode? 节点, string 路径) => 节点 switch
    {
        JsonObject { Count: > 0 } 对象 => 对象.SelectMany(项 => 全部键(项.Value, int.TryParse(项.Key, out _) ? 路径 : $"{路径}/{项.Key}")),
        JsonArray { Count: > 0 } 数组 => 数组.SelectMany(项 => 全部键(项, 路径)),
        _ => [路径],
    };
}
