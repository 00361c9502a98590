/*
 * Derives the save keys and signs or checks module codes with HMAC-SHA256. One SHA-512 hash gives
 * 64 bytes, the first 32 for encryption and the last 32 for authentication.
 */
using System.Security.Cryptography;
using System.Text;

namespace 青砚山;

/// <summary>存档的加密与认证。</summary>
public static partial class 加密工具
{
    /// <summary>
    /// Changing either setting changes both keys, and codes in existing saves then no longer match.
    /// </summary>
    static readonly byte[] 缓存密钥 = SHA512.HashData(Encoding.UTF8.GetBytes($"{密钥设置.存档密码}|{密钥设置.存档种子后缀}"));

    static ReadOnlySpan<byte> 缓存加密密钥 => 缓存密钥.AsSpan(0, 32);
    static ReadOnlySpan<byte> 缓存认证密钥 => 缓存密钥.AsSpan(32, 32);

    /// <summary>存档里一个模块的认证码：标签、一个零字节、内容，一并签名。</summary>
    public static string 计算内存数据认证码(string? 关联数据, string? 内容) => Convert.ToBase64String(计算(关联数据, 内容));

    public static bool 验证内存数据认证码(string? 关联数据, string? 内容, string? 认证码)
    {
        if (string.IsNullOrEmpty(认证码)) return false;
        Span<byte> 原码 = stackalloc byte[HMACSHA256.HashSizeInBytes];
        // Text that is not Base64, or decodes to more than 32 bytes, fails here; a shorter code
        // fails the comparison by its length.
        return Convert.TryFromBase64String(认证码, 原码, out var 长度)
            && CryptographicOperations.FixedTimeEquals(原码[..长度], 计算(关联数据, 内容));
    }

    /// <summary>
    /// The zero byte keeps label and content apart: “ab” with “c” signs differently from “a” with
    /// “bc”.
    /// </summary>
    static byte[] 计算(string? 关联数据, string? 内容) =>
        HMACSHA256.HashData(缓存认证密钥, Encoding.UTF8.GetBytes($"{关联数据}\0{内容}"));
}
