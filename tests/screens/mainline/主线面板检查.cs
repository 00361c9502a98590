/*
 * Visits the main line panels opened from the side buttons: stage selection, drop details, offline
 * income and clear rewards. The constructor answers the time request with a fixed moment, records
 * clears for stages 1 to 12 and sets an offline run that began an hour earlier, so the results do
 * not depend on the real clock. 打开 enters a panel, and 按并确定 handles choices that ask for
 * confirmation.
 */
using Ink;
using static 青砚山.检查.界面环境;

namespace 青砚山.检查;

/// <summary>过了十二关的玩家，从侧边的圆章走进主线的几个面板。</summary>
public sealed class 主线面板检查 : IDisposable
{
    /// <summary>
    /// In seconds. The scripted reply adds three zeros, because the service reports milliseconds.
    /// </summary>
    const long 现在 = 1_800_000_000;

    readonly 界面环境 环境 = new();

    public 主线面板检查()
    {
        Http.Script!.On(程序设置.美团时间, new HttpReply(200, $$"""{"data":"{{现在}}000"}"""));
        for (int 关卡 = 1; 关卡 <= 12; 关卡++) 环境.存档.记录安全最快通关时长(关卡, 10);
        (通用.离线关卡, 通用.离线关卡开始时间戳) = (12, 现在 - 3600);
    }

    public void Dispose() => 环境.Dispose();

    通用数据基类 通用 => 环境.存档.通用;

    void 打开(string 圆章)
    {
        环境.按(侧栏 + 圆章);
        环境.经过(0.2);
    }

    void 按并确定(Node 节点)
    {
        环境.按(节点);
        环境.确定();
        环境.经过(0.5);
    }

    [Fact]
    public void 挑一关去打_看它掉什么_再换一关挂机()
    {
        打开("关卡选择按钮");
        关卡总面板脚本 总面板 = Scene.Find<关卡总面板脚本>()!;
        Node 卡片(int 关卡) => 总面板.关卡详情列表.Content!.Find($"第{关卡}关")!;
        关卡详情脚本 未到 = 卡片(14).Get<关卡详情脚本>()!;
        // With 12 cleared, 13 is the next to fight, so 14 can be neither fought nor set for
        // offline income, though its drops can be looked at.
        Assert.Equal((false, false, true), (未到.选定战斗关卡按钮.Interactable, 未到.选定离线关卡按钮.Interactable, 未到.掉落详情按钮.Interactable));
        Assert.Equal((false, true), (未到.铜币掉落文本.Node.ActiveInScene, 卡片(12).Get<关卡详情脚本>()!.铜币掉落文本.Node.ActiveInScene));

        // 开着的时候打到了后面十关，看的还是这一页；又过了一关
        通用.当前战斗关卡 = 21;
        环境.经过(0.1);
        // Clearing 13 unlocks 14 on the cards already open, without reopening the panel.
        环境.存档.记录安全最快通关时长(13, 10);
        环境.经过(1.1);
        Assert.Equal((true, "最快通关：10秒"), (未到.选定战斗关卡按钮.Interactable, 卡片(13).Get<关卡详情脚本>()!.最快通关时间文本.Value));

        // 问着的时候翻了页，答应的还是问的那一关
        环境.按(卡片(13));
        // Set directly, because the dialog covers the page and a press would not get through. The
        // answer still has to apply to stage 13.
        总面板.关卡分类列表.Find<Toggle>("1")!.On = true;
        环境.确定();
        环境.经过(0.5);
        Assert.StartsWith("第13关(1/", UI管理器.UI场景!.Find<Text>("中层/关卡/题/大关卡文本")!.Value);

        环境.按(总面板.关卡分类列表.Find("2")!);
        环境.按(卡片(12).Find("掉落详情按钮")!);
        Assert.Equal("第12关", Scene.Find<关卡掉落详情面板>()!.关卡文本.Value);
        环境.按(Scene.Find<关卡掉落详情面板>()!.炼丹材料掉落容器.Node.Children[1]);
        Assert.StartsWith("来源：", Scene.Find<物品详细面板>()!.物品来源文本.Value);
        环境.按空处();
        环境.按空处();

        环境.按(总面板.关卡分类列表.Find("1")!);
        按并确定(卡片(3).Find("离线按钮")!);
        // Changing the offline stage pays out the hour already earned, hence the reward panel, and
        // restarts the count from now.
        Assert.Equal((3, 现在), (通用.离线关卡, 通用.离线关卡开始时间戳));
        Assert.NotNull(Scene.Find<奖励脚本>());
        存档核对.完好();
    }

    [Fact]
    public void 一关的收获写成几行字()
    {
        string[] 各行 = 关卡详情脚本.获取掉落详情文本(12).Split('\n');
        Assert.Equal(["第12关掉落详情", "预计收益：", "138240铜币/小时", "4320内力精华/小时", "5760异宝碎片/小时", "白色命魂 132个/小时"], 各行[..6]);
        Assert.Equal(["Boss材料每次通关期望：", "赤芒草 0.01"], 各行[11..13]);
        // Zero and 1000 stay as digits. Above a hundred a lone unit takes 零, as in 一百零五, while 110
        // is written 一百十.
        Assert.Equal("0 七 十 十一 二十 九十九 一百 一百零五 一百十 一百十五 1000",
            string.Join(' ', new[] { 0, 7, 10, 11, 20, 99, 100, 105, 110, 115, 1000 }.Select(关卡详情脚本.数字转中文)));
    }

    [Fact]
    public void 领挂机收益_领通关奖励_领完红点就灭()
    {
        // A start just after the epoch guarantees income waiting to be claimed, so the dot is lit.
        通用.离线关卡开始时间戳 = 1;
        Assert.Equal((true, true), (功能红点.有("离线收益"), 功能红点.有("通关奖励")));
        打开("离线收益按钮");
        离线收益 面板 = Scene.Find<离线收益>()!;
        环境.按(面板.领取离线收益按钮.Node);
        // Both buttons lock as soon as one is pressed, so a second claim cannot start during the
        // first. The two-hour button returns once the reward is shown.
        Assert.Equal((false, false), (面板.领取离线收益按钮.Interactable, 面板.每日两小时离线收益按钮.Interactable));
        环境.经过(2);
        Assert.NotNull(Scene.Find<奖励脚本>());
        Assert.True(面板.每日两小时离线收益按钮.Interactable);
        环境.按空处();
        环境.按空处();

        打开("通关奖励按钮");
        环境.按(Scene.Find<通关奖励界面逻辑>()!.任务列表容器.Find("通关所需关卡_10/领取奖励按钮")!);
        Assert.Equal(10, 通用.已领取通关奖励大关卡);
        Assert.NotNull(Scene.Find<奖励脚本>());
        // Stages are cleared only to 12, so after the reward for 10 nothing is left to claim.
        Assert.False(功能红点.有("通关奖励"));
        存档核对.完好();
    }
}
