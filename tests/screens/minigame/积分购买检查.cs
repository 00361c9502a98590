/*
 * Checks that points spent on the server turn into goods exactly once, whatever fails on the way.
 * Fixed replies stand in for the pending list, the purchase and its confirmation, while other
 * addresses use the built-in server. The order under test is grant, save to disk, then confirm: a
 * purchase that was not saved must not be confirmed, and one that was saved but not confirmed must
 * not be granted again. The constructor logs in first, and its callback fails the test on any
 * error.
 */
using System.Text.Json;
using Ink;

namespace 青砚山.检查;

public sealed class 积分购买检查 : IDisposable
{
    const string 积分 = 本机服务器.地址 + "/guessword/api/v1/points/purchases/";

    /// <summary>
    /// A consistent purchase: 3 pieces at 10 points make 30, in catalog version 1. Its id holds a
    /// slash and a non-ASCII character to exercise escaping in the confirmation address.
    /// </summary>
    static readonly 小游戏积分购买响应 好的 = new("甲/1", "enhancement_stone", 3, 10, 30, 1, 0);

    readonly 界面环境 环境 = new();
    /// <summary>
    /// Confirming removes nothing from this list, so each query offers old purchases again; null
    /// entries stand for damaged ones.
    /// </summary>
    readonly List<小游戏积分购买响应?> 待领 = [];
    int 确认状态 = 200;
    HttpReply 购买答复 = new(200, JsonSerializer.Serialize(好的));

    public 积分购买检查()
    {
        Http.Script!.On(积分 + "pending", _ => new(200, JsonSerializer.Serialize(new 小游戏积分待处理响应([.. 待领]))))
            .On(积分, _ => new(确认状态, "{}"))
            .On(积分[..^1], _ => 购买答复)
            .On(本机服务器.地址, 本机服务器.回答);
        协程运行器.运行协程(云存档Api客户端.确保登录(Assert.Null));
        环境.经过(0.2);
    }

    public void Dispose() => 环境.Dispose();

    /// <summary>补发之后有几个强化石。</summary>
    int 处理待发放购买()
    {
        小游戏积分购买.处理待发放购买();
        环境.经过(0.5);
        return 快捷_物品.获取物品数量(物品编号.强化石);
    }

    /// <summary>
    /// Takes the path segment just before /ack, still escaped. An unescaped slash in the id would
    /// split it and leave only "1" here.
    /// </summary>
    string[] 确认过的 => [.. Http.Script!.Calls.Where(static 问 => 问.Address.AbsolutePath.EndsWith("/ack")).Select(static 问 => 问.Address.AbsolutePath.Split('/')[^2])];

    [Fact]
    public void 列出几遍也只发一次_确认丢了下回再确认()
    {
        Assert.True(环境.存档.小游戏积分商店.确保集合完整性已迁移()); // 和读来的存档一样签过名
        // The same id twice and a null still give 3 stones. Next time id 2 adds 3 more, making 6,
        // though the first purchase is still listed.
        待领.AddRange([好的, null, 好的]);
        确认状态 = 500;
        Assert.Equal(3, 处理待发放购买());
        确认状态 = 200;
        待领.Add(好的 with { purchase_id = "2" });
        Assert.Equal(6, 处理待发放购买());
        // Distinct is needed because the first purchase is confirmed again after its 500.
        Assert.Equal(["%E7%94%B2%2F1", "2"], 确认过的.Distinct());
        存档核对.完好();
    }

    /// <summary>商店等着这句话，才让人接着买。</summary>
    [Theory]
    [InlineData("买不到", "操作太频繁，请稍后再试")]
    [InlineData("不认识", "发现无法识别的服务器商品，未确认领取")]
    [InlineData("存不下", "本地保存失败，购买会在下次打开时补领")]
    [InlineData("确认丢了", "商品已保存，服务器确认失败，将自动重试")]
    public void 出了什么事_都有个说法(string 事, string 说法)
    {
        if (事 == "买不到") 购买答复 = new(429, "");
        if (事 == "不认识") 购买答复 = new(200, JsonSerializer.Serialize(好的 with { catalog_version = 2 }));
        if (事 == "存不下") Disk.BeforeStep = static _ => throw new IOException("磁盘满了");
        if (事 == "确认丢了") 确认状态 = 500;
        string? 听到 = null;
        小游戏积分购买.购买(小游戏积分商品配置.商品目录[1], 3, (_, _, 话) => 听到 = 话);
        环境.经过(0.5);
        // Cleared before the assertion, so the simulated disk failure does not outlast this test.
        Disk.BeforeStep = null;
        Assert.Equal(说法, 听到);
    }

    [Fact]
    public void 对不上目录的不发也不确认()
    {
        // Each entry breaks one rule. Zero pieces for 0 points and 10001 for 100010 multiply
        // correctly, so only the limit on quantity can refuse them.
        待领.AddRange([好的 with { product_id = "没有" }, 好的 with { catalog_version = 2 }, 好的 with { points_cost = 3 }, 好的 with { unit_points_cost = 1 },
            好的 with { quantity = 0, points_cost = 0 }, 好的 with { quantity = 10001, points_cost = 100010 }, 好的 with { purchase_id = "" },
            // 存档装不下的编号：收了它，下次读档就会当成坏档
            好的 with { purchase_id = new string('1', 129) }, 好的 with { purchase_id = "1 " }]);
        Assert.Equal(0, 处理待发放购买());
        Assert.Empty(确认过的);
    }

    [Fact]
    public void 没存成就不算_下回再领()
    {
        待领.Add(好的);
        Disk.BeforeStep = static _ => throw new IOException("磁盘满了");
        // Zero means the stones were taken back from memory too, not merely left off the disk.
        Assert.Equal(0, 处理待发放购买());
        Disk.BeforeStep = null;
        Assert.Empty(确认过的);
        Assert.Equal(3, 处理待发放购买());
    }
}
