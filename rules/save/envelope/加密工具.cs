/*
 * Encrypts save files and signs their modules, using two keys cut from one hash of the settings.
 * Writing encrypts first and then computes a tag over the associated data, salt, random bytes and
 * ciphertext. Reading checks that tag before it decrypts and returns null on a mismatch. Module
 * codes use the same authentication key but cover only a label and the content.
 */
using System.Security.Cryptography;
using System.Text;

namespace 青砚山;

/// <summary>存档的加密与认证。密钥从设置算出，一次运行只算一次。读的一方从不抛错：读不出就是空。</summary>
public static partial class 加密工具
{
    const int 随机数长度 = 16;
    const int 标签长度 = HMACSHA256.HashSizeInBytes;
    const int 密钥长度 = 32;

    /// <summary>
    /// SHA-512 gives 64 bytes, cut below into 32 for encryption and 32 for authentication. If
    /// either setting changes, existing codes and files no longer match.
    /// </summary>
    static readonly byte[] 缓存密钥 = SHA512.HashData(Encoding.UTF8.GetBytes($"{程序设置.存档密码}|{程序设置.存档种子后缀}"));
    static readonly byte[] 缓存加密密钥 = 缓存密钥[..密钥长度];
    static readonly byte[] 缓存认证密钥 = 缓存密钥[密钥长度..];

    /// <summary>六十四位小写十六进制。</summary>
    public static string 计算SHA256(string 文本) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(文本)));

    /// <summary>存档里一个模块的认证码：标签、一个零字节、内容，一并签名。</summary>
    public static string 计算内存数据认证码(string? 关联数据, string? 内容) => Convert.ToBase64String(签名(关联数据, 内容));

    public static bool 验证内存数据认证码(string? 关联数据, string? 内容, string? 认证码)
    {
        // A text that decodes to more than 32 bytes does not fit the buffer and fails; a shorter
        // one fails the length comparison.
        Span<byte> 原码 = stackalloc byte[标签长度];
        return !string.IsNullOrEmpty(认证码)
            && Convert.TryFromBase64String(认证码, 原码, out int 长度)
            && CryptographicOperations.FixedTimeEquals(原码[..长度], 签名(关联数据, 内容));
    }

    static byte[] 签名(string? 关联数据, string? 内容) =>
        HMACSHA256.HashData(缓存认证密钥, Encoding.UTF8.GetBytes($"{关联数据}\0{内容}"));

    /// <summary>第三、四版存档的写法。</summary>
    public static (byte[] 随机数, byte[] 密文, byte[] 认证标签) 加密认证缓存密钥(ReadOnlySpan<byte> 原文, string 关联数据)
    {
        // Fresh random bytes for each call, so the same save encrypted twice gives different
        // ciphertext.
        byte[] 随机数 = RandomNumberGenerator.GetBytes(随机数长度);
        byte[] 密文 = 执行加密(原文, 缓存加密密钥, 随机数);
        // The salt is empty because the cached keys do not depend on one; reading has to pass the
        // same empty value.
        return (随机数, 密文, 计算认证标签(缓存认证密钥, 关联数据, [], 随机数, 密文));
    }

    public static byte[]? 解密认证缓存密钥(byte[]? 随机数, byte[]? 密文, byte[]? 认证标签, string 关联数据) =>
        验证后解密(缓存加密密钥, 缓存认证密钥, 关联数据, [], 随机数, 密文, 认证标签);

    /// <summary>
    /// The random bytes must have the exact length and the tag must match before decryption starts.
    /// A null tag counts as empty and so fails.
    /// </summary>
    static byte[]? 验证后解密(byte[] 加密密钥, byte[] 认证密钥, string 关联数据, byte[] 盐, byte[]? 随机数, byte[]? 密文, byte[]? 认证标签) =>
        随机数 is { Length: 随机数长度 } && 密文 is not null
        && CryptographicOperations.FixedTimeEquals(认证标签, 计算认证标签(认证密钥, 关联数据, 盐, 随机数, 密文))
            ? 执行解密(密文, 加密密钥, 随机数)
            : null;

    static byte[] 计算认证标签(byte[] 认证密钥, string 关联数据, byte[] 盐, byte[] 随机数, byte[] 密文)
    {
        // The order of the appended parts belongs to the format and serves both writing and
        // reading.
        using var 签名 = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA256, 认证密钥);
        签名.AppendData(Encoding.UTF8.GetBytes(关联数据));
        签名.AppendData(盐);
        签名.AppendData(随机数);
        签名.AppendData(密文);
        return 签名.GetHashAndReset();
    }

    static byte[] 执行加密(ReadOnlySpan<byte> 原文, byte[] 加密密钥, byte[] 随机数)
    {
        using var aes = Aes.Create();
        aes.Key = 加密密钥;
        // CBC pads by default, so 16 bytes of text become 32 bytes of ciphertext.
        return aes.EncryptCbc(原文, 随机数);
    }

    static byte[]? 执行解密(byte[] 密文, byte[] 加密密钥, byte[] 随机数)
    {
        using var aes = Aes.Create();
        aes.Key = 加密密钥;
        try
        {
            return aes.DecryptCbc(密文, 随机数);
        }
        catch (CryptographicException)
        {
            // Reached when the length or the padding is invalid; callers treat null as unreadable.
            return null;
        }
    }
}
