/*
 * Replaces the signature at the end of a 64-bit Mach-O program with one that also covers
 * Info.plist and the resource seal. 重写 finds the load commands, keeps the old blobs other than
 * code directories, patches the new sizes into the header and only then hashes the pages. Load
 * commands are little-endian and read by 读 and 读长; the signature is big-endian and written by 大端.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace 青砚山.发行;

/// <summary>
/// macOS 程序里的签名，不用证书的那一种。SDK 签的只管程序自己；这里重写成管着整个应用的，也记下 Info.plist 和封条。
/// 没有这个，下载来的应用就被说成「已损坏」，只能扔掉。
/// </summary>
static class 程序签名
{
    /// <summary>
    /// 88 is nine 32-bit numbers, four single bytes and twelve more numbers, as laid out below.
    /// </summary>
    const int 页长 = 1 << 12, 指纹长 = SHA256.HashSizeInBytes, 目录头长 = 88;

    // 苹果的资料里叫 LC_SEGMENT_64、LC_CODE_SIGNATURE，SuperBlob、CodeDirectory
    const int 段命令 = 0x19, 签名命令 = 0x1D;
    const uint 全部 = 0xFADE0CC0, 目录 = 0xFADE0C02;

    public static byte[] 重写(byte[] 程序, string 标识, byte[] 说明, byte[] 封条)
    {
        // These are offsets of load commands; First throws if one is absent, so the input must
        // already be signed.
        int 正文 = 各命令(程序).First(处 => 是段(程序, 处, "__TEXT")), 末段 = 各命令(程序).First(处 => 是段(程序, 处, "__LINKEDIT")), 签名 = 各命令(程序).First(处 => 读(程序, 处) == 签名命令);
        int 签名处 = 读(程序, 签名 + 8), 页数 = 进位(签名处, 页长) / 页长;

        // 目录重写，别的各块照旧；编号小的，目录里也各有一格指纹，从后往前排
        SortedDictionary<int, byte[]> 各块 = 读各块(程序.AsSpan(签名处));
        var 另记 = 各块.Where(static 块 => 块.Key is > 1 and < 0x1000).Append(new(1, 说明)).Append(new(3, 封条)).ToDictionary();
        // The highest number, not the count: unused numbers below it still take a slot, filled
        // with zeros.
        int 另记数 = 另记.Keys.Max();
        byte[] 名 = Encoding.UTF8.GetBytes(标识 + '\0');
        int 指纹处 = 目录头长 + 名.Length + (另记数 * 指纹长), 目录长 = 指纹处 + (页数 * 指纹长);

        // 签名变长了，先记在程序的头上，再取指纹：头也在里面
        int 签名长 = 进位(12 + 8 + 目录长 + 各块.Values.Sum(static 块 => 8 + 块.Length), 16);
        // Drops the old signature and leaves zeros for the new one; what the blobs do not fill
        // stays as padding.
        程序 = [.. 程序.AsSpan(0, 签名处), .. new byte[签名长]];
        long 末段长 = 签名处 + 签名长 - 读长(程序, 末段 + 40);
        // The header lies in the hashed pages, so these three fields must be final before 各块[0] is
        // built.
        BinaryPrimitives.WriteInt32LittleEndian(程序.AsSpan(签名 + 12), 签名长);
        BinaryPrimitives.WriteInt64LittleEndian(程序.AsSpan(末段 + 48), 末段长);
        BinaryPrimitives.WriteInt64LittleEndian(程序.AsSpan(末段 + 32), 进位((int)末段长, 1 << 14));

        各块[0] =
        [
            .. 大端(目录, 目录长, 0x20400, 2, 指纹处, 目录头长, 另记数, 页数, 签名处), // 0x20400 是格式的版本，2 是没有证书
            指纹长, 2, 0, 12, // SHA-256，一页 2 的 12 次方
            .. 大端(0, 0, 0, 0, 0, 0, 0, 0, 0, 读(程序, 正文 + 48), 0, 1), // 用不着的都是零；正文多长；1 是主程序
            .. 名,
            .. Enumerable.Range(1, 另记数).Reverse().SelectMany(格 => 另记.TryGetValue(格, out byte[]? 内容) ? SHA256.HashData(内容) : new byte[指纹长]),
            .. Enumerable.Range(0, 页数).SelectMany(页 => SHA256.HashData(程序.AsSpan(页 * 页长, Math.Min(页长, 签名处 - (页 * 页长))))),
        ];
        写各块(各块).CopyTo(程序, 签名处);
        return 程序;
    }

    static IEnumerable<int> 各命令(byte[] 程序)
    {
        // The command count is at 16, the first command at 32, and each holds its own size at +4.
        for (int 剩 = 读(程序, 16), 处 = 32; 剩 > 0; 剩--, 处 += 读(程序, 处 + 4)) yield return 处;
    }

    static bool 是段(byte[] 程序, int 处, string 名) => 读(程序, 处) == 段命令 && Encoding.ASCII.GetString(程序, 处 + 8, 16).TrimEnd('\0') == 名;

    static SortedDictionary<int, byte[]> 读各块(ReadOnlySpan<byte> 签名)
    {
        var 各块 = new SortedDictionary<int, byte[]>();
        for (int i = 0; i < BinaryPrimitives.ReadInt32BigEndian(签名[8..]); i++)
        {
            ReadOnlySpan<byte> 项 = 签名[(12 + (8 * i))..], 块 = 签名[BinaryPrimitives.ReadInt32BigEndian(项[4..])..];
            // Old code directories are left out whatever their number, since they describe the
            // program before the change.
            if (BinaryPrimitives.ReadUInt32BigEndian(块) != 目录) 各块[BinaryPrimitives.ReadInt32BigEndian(项)] = 块[..BinaryPrimitives.ReadInt32BigEndian(块[4..])].ToArray();
        }
        return 各块;
    }

    static byte[] 写各块(SortedDictionary<int, byte[]> 各块)
    {
        // Blobs follow the 12-byte header and 8 bytes of index each: with two, the first starts at
        // 28. Sorted keys keep index and data in step.
        int 处 = 12 + (8 * 各块.Count);
        var 索引 = new List<long>();
        foreach ((int 编号, byte[] 块) in 各块)
        {
            索引.AddRange(编号, 处);
            处 += 块.Length;
        }
        return [.. 大端([全部, 处, 各块.Count, .. 索引]), .. 各块.Values.SelectMany(static 块 => 块)];
    }

    static byte[] 大端(params long[] 各数)
    {
        byte[] 写下 = new byte[各数.Length * 4];
        for (int i = 0; i < 各数.Length; i++) BinaryPrimitives.WriteUInt32BigEndian(写下.AsSpan(i * 4), (uint)各数[i]);
        return 写下;
    }

    static int 读(byte[] 程序, int 处) => BinaryPrimitives.ReadInt32LittleEndian(程序.AsSpan(处));

    static long 读长(byte[] 程序, int 处) => BinaryPrimitives.ReadInt64LittleEndian(程序.AsSpan(处));

    /// <summary>
    /// Rounds up to a multiple: 10000 with 4096 gives 12288, and an exact multiple stays as it is.
    /// </summary>
    static int 进位(int 数, int 份) => (数 + 份 - 1) / 份 * 份;
}
