/*
 * Exports the running game's save as cloud JSON, alters that text or the live tree, imports it
 * back, and checks which side wins. The constructor starts a save system for each test, and the
 * bodies change its tree directly. Tests that care about the disk call App.End and start the
 * environment again, so the second tree comes from files. Failed writes are forced through the
 * static hook Disk.BeforeStep, and damaged files by overwriting them.
 */
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山.检查;

public sealed class 云存档检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 存档系统 存档;

    public 云存档检查()
    {
        存档 = 环境.启动();
        环境.经过(1);
    }

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 导出两次相同_只属于本机的不带走()
    {
        // A value must be present for the export to have something to leave out; the later check
        // on the live tree shows that the export does not clear it there.
        存档.数据!.VIP免广告待确认请求Json = "{}";
        string 文本 = 存档.导出云存档Json()!;
        Assert.Equal(文本, 存档.导出云存档Json());

        JsonNode 根 = JsonNode.Parse(文本)!;
        Assert.Null(根["VIP免广告待确认请求Json"]);
        Assert.False(根["自建CDK"]!.AsObject().ContainsKey("新档历史奖励待恢复"));
        Assert.Equal("{}", 存档.数据.VIP免广告待确认请求Json);
        Assert.Contains("铜币", 文本);
    }

    [Fact]
    public void 导入换掉整棵树并落盘_本机的请求状态留下()
    {
        快捷_货币.铜币 = 500;
        存档.数据!.通用.VIP经验 = 40;
        JsonObject 云端 = JsonNode.Parse(存档.导出云存档Json()!)!.AsObject();
        // With this key gone from the cloud text, the 40 expected after the restart can only have
        // come from the local tree.
        云端["通用"]!.AsObject().Remove("VIP经验");
        快捷_货币.铜币 = 1;
        存档.数据.VIP免广告下次允许时间戳 = 77;
        存档.数据.永久免广告已启用 = true;

        Assert.True(存档.导入云存档Json(云端.ToJsonString()));
        App.End();
        游戏数据 树 = 环境.启动().数据!;
        Assert.Equal((500, 40, 77, true), (树.货币.铜币, 树.通用.VIP经验, 树.VIP免广告下次允许时间戳, 树.永久免广告已启用));
    }

    /// <summary>新手把自己一次次读回去：走得最远的那一份一直收着，还换得回来。</summary>
    [Fact]
    public void 盖掉的进度收起一份_可以换回来()
    {
        string 云端 = 存档.导出云存档Json()!;
        Assert.Null(存档.收起的进度);
        // The stored copy is chosen by level first, then by kills: 7 with 1000 kills does not
        // displace 20 with 900, and neither does 20 with 800. The live tree returns to level 0
        // because the cloud text was exported before any progress.
        foreach ((int 关卡, long 打过的怪) in ((int, long)[])[(20, 900), (7, 1000), (20, 800)])
        {
            存档.数据!.通关到(关卡);
            存档.数据!.成就.累计击败小怪 = 打过的怪;
            Assert.True(存档.导入云存档Json(云端));
            Assert.Equal((0, 20, 900), (存档.数据!.最高已通关大关卡, 存档.收起的进度!.最高已通关大关卡, 存档.收起的进度!.成就.累计击败小怪));
        }

        存档.数据!.通关到(3);
        // This is a swap: level 20 comes back and the level 3 it replaces takes its place in
        // store.
        Assert.True(存档.换回收起的进度());
        Assert.Equal((20, 3), (存档.数据!.最高已通关大关卡, 存档.收起的进度!.最高已通关大关卡));

        // 别的都坏了，恢复中心还拿得出它；从头开始也不丢。
        存档系统 锁定的 = 别的都坏了();
        存档候选信息 收起的 = Assert.Single(锁定的.存档候选列表, static 候选 => 候选.有效);
        Assert.True(收起的.是收起的 && 锁定的.恢复备份(收起的.文件名, out _));
        Assert.Equal(3, 锁定的.数据!.最高已通关大关卡);
        锁定的 = 别的都坏了();
        Assert.True(锁定的.另开新局());
        Assert.Equal((0, 3), (锁定的.数据!.最高已通关大关卡, 锁定的.收起的进度!.最高已通关大关卡));

        存档系统 别的都坏了()
        {
            // Shutting down comes first, since a save made on closing could otherwise replace a
            // ruined file with a good one. Files with "replaced" in their name hold the stored
            // copy and are spared.
            App.End();
            foreach (string 名 in 环境.文件名.Where(static 名 => !名.Contains("replaced"))) File.WriteAllText(环境.路径(名), "坏了");
            return 环境.启动();
        }
    }

    /// <summary>
    /// Pairs a text expected in the log with the change that must cause it, so a refusal for some
    /// other reason fails the test.
    /// </summary>
    public static TheoryData<string, Action<JsonObject>> 不该收的() => new()
    {
        { "货币字段存在负数", 树 => 树["货币"]!["铜币"] = -1 },
        { "账号绑定认证校验失败", 树 => 树["账号指纹"] = new string('0', 64) },
        { "该存档缺少账号绑定认证，不能用于正式账号存档", 树 => 树["账号绑定认证码"] = null },
        { "背包物品集合完整性校验失败", 树 => 树["物品"]!["已拥有"]!.AsArray().Add(JsonNode.Parse("""{"ID":134,"数量":5}""")) },
        { "装备数据初始化失败", 三百零一件 },
    };

    /// <summary>没有认证码的旧装备，背包超出容量：读得进，用不了。</summary>
    static void 三百零一件(JsonObject 树)
    {
        树["版本信息"] = null;
        JsonArray 背包 = 树["装备"]!["装备背包"]!.AsArray();
        // The bound is inclusive, so the loop adds one item more than the capacity.
        for (int i = 0; i <= 装备数据.装备背包容量; i++) 背包.Add(JsonNode.Parse($$"""{"装备ID":"{{i}}"}"""));
    }

    [Theory]
    [MemberData(nameof(不该收的))]
    public void 不能用的存档换不掉旧树(string 原因, Action<JsonObject> 改坏)
    {
        快捷_货币.铜币 = 500;
        JsonObject 云端 = JsonNode.Parse(存档.导出云存档Json()!)!.AsObject();
        改坏(云端);
        快捷_货币.铜币 = 1;

        Assert.False(存档.导入云存档Json(云端.ToJsonString()));
        Assert.Contains(环境.日志, 行 => 行.Contains(原因));
        Assert.Equal(1, 快捷_货币.铜币);
        // Gives a delayed save time to run, so a rejected tree that lingered in memory would reach
        // the disk and show up after the restart.
        环境.经过(1.5);
        App.End();
        Assert.Equal(1, 环境.启动().数据!.货币.铜币);
    }

    /// <summary>说过换下的会收起来：收不下，就不换。</summary>
    [Fact]
    public void 换下的收不下_就不换()
    {
        string 云端 = 存档.导出云存档Json()!;
        存档.数据!.通关到(20);
        Assert.True(存档.导入云存档Json(云端));
        存档.数据!.通关到(3);
        Disk.BeforeStep = 步 =>
        {
            // Only filling the stored copy's file fails; the main save could still be written, so
            // an unchanged pair of 3 and 20 proves the swap waits for the store.
            if (步.StartsWith("fill") && 步.Contains("replaced")) throw new IOException("磁盘已满");
        };
        Assert.False(存档.换回收起的进度());
        Disk.BeforeStep = null;
        Assert.Equal((3, 20), (存档.数据!.最高已通关大关卡, 存档.收起的进度!.最高已通关大关卡));
        Assert.DoesNotContain(环境.文件名, 名 => 名.EndsWith(".tmp"));
    }

    /// <summary>这里的游戏太旧，不是存档坏了。</summary>
    [Theory]
    [InlineData("数据结构版本\":", "数据结构版本\":9")]
    [InlineData("铜币\":0", "铜币\":\"零\"")]
    public void 更新的版本写上去的_说明白(string 原来, string 新版)
    {
        string 云端 = 存档.导出云存档Json()!;
        Assert.Contains(原来, 云端);
        // The first replacement puts a 9 before the existing digits, so a version 3 would read 93;
        // the other row turns a number into text. Both must be blamed on the newer game version.
        Assert.False(存档.导入云存档Json(云端.Replace(原来, 新版).Replace($"游戏版本\":\"{存档系统.游戏版本}", "游戏版本\":\"99.1.0")));
        Assert.Equal([$"存档是 99.1.0 版存下的，这里的游戏是 {存档系统.游戏版本} 版"], 环境.提示);
    }

    [Fact]
    public void 写不进磁盘_旧树回来()
    {
        快捷_货币.铜币 = 500;
        string? 云端 = 存档.导出云存档Json();
        快捷_货币.铜币 = 1;
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        Assert.False(存档.导入云存档Json(云端));
        Assert.Equal(1, 快捷_货币.铜币);
        Assert.True(存档.存档可读写);
        Assert.Equal(["磁盘读写出了错"], 环境.提示);
    }

    [Fact]
    public void 本机存档全坏了_云端的能救回来()
    {
        快捷_货币.铜币 = 500;
        string 云端 = 存档.导出云存档Json()!;
        App.End();
        foreach (string 名 in 环境.文件名) File.WriteAllText(环境.路径(名), "坏了");

        存档系统 锁定的 = 环境.启动();
        环境.经过(1);
        // A failed rescue must leave the system locked but still able to accept the next attempt.
        Assert.False(锁定的.导入恢复云存档Json("{}", out string? 错误));
        Assert.NotEmpty(错误!);
        Assert.Equal(存档加载状态.失败锁定, 锁定的.加载状态);

        Assert.True(锁定的.导入恢复云存档Json(云端, out _));
        App.End();
        Assert.Equal(500, 环境.启动().数据!.货币.铜币);
    }
}
