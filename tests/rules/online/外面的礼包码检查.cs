/*
 * Redeems codes from an external gift service whose replies are scripted by each test. 兑换 submits
 * the code, lets half a second pass and returns the last notice shown, while 有 reads the two
 * balances the rewards would change. The failure tests switch Disk.BeforeStep or the account from
 * inside the reply, so trouble starts only once the service has accepted the code.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 外面的礼包码检查 : IDisposable
{
    const string 服务 = "https://gifts.test";

    readonly 服务器环境 环境 = new();
    Func<HttpReply> 答复 = () => HttpReply.Unreachable;

    public 外面的礼包码检查()
    {
        程序设置.礼包码服务 = 服务;
        // The lambda looks up 答复 on each request, so a test can swap the reply after construction.
        环境.网络.On(服务, _ => 答复());
    }

    public void Dispose()
    {
        // The service address is a static setting and would otherwise carry over into later tests.
        程序设置.礼包码服务 = "";
        环境.Dispose();
    }

    static HttpReply 给(string 内容) => 服务器环境.Json(new { success = true, error = 0, content = 内容 });

    string 兑换()
    {
        兑换码.开始兑换(" LIBAO ");
        环境.经过(0.5);
        return 环境.提示[^1];
    }

    static (long, int) 有 => (快捷_货币.妖晶, 快捷_物品.获取物品数量(物品编号.强化石));

    const string 两样 = """[{"name":" 妖晶 ","number":50},{"name":"强化石","number":3}]""";

    [Theory]
    [InlineData(两样, 50, 3, "兑换奖励已发放")]
    [InlineData("""[{"name":"妖晶","number":50},{"name":"没听说过","number":3}]""", 0, 0, "兑换成功，但未获取到奖励数据")]
    [InlineData("""[{"name":"妖晶","number":0}]""", 0, 0, "兑换成功，但未获取到奖励数据")]
    [InlineData("[{", 0, 0, "兑换成功，但未获取到奖励数据")]
    public void 认得出的才发_一份认不出整批不收(string 内容, long 妖晶, int 强化石, string 说的)
    {
        答复 = () => 给(内容);
        Assert.Equal(说的, 兑换());
        Assert.Equal((妖晶, 强化石), 有);
        // The service says yes again to the same code, yet the balances must not move.
        兑换();
        Assert.Equal((妖晶, 强化石), 有);
        存档核对.完好();
    }

    [Fact]
    public void 存不下就先欠着_下次补发_只发一遍()
    {
        答复 = () =>
        {
            Disk.BeforeStep = static _ => throw new IOException("磁盘已满");
            return 给(两样);
        };
        Assert.Equal("兑换成功，奖励已进入待补发队列，请稍后重试", 兑换());
        Disk.BeforeStep = null;
        Assert.Equal((0, 0), 有);

        环境.启动();
        答复 = () => 服务器环境.Json(new { success = false, error = 100017 });
        // 欠着的存得下，发出去的存不下
        Disk.BeforeStep = static _ =>
        {
            // Fails only once a completed record is in the save. The debt itself can therefore be
            // stored, while paying it out cannot and must be rolled back to (0, 0).
            if (存档系统.实例!.数据!.兑换码补发.已完成记录ID.Count > 0) throw new IOException("磁盘已满");
        };
        Assert.Equal("您已兑换过此礼包", 兑换());
        Assert.Contains("待补发奖励暂未成功，请稍后重试", 环境.提示);
        Assert.Equal((0, 0), 有);

        Disk.BeforeStep = null;
        Assert.Equal("您已兑换过此礼包", 兑换());
        兑换();
        Assert.Equal((50, 3), 有);
        存档核对.完好();
    }

    [Fact]
    public void 答复到时换了账号_记在原来的账号名下()
    {
        答复 = () =>
        {
            // The account is gone before the reply is read, so the reward is recorded as owed; the
            // restart logs back in and the payout finds it.
            Tap账户临时数据.清除();
            return 给(两样);
        };
        Assert.Equal("兑换成功，账号已切换；奖励已记录，切回原账号后补发", 兑换());
        环境.启动();
        Assert.True(兑换码.尝试补发待处理奖励());
        Assert.Equal((50, 3), 有);
    }
}
