/*
 * Watches once a second for equipment that did not fit into the bag and tells the player when the
 * battle screen is in view. 弹窗 holds the open dialog: while it lives its text is updated, and once
 * it is gone 说完了 is called.
 */
using Ink;

namespace 青砚山;

/// <summary>背包满了，新掉的只好分解：玩家回到战斗画面时告诉他，带他去腾地方。他不在，就一直等着，件数接着数；丢得更多更好了，再说一次。</summary>
public sealed class 满包提醒 : Behaviour
{
    限速 看一眼 = new(1);
    确认弹窗? 弹窗;

    static 装不下的装备? 装不下的 => 快捷_装备.当前数据?.装不下的;

    protected override void OnUpdate()
    {
        if (!看一眼.放行()) return;
        // 不论怎样关掉的，都算说过
        if (弹窗 != null && !弹窗.IsAlive())
        {
            // Clearing the field makes 说完了 run once per dialog. It runs before 该说 is read below,
            // so news just told is not judged by its old state.
            弹窗 = null;
            装不下的?.说完了();
        }
        if (装不下的 is not { 该说: true } 这些) return;
        if (弹窗.IsAlive()) 弹窗.设置消息(说(这些));
        else if (!UI管理器.是否有遮挡战斗的页面打开 && 战斗场景载入.实例 is { 借出中: false }) 告诉他(这些);
    }

    static string 说(装不下的装备 这些) =>
        $"有{这些.件数}件装备装不下，已经分解了。\n最好的是{这些.最好的!.全称}。\n腾出地方，以后掉的才留得住。";

    void 告诉他(装不下的装备 这些)
    {
        弹窗 = UI管理器.显示确认弹窗(说(这些), 去整理, 取消回调: static () => { }, 标题: "背包满了");
        弹窗?.确定按钮!.Label!.Value = "去整理";
        弹窗?.取消按钮!.Label!.Value = "知道了";
    }

    /// <summary>打开背包，上面是分解设置。</summary>
    static void 去整理()
    {
        UI管理器.UI场景!.Find<Toggle>("顶层/底部切换栏背景图/1")!.On = true;
        装备分解面板.打开();
    }
}
