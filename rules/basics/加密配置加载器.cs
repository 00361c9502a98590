/*
 * Reads and writes encrypted configuration text. 加载 fetches the bytes and hands them to 解密, which
 * checks length, header and tag before decrypting; 加密 builds the same layout in reverse. Both
 * directions share the key and tag helpers, so a change to any of these must suit both or existing
 * files stop loading.
 */
using System.Security.Cryptography;
using System.Text;
using Ink;

namespace 青砚山;

/// <summary>
/// 配置文件的读与写。布局：文件头五字节（TNCF 与版本 1）、随机数十六字节、认证标签三十二字节、密文。
/// 标签盖住其余全部内容，对上了才解密。
/// </summary>
public static class 加密配置加载器
{
    const int 头长度 = 5;
    const int 随机数长度 = 16;
    const int 认证标签长度 = 32;
    /// <summary>
    /// 5 + 16 + 32 = 53, the index of the first ciphertext byte.
    /// </summary>
    const int 密文起点 = 头长度 + 随机数长度 + 认证标签长度;

    static ReadOnlySpan<byte> 文件头 => "TNCF\u0001"u8;

    /// <summary>配置的 JSON 文本；读不出来记错误，返回空。</summary>
    public static string? 加载(string 配置名)
    {
        if (Resources.Bytes($"配置文件/{配置名}.bytes") is not { } 数据)
        {
            Log.Error("找不到加密配置：Resources/配置文件/{0}.bytes", 配置名);
            return null;
        }
        try
        {
            return 解密(数据);
        }
        catch (CryptographicException 错误)
        {
            Log.Error("加密配置 {0} 解密或完整性校验失败：{1}", 配置名, 错误.Message);
            return null;
        }
    }

    /// <summary>
    /// Throws CryptographicException on each rejected input, which 加载 turns into a logged error and
    /// null.
    /// </summary>
    public static string 解密(ReadOnlySpan<byte> 数据)
    {
        // At least 54 bytes are needed, so the slices below cannot run out of range.
        if (数据.Length <= 密文起点) throw new CryptographicException("文件长度无效");
        if (!数据.StartsWith(文件头)) throw new CryptographicException("文件格式或版本无效");

        ReadOnlySpan<byte> 随机数 = 数据.Slice(头长度, 随机数长度);
        ReadOnlySpan<byte> 认证标签 = 数据.Slice(头长度 + 随机数长度, 认证标签长度);
        ReadOnlySpan<byte> 密文 = 数据[密文起点..];
        // Compares in time that does not depend on where the bytes differ.
        if (!CryptographicOperations.FixedTimeEquals(计算认证标签(随机数, 密文), 认证标签))
            throw new CryptographicException("认证标签无效，配置可能已被篡改");

        using Aes aes = 创建Aes();
        return Encoding.UTF8.GetString(aes.DecryptCbc(密文, 随机数));
    }

    public static byte[] 加密(string 文本)
    {
        // A fresh random value per call makes the same text encrypt differently each time.
        byte[] 随机数 = RandomNumberGenerator.GetBytes(随机数长度);
        using Aes aes = 创建Aes();
        byte[] 密文 = aes.EncryptCbc(Encoding.UTF8.GetBytes(文本), 随机数);
        return [.. 文件头, .. 随机数, .. 计算认证标签(随机数, 密文), .. 密文];
    }

    /// <summary>
    /// The header is hashed too, so changing the version byte changes every tag.
    /// </summary>
    static byte[] 计算认证标签(ReadOnlySpan<byte> 随机数, ReadOnlySpan<byte> 密文) =>
        HMACSHA256.HashData(获取认证密钥(), (byte[])[.. 文件头, .. 随机数, .. 密文]);

    static Aes 创建Aes()
    {
        var aes = Aes.Create();
        aes.Key = 获取加密密钥();
        return aes;
    }

    static byte[] 获取加密密钥()
    {
        var 密钥 = new byte[32];
        for (int i = 0; i < 16; i++)
        {
            // The first half pairs with the mask forwards, the second half backwards.
            密钥[i] = (byte)(程序设置.配置加密前半[i] ^ 程序设置.配置加密掩码[i]);
            密钥[16 + i] = (byte)(程序设置.配置加密后半[i] ^ 程序设置.配置加密掩码[15 - i]);
        }
        return 密钥;
    }

    static byte[] 获取认证密钥()
    {
        var 密钥 = new byte[32];
        for (int i = 0; i < 16; i++)
        {
            密钥[i] = (byte)(程序设置.配置认证前半[i] ^ 程序设置.配置认证掩码[15 - i]);
            密钥[16 + i] = (byte)(程序设置.配置认证后半[i] ^ 程序设置.配置认证掩码[i]);
        }
        return 密钥;
    }
}
