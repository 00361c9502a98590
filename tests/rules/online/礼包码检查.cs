/*
 * Exercises the game's own gift codes from redeeming through delivery to acknowledgement,
 * including recovery of gifts that the save has forgotten. A code goes out through 环境.兑换, and
 * 同步待领取 later asks the server for grants still pending. Lost replies, restarts, old save files and
 * imported cloud saves are combined with these two calls. The repeated expectation is that 开山
 * brings (300, 100) exactly once, which 有 reads straight from the player's balances.
 */
using System.Text.Json;
using Ink;

namespace 青砚山.检查;

public sealed class 礼包码检查 : IDisposable
{
    const string 开山 = "青砚开山";

    readonly 服务器环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static (long 妖晶, int 强化石) 有 => (快捷_货币.妖晶, 快捷_物品.获取物品数量(物品编号.强化石));

    [Fact]
    public void 一个码只能兑一次()
    {
        Assert.Equal((true, "兑换成功，奖励已发放"), 环境.兑换(开山));
        Assert.Equal((300, 100), 有);
        Assert.Equal([奖励.妖晶, 奖励.物品, 奖励.物品], 环境.看到的.Select(static 份 => 份.奖励类型));
        Assert.Equal((false, "您已兑换过该礼包"), 环境.兑换(开山));
        Assert.Equal((false, "兑换码无效"), 环境.兑换("开山"));
        Assert.Equal((300, 100), 有);
        存档核对.完好();
        // 行.Contains is passed as the test for each session token, so a log line holding any one
        // of them fails.
        Assert.DoesNotContain(环境.日志, 行 => 环境.令牌们.Any(行.Contains));
    }

    [Theory]
    [InlineData("redeem", 1, true)]
    [InlineData("redeem", 2, false)]
    [InlineData("/ack", 9, true)]
    public void 答复丢在路上_照样领到_也只领一份(string 丢的, int 次数, bool 当时就成)
    {
        环境.丢掉答复(丢的, 次数);
        Assert.Equal(当时就成, 环境.兑换(开山).成功);
        Assert.Equal((300, 100), 有);
        // Retries must repeat the same request text, so one distinct text remains however many
        // were sent.
        Assert.Single(环境.问过("redeem").Select(static 问 => 问.Text).Distinct());

        // A count of zero makes the new handler return null for every request, which ends the
        // losses before the restart.
        环境.丢掉答复("", 0);
        环境.启动();
        环境.等(自建CDK客户端.同步待领取());
        Assert.Equal((300, 100), 有);
    }

    [Fact]
    public void 从头玩起_领过的礼包都补回来_一起摆出来()
    {
        环境.兑换(开山);
        环境.兑换("提灯夜行");
        环境.另开新档();
        Assert.Equal((300, 100), 有);
        // The restart set the count to zero, so 1 means both old gifts were shown in a single
        // panel.
        Assert.Equal(1, 环境.奖励面板数);
        Assert.Equal((2, false), (环境.存档.自建CDK.已处理奖励.Count, 环境.存档.自建CDK.新档历史奖励待恢复));
        存档核对.完好();
    }

    [Fact]
    public void 主存档坏了换上备份_那以后兑换的补回来()
    {
        环境.兑换(开山);
        string 主档 = Path.Combine(存档系统.实例!.存档目录!, "game_save.dat");
        App.End();
        // Written after App.End, so the shutdown cannot save over the damage; the next start has
        // to fall back on the backup.
        File.WriteAllText(主档, "坏了");
        环境.启动();
        Assert.NotNull(存档系统.实例!.换上的备份);
        Assert.Equal((300, 100), 有);
    }

    [Fact]
    public void 自己放回从前留着的存档_那以后兑换的还领得到_只领一次()
    {
        string 主档 = Path.Combine(存档系统.实例!.存档目录!, "game_save.dat");
        // Read before redeeming, so this copy knows nothing of the gift the server has already
        // granted.
        byte[] 留着的 = File.ReadAllBytes(主档);
        环境.兑换(开山);
        App.End();
        File.WriteAllBytes(主档, 留着的);
        环境.启动();
        for (int 次 = 0; 次 < 2; 次++) 环境.等(自建CDK客户端.同步待领取());
        Assert.Equal((300, 100), 有);
    }

    [Fact]
    public void 读回从前的云存档_那以后兑换的补回来_只补一次()
    {
        环境.兑换("提灯夜行");
        string 从前 = 存档系统.实例!.导出云存档Json()!;
        环境.兑换(开山);
        Assert.True(存档系统.实例.导入云存档Json(从前));
        // The imported save holds only the other code, so the balances drop to zero until the sync
        // restores 开山.
        Assert.Equal((0, 0), 有);
        环境.等(自建CDK客户端.同步待领取());
        Assert.Equal((300, 100), 有);
        // The 10 scrolls came with the older save; staying at 10 shows the sync did not pay that
        // gift again.
        Assert.Equal((10, false), (快捷_物品.获取物品数量(物品编号.神迹加速卷), 环境.存档.自建CDK.新档历史奖励待恢复));
        存档核对.完好();
    }

    [Fact]
    public void 兑换了当时就确认()
    {
        // Pending queries fail, so the acknowledgement counted below must come from the redeem
        // itself.
        环境.抢答 = static 问 => 问.Address.AbsolutePath.Contains("pending") ? new(500) : null;
        环境.兑换(开山);
        Assert.Single(环境.问过("/ack"));
    }

    [Theory]
    [InlineData("甲 乙 甲", 3)]
    [InlineData("甲 甲", 2)]
    [InlineData("", 1)]
    public void 翻来翻去的页_翻到重复就停(string 各页的下一页, int 翻了)
    {
        // Each page hands out the next cursor and claims there is more. For 甲 乙 甲 the third page
        // repeats a cursor already seen, so paging stops after 3 requests; asking once more would
        // make Dequeue throw on an empty queue.
        Queue<string> 下一页 = new(各页的下一页.Split(' '));
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("pending") ? 服务器环境.Json(new { ok = true, items = Array.Empty<object>(), has_more = true, next_cursor = 下一页.Dequeue() }) : null;
        int 原来 = 环境.问过("pending").Length;
        环境.等(自建CDK客户端.同步待领取());
        Assert.Equal(翻了, 环境.问过("pending").Length - 原来);
    }

    [Fact]
    public void 答复到时换了账号_什么也不发()
    {
        string? 存档 = null;
        环境.抢答 = 问 =>
        {
            if (!问.Address.AbsolutePath.Contains("redeem")) return null;
            存档 = 存档系统.实例!.导出云存档Json();
            // The account is cleared before the server answers, so its valid grant arrives for a
            // player who has left.
            Tap账户临时数据.清除();
            return null;
        };
        Assert.False(环境.兑换(开山).成功);
        Assert.Empty(环境.看到的);
        // Shows the redeem request really was sent; without it the test would also pass if the
        // exchange failed earlier.
        Assert.NotNull(存档);
    }

    // 长到存档装不下：收了它，下次读档就会当成坏档。
    const string 五十 = "01234567890123456789012345678901234567890123456789", 长编号 = 五十 + 五十 + 五十;
    const string 铜币一百 = """{"type":"currency","id":"copper","amount":100}""";

    [Theory]
    [InlineData(铜币一百, null)]
    [InlineData("""{"type":"item","id":134,"amount":10000001}""", "物品奖励无效")]
    [InlineData("""{"type":"currency","id":"Copper","amount":1}""", "货币奖励ID无效")]
    [InlineData("""{"type":"currency","id":"copper","amount":"5"}""", "奖励数据无效")]
    [InlineData("""{"type":"equipment","id":1,"amount":1}""", "奖励类型无效")]
    [InlineData(铜币一百 + """,{"type":"item","id":99999,"amount":1}""", "奖励保存失败，请稍后重试")]
    [InlineData("", "奖励协议不受支持")]
    [InlineData(铜币一百, "奖励数据校验失败", "g", "改过")]
    [InlineData(铜币一百, "奖励协议不受支持", 长编号)]
    public void 服务器给的不对_一样也不收(string 奖励, string? 错误, string 编号 = "g", string? 哈希 = null)
    {
        // Unless a case supplies its own hash, the matching one is computed from the same rewards,
        // so a bad amount or type is refused for that reason and not for a wrong hash.
        哈希 ??= 自建CDK客户端.计算奖励哈希(JsonSerializer.Deserialize<CDK奖励项[]>($"[{奖励}]")!);
        string 发放 = $$"""{"ok":true,"grant_id":"{{编号}}","grant_version":1,"rewards_hash":"{{哈希}}","rewards":[{{奖励}}]}""";
        环境.抢答 = 问 => 问.Address.AbsolutePath.Contains("redeem") ? new(200, 发放) : null;
        long 原有 = 快捷_货币.铜币;
        Assert.Equal((错误 == null, 错误 ?? "兑换成功，奖励已发放"), 环境.兑换("任意"));
        // In the case with a valid 100 copper followed by an unknown item, the gain must still be
        // 0: rewards are taken all together or not at all.
        Assert.Equal(错误 == null ? 100 : 0, 快捷_货币.铜币 - 原有);
        Assert.Equal(错误 == null ? 1 : 0, 环境.存档.自建CDK.已处理奖励.Count);
        存档核对.完好();
    }

    [Fact]
    public void 奖励哈希和服务器算的一样()
    {
        // Pins the hash of an empty list; a change in how rewards are written out before hashing
        // shows up here.
        Assert.Equal("4f53cda18c2baa0c0354bb5f9a3ecbe5ed12ab4d8e11ba873c2f11161202b945", 自建CDK客户端.计算奖励哈希([]));
        // 各项照字母排，数目照收到的样子
        Assert.Equal("0c5e9208a147081d80c292d1a6a471804b0ec8eccbc50fa82d2c6f35b9f8787b", 自建CDK客户端.计算奖励哈希(JsonSerializer.Deserialize<CDK奖励项[]>("""[{"type":"currency","id":"copper","amount":100},{"type":"item","id":134,"amount":3}]""")!));
    }
}
