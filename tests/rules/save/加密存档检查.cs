/*
 * Checks that save envelopes of four format versions can be opened and that altered ones return
 * null with no exception. Helpers build versions one to three by hand from the encryption tool,
 * while version four comes from the real sealing method and is deserialized so that single fields
 * can be changed. Everything then goes through the byte-based 解封, which turns the recovered bytes
 * back into text for comparison.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace 青砚山.检查;

public class 加密存档检查
{
    const string 独立密钥算法 = "AES-256-CBC-HMAC-SHA256";
    const string 缓存密钥算法 = "AES-256-CBC-HMAC-SHA256-CACHED-KDF";
    const string 指纹 = "甲";

    static readonly byte[] 原文 = Encoding.UTF8.GetBytes("{\"铜币\": 1}");

    static string? 解封(加密存档 存档, out string? 错误) => 解封(JsonSerializer.SerializeToUtf8Bytes(存档), out 错误);

    static string? 解封(byte[] 文件, out string? 错误) =>
        加密存档.解封(文件, 指纹, out 错误) is { } 内容 ? Encoding.UTF8.GetString(内容) : null;

    /// <summary>
    /// The algorithm name is arbitrary because version one must open whatever it says; its
    /// integrity rests on the checksum of the plaintext.
    /// </summary>
    static 加密存档 第一版() => new() { 加密数据 = 加密工具.加密(原文), 校验和 = 加密工具.计算校验和(原文), 算法 = "随便什么" };

    /// <summary>
    /// The associated data is passed in separately and has to agree with the fields set below,
    /// joined by bars in the order version, algorithm, iterations, creation time and optionally
    /// domain.
    /// </summary>
    static 加密存档 第二版(string 关联数据, string 算法 = 独立密钥算法)
    {
        var (盐, 随机数, 密文, 标签, 次数) = 加密工具.加密认证(原文, 关联数据);
        return new() { 版本 = 2, 算法 = 算法, 迭代次数 = 次数, 创建时间 = "昨天", 存档域 = "tap.prod.v1", 盐 = 盐, 随机数 = 随机数, 加密数据 = 密文, 认证标签 = 标签 };
    }

    static 加密存档 第三版(string 关联数据)
    {
        var (随机数, 密文, 标签) = 加密工具.加密认证缓存密钥(原文, 关联数据);
        return new() { 版本 = 3, 算法 = 缓存密钥算法, 创建时间 = "昨天", 存档域 = "tap.prod.v1", 随机数 = 随机数, 加密数据 = 密文, 认证标签 = 标签 };
    }

    static 加密存档 第四版() => JsonSerializer.Deserialize<加密存档>(加密存档.封装(原文, 指纹))!;

    [Fact]
    public void 四版都读得出()
    {
        // Versions two and three appear twice because their tag may cover the domain or omit it;
        // the domain field is filled in both cases.
        加密存档[] 各版 =
        [
            第一版(),
            第二版($"2|{独立密钥算法}|100000|昨天|tap.prod.v1"),
            第二版($"2|{独立密钥算法}|100000|昨天"),
            第三版($"3|{缓存密钥算法}|0|昨天|tap.prod.v1"),
            第三版($"3|{缓存密钥算法}|0|昨天"),
            第四版(),
        ];
        Assert.All(各版, 存档 => Assert.Equal("{\"铜币\": 1}", 解封(存档, out _)));
    }

    [Fact]
    public void 写出的文件()
    {
        JsonObject 文件 = JsonNode.Parse(加密存档.封装(原文, 指纹))!.AsObject();

        Assert.Equal(["加密数据", "校验和", "版本", "创建时间", "算法", "盐", "随机数", "认证标签", "迭代次数", "存档域", "账号指纹"], 文件.Select(项 => 项.Key));
        Assert.Equal((4, 0, "tap.prod.v1", 指纹), ((int)文件["版本"]!, (int)文件["迭代次数"]!, (string)文件["存档域"]!, (string)文件["账号指纹"]!));
        Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{7}Z$", (string)文件["创建时间"]!);
        // Sealing the same content for the same account twice must give different ciphertext.
        Assert.NotEqual((string)文件["加密数据"]!, Convert.ToBase64String(第四版().加密数据!));
    }

    public static TheoryData<string> 坏档 => [.. 改坏.Keys];

    /// <summary>
    /// Holds factories rather than finished envelopes, so a change made for one case cannot reach
    /// another. The cases with 9999 iterations and the altered algorithm name change the associated
    /// data to match, which keeps a mismatch there from causing the refusal. The short nonce and
    /// tag are one byte below 16 and 32.
    /// </summary>
    static readonly Dictionary<string, Func<加密存档>> 改坏 = new()
    {
        ["第一版校验和不符"] = () => 改(第一版(), 档 => 档.校验和 = "AAAA"),
        ["第二版迭代太少"] = () => 改(第二版($"2|{独立密钥算法}|9999|昨天|tap.prod.v1"), 档 => 档.迭代次数 = 9999),
        ["第二版算法名差一字"] = () => 第二版($"2|{独立密钥算法}.|100000|昨天|tap.prod.v1", 独立密钥算法 + "."),
        ["第四版抹去账号"] = () => 改(第四版(), 档 => 档.账号指纹 = ""),
        ["第四版改了创建时间"] = () => 改(第四版(), 档 => 档.创建时间 = "今天"),
        ["第四版改了密文"] = () => 改(第四版(), 档 => 档.加密数据![^1]++),
        ["随机数太短"] = () => 改(第四版(), 档 => 档.随机数 = new byte[15]),
        ["认证标签太短"] = () => 改(第四版(), 档 => 档.认证标签 = 档.认证标签![..31]),
        ["没有认证标签"] = () => 改(第四版(), 档 => 档.认证标签 = null),
        ["没有密文"] = () => 改(第四版(), 档 => 档.加密数据 = null),
        ["来自将来"] = () => 改(第四版(), 档 => 档.版本 = 5),
    };

    static 加密存档 改(加密存档 存档, Action<加密存档> 怎样改)
    {
        怎样改(存档);
        return 存档;
    }

    [Theory]
    [MemberData(nameof(坏档))]
    public void 坏档读不出_也不抛错(string 名) => Assert.Null(解封(改坏[名](), out _));

    [Fact]
    public void 不属于这里的存档说明原因()
    {
        // Changing the domain also invalidates the tag, so this message appears only if the domain
        // is checked before authentication is reported.
        Assert.Null(解封(改(第四版(), 档 => 档.存档域 = "tap.test.v1"), out string? 错误));
        Assert.Equal("该存档属于 tap.test.v1，当前环境仅接受 tap.prod.v1", 错误);
        Assert.Null(解封(加密存档.封装(原文, "乙"), out 错误));
        Assert.Equal("该存档属于其他渠道账号，当前账号不能加载", 错误);
    }
}
