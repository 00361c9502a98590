/*
 * Shows the update panel according to the state the update service holds. 留意新版, called from
 * OnCreated, subscribes and draws once; later events and the dismiss button redraw through 刷新更新面板.
 */
using Ink;

namespace 青砚山;

/// <summary>有新版就告诉玩家；非更新不可的关不掉。</summary>
public sealed partial class 游戏入口按钮
{
    /// <summary>
    /// Revision the player last waved away; -1 until then.
    /// </summary>
    int 已忽略普通更新修订号 = -1;

    public Node 强制更新面板 { get; set; } = null!;
    public Text 游戏版本文本 { get; set; } = null!;
    public Text 更新内容文本 { get; set; } = null!;
    public Button 前往更新按钮 { get; set; } = null!;
    public Button 下次再说按钮 { get; set; } = null!;

    void 留意新版()
    {
        前往更新按钮.Clicked = 游戏更新配置服务.前往更新;
        下次再说按钮.Clicked = 忽略本次普通更新;
        游戏更新配置服务.状态已更新 += 刷新更新面板;
        游戏更新配置服务.确保初始化();
        刷新更新面板();
    }

    void 忽略本次普通更新()
    {
        已忽略普通更新修订号 = 游戏更新配置服务.当前配置修订号;
        刷新更新面板();
    }

    void 刷新更新面板()
    {
        游戏更新状态 状态 = 游戏更新配置服务.当前状态;
        下次再说按钮.Node.Active = 状态 == 游戏更新状态.普通更新;
        // A forced update ignores the dismissal. For an ordinary one, dismissing revision 7 hides
        // the panel until the service reports another revision, such as 8.
        强制更新面板.Active = 状态 == 游戏更新状态.强制更新 || (状态 == 游戏更新状态.普通更新 && 已忽略普通更新修订号 != 游戏更新配置服务.当前配置修订号);
        游戏版本文本.Value = $"当前游戏版本：{App.Version}\n游戏最新版本：{游戏更新配置服务.最新版本名称}";
        更新内容文本.Value = "更新内容：\n" + 游戏更新配置服务.更新内容;
    }

    /// <summary>离开一阵回来，也许已经有了新版。</summary>
    protected override void OnReturn() => 游戏更新配置服务.刷新远程配置();
}
