/*
 * Checks the profile panel's totals against extreme save data, and that the avatar follows the
 * latest account even when a picture is missing or slow.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 个人信息检查 : IDisposable
{
    const string 头像 = "https://avatar.test/";

    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 点左上角的自己_看到一路走来()
    {
        锁妖塔类 妖灵 = 锁妖塔表.全部[0];
        // The owned count is cut to the entry's own limit, and the unknown id -5 adds nothing.
        环境.存档.锁妖塔.已拥有.AddRange([new() { id = 妖灵.id, 数量 = int.MaxValue }, new() { id = -5, 数量 = 9 }]);
        // The sum is 2147483648, one more than an int can hold, so the total has to be added up in
        // a wider type.
        环境.存档.丹药.已炼制.AddRange([new() { 炼制次数 = int.MaxValue }, new() { 炼制次数 = 1 }]);
        环境.按("中层/用户信息");
        个人信息面板 面板 = Scene.Find<个人信息面板>()!;
        Assert.Equal($"0件\n2147483648次\n{妖灵.数量上限}只", 面板.收藏统计.Find<Text>("数")!.Value);
    }

    [Fact]
    public void 头像只认最后一个账号的()
    {
        byte[] 图 = Resources.Bytes("图标/货币/铜币.webp")!;
        Http.Script!.On(头像 + "yes", _ => new() { Body = new MemoryStream(图) }).On(头像 + "slow", HttpReply.Silence);
        Image 头像图标 = UI管理器.UI场景!.Find<Image>("中层/用户信息/头像/圆框/头像图标")!;

        foreach ((string? 地址, bool 有图) in new[] { (头像 + "yes", true), (头像 + "no", false), (头像 + "slow", false), (头像 + "yes", true), (null, false) })
        {
            游戏账户状态.设置("甲", 地址);
            // Up to 100 rounds give both real time and game time to loading; the loop ends as soon
            // as the icon matches what is expected.
            for (int i = 0; i < 100 && 头像图标.Sprite != null != 有图; i++)
            {
                Thread.Sleep(1);
                环境.经过(0.05);
            }
            Assert.Equal(有图, 头像图标.Sprite != null);
        }
    }
}
