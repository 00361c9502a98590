/*
 * Encrypts and decrypts save bytes in two layouts, both with keys derived by PBKDF2 from the one
 * configured password. The first takes key and nonce from a configured salt and carries no tag.
 * The second draws a salt and nonce for each call and returns them with the tag and iteration
 * count; the caller must hand all of them back, with the same associated data, to decrypt.
 */
using System.Security.Cryptography;
using System.Text;

namespace 青砚山;

/// <summary>第一、二版存档的写法。如今只读不写，写的一半留给检查。</summary>
public static partial class 加密工具
{
    const int 旧格式迭代次数 = 10_000;
    const int 新格式迭代次数 = 100_000;
    const int 盐长度 = 16;

    /// <summary>第一版：没有认证标签，只有校验和。</summary>
    public static byte[] 加密(ReadOnlySpan<byte> 原文)
    {
        var (密钥, 随机数) = 旧格式密钥();
        return 执行加密(原文, 密钥, 随机数);
    }

    public static byte[]? 解密(byte[]? 密文)
    {
        var (密钥, 随机数) = 旧格式密钥();
        return 密文 is null ? null : 执行解密(密文, 密钥, 随机数);
    }

    public static string 计算校验和(ReadOnlySpan<byte> 原文) => Convert.ToBase64String(MD5.HashData(原文));

    static (byte[] 密钥, byte[] 随机数) 旧格式密钥()
    {
        // One derived run is cut in two, key first and nonce after. Salt, count, hash and cut must
        // all stay as they are, or first-layout files no longer decrypt.
        byte[] 派生 = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(程序设置.存档密码), 程序设置.旧格式盐, 旧格式迭代次数, HashAlgorithmName.SHA1, 密钥长度 + 随机数长度);
        return (派生[..密钥长度], 派生[密钥长度..]);
    }

    /// <summary>第二版：每个文件有自己的盐，密钥从盐派生。</summary>
    public static (byte[] 盐, byte[] 随机数, byte[] 密文, byte[] 认证标签, int 迭代次数) 加密认证(ReadOnlySpan<byte> 原文, string 关联数据)
    {
        byte[] 盐 = RandomNumberGenerator.GetBytes(盐长度);
        byte[] 随机数 = RandomNumberGenerator.GetBytes(随机数长度);
        var (加密密钥, 认证密钥) = 派生新格式密钥(盐, 新格式迭代次数);
        byte[] 密文 = 执行加密(原文, 加密密钥, 随机数);
        return (盐, 随机数, 密文, 计算认证标签(认证密钥, 关联数据, 盐, 随机数, 密文), 新格式迭代次数);
    }

    public static byte[]? 解密认证(byte[]? 盐, byte[]? 随机数, byte[]? 密文, byte[]? 认证标签, int 迭代次数, string 关联数据)
    {
        // The count comes from the caller, so it is bounded before the costly derivation: 9,999 or
        // 1,000,001 gives null, as does a null salt or one that is not 16 bytes.
        if (迭代次数 is < 10_000 or > 1_000_000 || 盐 is not { Length: 盐长度 }) return null;
        var (加密密钥, 认证密钥) = 派生新格式密钥(盐, 迭代次数);
        return 验证后解密(加密密钥, 认证密钥, 关联数据, 盐, 随机数, 密文, 认证标签);
    }

    static (byte[] 加密密钥, byte[] 认证密钥) 派生新格式密钥(byte[] 盐, int 迭代次数)
    {
        byte[] 派生 = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(程序设置.存档密码), 盐, 迭代次数, HashAlgorithmName.SHA256, 2 * 密钥长度);
        return (派生[..密钥长度], 派生[密钥长度..]);
    }
}
