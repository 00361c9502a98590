/*
 * Claims stage-clear rewards on a fresh save that has reached stage 30, then compares the returned
 * list, the item counts and the save itself.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 通关奖励检查 : IDisposable
{
    readonly 存档环境 环境 = new();
    readonly 存档系统 存档;

    public 通关奖励检查()
    {
        存档 = 环境.启动();
        存档.数据!.通关到(30);
    }

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 领高的_低的一起到手_各领一次()
    {
        Assert.True(通关奖励系统.是否有可领取奖励());
        List<奖励数据> 所得 = 通关奖励系统.领取所有可领取奖励();

        // 一、五、十、十五、二十五关五份合在一起
        Assert.Equal((360, 6, 5), (快捷_物品.获取物品数量(物品编号.强化石), 快捷_物品.获取物品数量(物品编号.特大妖晶袋子), 快捷_物品.获取物品数量(物品编号.破限石)));
        Assert.All(所得, 一份 => Assert.Equal(一份.数量, 快捷_物品.获取物品数量(一份.ID)));
        Assert.False(通关奖励系统.是否有可领取奖励());
        Assert.Empty(通关奖励系统.领取所有可领取奖励());
        Assert.Empty(通关奖励系统.领取奖励(25));
        Assert.Empty(通关奖励系统.领取奖励(5));
        // Stage 51 lies beyond the 30 reached, so nothing comes back, just as for stages already
        // claimed.
        Assert.Empty(通关奖励系统.领取奖励(51));
        Assert.Equal(360, 快捷_物品.获取物品数量(物品编号.强化石));
        存档核对.完好();
    }

    [Fact]
    public void 存不下就都不算领()
    {
        // Every disk step fails until this is cleared, so the claim has to be undone; the last
        // claim shows stage 5 was not used up.
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        Assert.Empty(通关奖励系统.领取奖励(5));
        Disk.BeforeStep = null;

        Assert.Equal(["通关奖励保存失败，领取已撤销"], 环境.提示);
        Assert.Equal(0, 快捷_物品.获取物品数量(物品编号.强化石));
        Assert.NotEmpty(通关奖励系统.领取奖励(5));
    }
}
