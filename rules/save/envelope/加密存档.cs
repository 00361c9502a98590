/*
 * Wraps the save text in a JSON file and opens it again. 封装 fills the plain fields, then encrypts
 * with those fields as associated data, so that altering one of them breaks the tag. 解封 compares
 * domain and account first, then lets 解密 choose the method by version and algorithm.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace 青砚山;

/// <summary>加密存档文件：密文，和把它绑定到存档域与账号的明文字段。写第四版，四版都能读。</summary>
public sealed class 加密存档
{
    const int 当前版本 = 4;
    const string 独立密钥算法 = "AES-256-CBC-HMAC-SHA256";
    const string 缓存密钥算法 = "AES-256-CBC-HMAC-SHA256-CACHED-KDF";

    static readonly JsonSerializerOptions 格式 = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        WriteIndented = true,
        NewLine = "\n",
    };

    public byte[]? 加密数据 { get; set; }
    public string? 校验和 { get; set; }
    /// <summary>
    /// A file without this field is read as version 1.
    /// </summary>
    public int 版本 { get; set; } = 1;
    public string? 创建时间 { get; set; }
    public string? 算法 { get; set; }
    public byte[]? 盐 { get; set; }
    public byte[]? 随机数 { get; set; }
    public byte[]? 认证标签 { get; set; }
    public int 迭代次数 { get; set; }
    public string? 存档域 { get; set; }
    public string? 账号指纹 { get; set; }

    /// <summary>
    /// These three texts build on one another and are part of the file format; a changed separator
    /// or order would make existing files unreadable.
    /// </summary>
    string 无域关联数据 => $"{版本}|{算法}|{迭代次数}|{创建时间}";
    string 无账号关联数据 => $"{无域关联数据}|{存档域}";
    string 关联数据 => $"{无账号关联数据}|{账号指纹}";

    /// <summary>把数据树的文本封进一个文件。</summary>
    public static byte[] 封装(ReadOnlySpan<byte> 原文, string? 账号指纹)
    {
        // Every field that 关联数据 joins must be set before encrypting, since a later change would no
        // longer match the tag.
        var 存档 = new 加密存档
        {
            版本 = 当前版本,
            算法 = 缓存密钥算法,
            创建时间 = DateTime.UtcNow.ToString("O"),
            存档域 = 渠道存储.存档域,
            账号指纹 = 账号指纹,
        };
        (存档.随机数, 存档.加密数据, 存档.认证标签) = 加密工具.加密认证缓存密钥(原文, 存档.关联数据);
        return JsonSerializer.SerializeToUtf8Bytes(存档, 格式);
    }

    /// <summary>取出数据树的文本，取不出为空。存档域或账号不符时 错误 说明原因。</summary>
    public static byte[]? 解封(ReadOnlySpan<byte> 文件, string? 当前账号指纹, out string? 错误)
    {
        错误 = null;
        if (JsonSerializer.Deserialize<加密存档>(文件, 格式) is not { } 存档) return null;

        // The domain is compared first, so a file wrong on both counts reports the domain. An
        // empty field is not compared.
        if (!string.IsNullOrEmpty(存档.存档域) && 存档.存档域 != 渠道存储.存档域)
            错误 = $"该存档属于 {存档.存档域}，当前环境仅接受 {渠道存储.存档域}";
        else if (!string.IsNullOrEmpty(存档.账号指纹) && 存档.账号指纹 != 当前账号指纹)
            错误 = "该存档属于其他渠道账号，当前账号不能加载";

        // Empty plaintext counts as unreadable and gives null, with 错误 left null.
        return 错误 is null && 存档.解密() is { Length: > 0 } 原文 ? 原文 : null;
    }

    /// <summary>
    /// Version 1 relies on a checksum. Versions 2 and 3 are tried with the domain in the associated
    /// data, then without; version 4 must match with domain and account. Other pairs give null.
    /// </summary>
    byte[]? 解密() => (版本, 算法) switch
    {
        (1, _) => 加密工具.解密(加密数据) is { } 原文 && 加密工具.计算校验和(原文) == 校验和 ? 原文 : null,
        (2, 独立密钥算法) => 解密独立密钥(无账号关联数据) ?? 解密独立密钥(无域关联数据),
        (3, 缓存密钥算法) => 解密缓存密钥(无账号关联数据) ?? 解密缓存密钥(无域关联数据),
        (4, 缓存密钥算法) => 解密缓存密钥(关联数据),
        _ => null,
    };

    byte[]? 解密独立密钥(string 关联数据) => 加密工具.解密认证(盐, 随机数, 加密数据, 认证标签, 迭代次数, 关联数据);

    byte[]? 解密缓存密钥(string 关联数据) => 加密工具.解密认证缓存密钥(随机数, 加密数据, 认证标签, 关联数据);
}
