/*
 * Opens the stage list from the side button, picks a stage to fight and looks into the drops of
 * another. The constructor prepares the save and the server time before anything is pressed.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>像玩家那样，从侧边的圆章走进去，一处处按过来。</summary>
public sealed class 主线面板检查 : IDisposable
{
    const long 现在 = 1_800_000_000;

    readonly 战斗环境 环境 = new();

    public 主线面板检查()
    {
        // The reply is in milliseconds, so three zeros follow the seconds of 现在.
        Http.Script!.On(服务地址.美团时间, new HttpReply(200, $$"""{"data":"{{现在}}000"}"""));
        游戏数据 树 = 环境.存档;
        // Twelve cleared stages open the 13th and keep the 14th locked.
        for (int 关卡 = 1; 关卡 <= 12; 关卡++) 树.记录安全最快通关时长(关卡, 10);
        (树.通用.离线关卡, 树.通用.离线关卡开始时间戳) = (12, 现在 - 3600);
    }

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// Takes the last active button of that name under the middle layer, and throws if there is
    /// none.
    /// </summary>
    static Node 面板(string 名) => UI管理器.中层!.GetAllBelow<Button>().Last(钮 => 钮.Node.Name == 名 && 钮.Node.ActiveInScene).Node;

    void 按(Node 节点)
    {
        Input.Press(节点);
        环境.经过(0.5);
    }

    void 按(string 名) => 按(面板(名));
    void 确定() => 按(UI管理器.UI场景!.GetBelow<确认弹窗>()!.确定按钮!.Node);

    [Fact]
    public void 挑一关去打_再换一关挂机()
    {
        按("关卡选择按钮");
        Assert.False(面板("第14关").Get<Button>()!.Interactable);
        按("第13关");
        确定();
        Assert.Equal(13, 环境.存档.通用.当前战斗关卡);
        Assert.Equal("第13关(1/7)", new 主线战斗流程适配器().说(适配器 => { 适配器.初始化(); return 适配器.关卡文本; }));

        按(面板("第12关").Find("掉落详情按钮")!);
        Assert.Equal("第12关", UI管理器.中层!.GetBelow<关卡掉落详情面板>()!.关卡文本.Value);
    }
}
