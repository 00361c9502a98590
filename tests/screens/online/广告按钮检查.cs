/*
 * Follows the double-reward buttons beside the currencies, from the press through the confirmation
 * and the finished video to the icon and red dot. The buttons catch up with the save as time
 * passes, hence the waits of 1.1 seconds before looking.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 广告按钮检查 : IDisposable
{
    const string 按钮 = "中层/货币/铜币/广告双倍按钮";

    readonly 界面环境 环境 = new();
    readonly 假视频 视频 = new();

    public void Dispose() => 环境.Dispose();

    [Fact]
    public void 先问一句_看完就换成上升的样子_再点只说已经有了()
    {
        广告服务入口.服务 = 视频;
        Node 上升 = UI管理器.UI场景!.Find(按钮 + "/圈/上升")!;

        环境.按(按钮);
        // The first press only opens the confirmation; no video has been played yet.
        Assert.Equal((0, false), (视频.放过, 上升.Active));
        环境.按("确认弹窗/面板/按钮/确定");
        视频.放完(true);
        环境.经过(1.1);
        Assert.Equal((true, 2f), (上升.Active, 广告奖励系统.铜币收益独立倍率));

        环境.按(按钮);
        Assert.Equal("今日铜币收益翻倍效果已激活", 环境.提示[^1]);
        Assert.Null(Scene.Find<确认弹窗>());

        // Switching the doubling off in the save shows that the icon follows the stored state, not
        // the earlier click.
        存档系统.实例!.执行立即保存事务(static () => 快捷_存档.存档.通用.铜币收益双倍已激活 = false, null);
        环境.经过(1.1);
        Assert.False(上升.Active);
    }

    /// <summary>妖晶没有翻倍这回事，看完了也还是加号。</summary>
    [Fact]
    public void 今天还能看就亮着红点_看完就灭()
    {
        Node 圈 = UI管理器.UI场景!.Find("中层/货币/妖晶/广告双倍按钮/圈")!;
        环境.经过(1.1);
        Assert.True(圈.Find("红点")!.Active);
        快捷_存档.存档.通用.今日妖晶广告次数 = 广告奖励系统.获取每日上限(广告位.妖晶);
        环境.经过(1.1);
        Assert.Equal((false, true, false), (圈.Find("红点")!.Active, 圈.Find("文本")!.Active, 圈.Find("上升")!.Active));
    }
}
