/*
 * Feeds damaged save files to a starting game and requires either a clean refusal or correct play.
 * One test damages the encrypted file from outside, and 拒绝 starts the game on it and checks the
 * outcome. The other changes one value in the plain content and seals it properly, so the damage
 * gets past decryption and reaches the loading code. Files are cleared before each attempt,
 * because a leftover backup could be loaded instead.
 */
using System.Text;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

/// <summary>什么样的坏文件都只会被拒绝：说得出原因，程序不倒，文件原样留着。</summary>
public sealed class 坏档检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    /// <summary>
    /// A fixed seed repeats the same damage on each run, so a failure can be reproduced.
    /// </summary>
    readonly Random 随机 = new(20260301);

    public void Dispose() => 环境.Dispose();

    /// <summary>启动一次；被拒绝返回 true，没被拒绝则进度必须分毫不差。</summary>
    bool 拒绝(byte[] 坏档, long 铜币)
    {
        删掉存档();
        File.WriteAllBytes(环境.路径("game_save.dat"), 坏档);
        存档系统 存档 = 环境.启动();
        if (存档.加载状态 == 存档加载状态.已加载)
        {
            Assert.Equal(铜币, 存档.数据!.货币.铜币);
            return false;
        }
        Assert.Equal(存档加载状态.失败锁定, 存档.加载状态);
        Assert.NotEmpty(存档.加载失败原因!);
        Assert.All(存档.存档候选列表, 候选 => Assert.NotEmpty(候选.错误!));
        Assert.NotEmpty(存档.存档候选列表);
        App.End();
        // The file name and bytes are compared after shutdown, so a save made on closing would be
        // noticed too.
        Assert.Equal(["game_save.dat"], 环境.文件名);
        Assert.Equal(坏档, File.ReadAllBytes(环境.路径("game_save.dat")));
        return true;
    }

    byte[] 好档()
    {
        环境.启动();
        快捷_货币.铜币 = 500;
        Assert.True(存档系统.实例!.立即保存());
        App.End();
        return File.ReadAllBytes(环境.路径("game_save.dat"));
    }

    void 删掉存档()
    {
        foreach (string 名 in 环境.文件名) File.Delete(环境.路径(名));
    }

    [Fact]
    public void 五百个坏文件()
    {
        byte[] 好 = 好档();
        int 被拒绝 = 0;
        // Adds up to 500: 200 cut files, 280 with a flipped bit and 20 odd ones, namely 12 raw
        // texts, 6 sealed texts, one large block and one sealed for another account.
        foreach (byte[] 坏档 in (IEnumerable<byte[]>)[.. Enumerable.Range(0, 200).Select(_ => 截断(好)), .. Enumerable.Range(0, 280).Select(_ => 翻转一位(好)), .. 各种怪文件()])
            if (拒绝(坏档, 500)) 被拒绝++;

        // 翻转有时落在空白或用不着的键上，那样的文件仍是好的。
        Assert.InRange(被拒绝, 480, 500);
        // The untouched file must still load, otherwise refusing everything would pass.
        Assert.False(拒绝(好, 500));
    }

    /// <summary>
    /// Next excludes its bound, so at least three bytes are lost.
    /// </summary>
    byte[] 截断(byte[] 好) => 好[..随机.Next(好.Length - 2)];

    byte[] 翻转一位(byte[] 好)
    {
        // Works on a copy, because the good bytes are reused for the other cases.
        byte[] 坏 = 好.ToArray();
        坏[随机.Next(坏.Length)] ^= (byte)(1 << 随机.Next(8));
        return 坏;
    }

    IEnumerable<byte[]> 各种怪文件()
    {
        var 嵌套 = new string('[', 200_000);
        // This is 64 MiB of zero bytes.
        var 大 = new byte[64 << 20];
        string[] 文本 = ["", " ", "null", "{}", "[]", "0", "\"\"", "{\"版本\":99}", "{\"版本\":1,\"加密数据\":\"\"}", "{\"版本\":9999999999999}", 嵌套, $"{{\"加密数据\":{嵌套}"];
        string[] 内文 = ["null", "{}", "[]", 嵌套, "{\"货币\":{}}", "{\"货币\":{\"铜币\":1e99}}"];
        return
        [
            .. 文本.Select(Encoding.UTF8.GetBytes),
            .. 内文.Select(文 => 加密存档.封装(Encoding.UTF8.GetBytes(文), 账号存档上下文.账号指纹)),
            大,
            加密存档.封装("{}"u8, new string('0', 64)),
        ];
    }

    /// <summary>内文改动一处再正确加密：要么被拒绝，要么照常能玩、能存、能再读。</summary>
    [Fact]
    public void 内容有一处不对也不会倒下()
    {
        环境.启动();
        快捷_货币.铜币 = 500;
        string 内文 = Encoding.UTF8.GetString(存档Json.写出(存档系统.实例!.数据!));
        string? 指纹 = 账号存档上下文.账号指纹;
        for (int 次 = 0; 次 < 300; 次++)
        {
            删掉存档();
            // Parsing the saved text afresh each round keeps the changes from piling up.
            JsonNode 树 = JsonNode.Parse(内文)!;
            var (键, 值) = 改动一处(树);
            File.WriteAllBytes(环境.路径("game_save.dat"), 加密存档.封装(Encoding.UTF8.GetBytes(树.ToJsonString()), 指纹));

            存档系统 存档 = 环境.启动();
            Assert.DoesNotContain(环境.日志, 行 => 行.StartsWith("存档系统初始化失败"));
            if (存档.加载状态 == 存档加载状态.已加载)
            {
                环境.经过(0.5);
                // A tree that was accepted must also survive being saved and read again; the
                // messages name the path and value that broke it.
                Assert.True(存档.立即保存(), $"{键} = {值}");
                App.End();
                Assert.True(环境.启动().加载状态 == 存档加载状态.已加载, $"{键} = {值}: {string.Join('\n', 环境.日志)}");
            }
            App.End();
        }
    }

    (string 键, string 值) 改动一处(JsonNode 树)
    {
        List<JsonNode> 全部 = [];
        收集(树);
        JsonNode 目标 = 全部[随机.Next(全部.Count)];
        string[] 新值 = ["null", "-1", "0", "2147483647", "true", "\"\"", "\"x\"", "[]", "{}", "[null]"];
        string 值 = 新值[随机.Next(新值.Length)];
        // The path has to be read before the replacement, which detaches the node from the tree.
        string 键 = 目标.GetPath();
        目标.ReplaceWith(JsonNode.Parse(值));
        return (键, 值);

        void 收集(JsonNode? 节点)
        {
            if (节点 == null) return;
            // The root has no parent and cannot be replaced, so it is left out; null values are
            // skipped as well.
            if (节点.Parent != null) 全部.Add(节点);
            if (节点 is JsonObject 对象) foreach (var (_, 子) in 对象) 收集(子);
            if (节点 is JsonArray 数组) foreach (JsonNode? 子 in 数组) 收集(子);
        }
    }
}
