/*
 * Warms up configuration, save JSON and panels on a background thread while the title is showing,
 * then starts a loop that gives memory back. Both are skipped when Screen.Watched is false.
 */
using Ink;

namespace 青砚山;

/// <summary>趁玩家还在看标题，把进游戏要读的先读一遍：头一回要现编上千个方法。各个面板的文件也读好，打开就快。</summary>
public sealed class 部件预备 : Behaviour
{
    protected override void OnFirstFrame()
    {
        // 头一幅画面先出来
        if (!Screen.Watched) return;
        After(0, static () => Task.Run(先读一遍));
        协程运行器.运行协程(不时还地方());
    }

    /// <summary>看过的页、打过的敌人，图丢掉了，地方也还给电脑。</summary>
    static IEnumerator<Wait> 不时还地方()
    {
        while (true)
        {
            yield return Wait.RealSeconds(120);
            // Waits for the task to finish before the next 120 seconds begin, so two runs cannot
            // overlap.
            yield return Wait.For(Task.Run(Memory.GiveBack));
        }
    }

    static void 先读一遍()
    {
        存档系统.载入配置表();
        存档Json.先走一遍();
        foreach (string 面板 in (string[])["预制体/场景/主场景", "预制体/战斗/战斗", 底部按钮.菜单, .. 界面名录.全部预制体]) Panels.Prepare(面板);
        foreach (string 名称 in 特效.全部) Panels.Prepare(特效.文件夹 + 名称);
    }
}
