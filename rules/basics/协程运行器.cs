/*
 * Runs coroutines on one shared host node, which 运行协程 creates on first use and creates again if it
 * is no longer alive. 稍后退出游戏 goes through the same path.
 */
using Ink;

namespace 青砚山;

/// <summary>给没有场景对象的服务跑协程；换场景也不断。</summary>
public static class 协程运行器
{
    sealed class 协程运行组件 : Behaviour;

    static 协程运行组件? 运行组件;

    public static Routine 运行协程(IEnumerator<Wait> 步骤)
    {
        if (!运行组件.IsAlive()) 运行组件 = Scene.Keep(new Node("【静态协程运行器】")).Add<协程运行组件>();
        return 运行组件.Run(步骤);
    }

    /// <summary>留一秒给玩家看最后一句话。</summary>
    public static void 稍后退出游戏()
    {
        运行协程(等着退出());

        static IEnumerator<Wait> 等着退出()
        {
            yield return Wait.RealSeconds(1);
            App.Quit();
        }
    }
}
