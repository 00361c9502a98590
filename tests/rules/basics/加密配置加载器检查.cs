/*
 * Checks that encrypted configuration reads back unchanged and that altered or shortened data is
 * refused with a fitting reason.
 */
using System.Security.Cryptography;

namespace 青砚山.检查;

public class 加密配置加载器检查
{
    const string 文本 = """[{ "名称": "旧铁剑" }]""";

    [Fact]
    public void 加密两次得到两份不同的文件_都能读回原文()
    {
        byte[] 甲 = 加密配置加载器.加密(文本), 乙 = 加密配置加载器.加密(文本);

        Assert.NotEqual(甲, 乙);
        Assert.Equal(文本, 加密配置加载器.解密(甲));
        Assert.Equal(文本, 加密配置加载器.解密(乙));
    }

    /// <summary>
    /// One flipped bit is enough. Bytes 0 to 4 are judged as format or version before the tag is
    /// looked at; the later positions fail at the tag.
    /// </summary>
    [Theory]
    [InlineData(0, "文件格式或版本无效")]
    [InlineData(4, "文件格式或版本无效")]
    [InlineData(5, "认证标签无效，配置可能已被篡改")]
    [InlineData(21, "认证标签无效，配置可能已被篡改")]
    [InlineData(53, "认证标签无效，配置可能已被篡改")]
    public void 改动任何一处都会被认出来(int 位置, string 原因)
    {
        byte[] 数据 = 加密配置加载器.加密(文本);
        数据[位置] ^= 1;

        Assert.Equal(原因, Assert.Throws<CryptographicException>(() => 加密配置加载器.解密(数据)).Message);
    }

    /// <summary>
    /// The first 53 bytes hold no ciphertext, so the length alone is refused.
    /// </summary>
    [Fact]
    public void 没有密文的文件不去解密() =>
        Assert.Equal("文件长度无效", Assert.Throws<CryptographicException>(() => 加密配置加载器.解密(加密配置加载器.加密(文本).AsSpan(0, 53))).Message);
}
