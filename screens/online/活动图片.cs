/*
 * Loads activity pictures from memory, then disk, then the network, and hands the sprite to a
 * callback. A download is saved only after it decodes, and each save trims the disk cache. Sprites
 * stay in the memory dictionary, which is not trimmed.
 */
using Ink;

namespace 青砚山;

/// <summary>活动的图片：下载一次，留在磁盘上；占得多了，先丢久不用的。</summary>
static class 活动图片
{
    const long 图片缓存上限字节数 = 30 << 20;

    static readonly Dictionary<string, Sprite> 内存图片缓存 = [];

    static string 缓存目录 => Path.Combine(Folders.Data, "channel_activity_images");

    /// <summary>取不到就不回话。</summary>
    public static IEnumerator<Wait> 加载活动图片(string 链接, Action<Sprite> 回调)
    {
        // Hashing the address gives a fixed-length file name whatever characters it contains.
        string 文件 = Path.Combine(缓存目录, 加密工具.计算SHA256(链接) + ".cache");
        // A missing or unreadable file yields an empty array, which doesn't decode, so the
        // download follows.
        Sprite? 图 = 内存图片缓存.GetValueOrDefault(链接) ?? 外来图片.尝试创建图片(链接, 尝试从磁盘加载图片(文件));
        if (图 == null)
        {
            using var 请求 = new HttpRequest(HttpMethod.Get, 链接) { Timeout = 8, MaxBytes = 外来图片.最大图片字节数, FollowsRedirects = false }.Send();
            yield return Wait.Until(() => 请求.Done);
            if (!请求.Succeeded || (图 = 外来图片.尝试创建图片(链接, 请求.Bytes)) == null) yield break;
            保存图片缓存(文件, 请求.Bytes);
        }
        回调(内存图片缓存[链接] = 图);
    }

    static byte[] 尝试从磁盘加载图片(string 文件)
    {
        if (!File.Exists(文件)) return [];
        try
        {
            // Touching the file makes its write time record the last use, which the trimming sorts
            // by.
            File.SetLastWriteTimeUtc(文件, DateTime.UtcNow);
            return File.ReadAllBytes(文件);
        }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    static void 保存图片缓存(string 文件, byte[] 内容)
    {
        try
        {
            Directory.CreateDirectory(缓存目录);
            // Written under a temporary name and then moved, so an interrupted write doesn't leave
            // half a picture under the final name.
            File.WriteAllBytes(文件 + ".tmp", 内容);
            File.Move(文件 + ".tmp", 文件, overwrite: true);
            清理图片缓存();
        }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            // A failed save is just logged; the caller still gets the picture.
            Log.Warning("[渠道活动] 图片缓存写入失败：{0}", 错误.Message);
        }
    }

    static void 清理图片缓存()
    {
        FileInfo[] 各图 = [.. new DirectoryInfo(缓存目录).GetFiles("*.cache").OrderBy(static 图 => 图.LastWriteTimeUtc)];
        long 占用 = 各图.Sum(static 图 => 图.Length);
        foreach (FileInfo 图 in 各图)
        {
            // Oldest files go first until the total is at most 30 MiB: with 33 MiB and an oldest
            // file of 4, one deletion is enough.
            if (占用 <= 图片缓存上限字节数) break;
            占用 -= 图.Length;
            图.Delete();
        }
    }
}
