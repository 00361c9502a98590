/*
 * Runs coroutines for static code on one kept node, made on first use.
 */
using Ink;

namespace 青砚山;

/// <summary>给没有自己场景物体的静态服务运行协程，换场景也不中断。</summary>
public static class 协程运行器
{
    static 协程运行组件? 运行组件;

    public static Routine 运行协程(IEnumerator<Wait> 步骤)
    {
        // True for null and for a destroyed component alike, so a lost runner is replaced.
        if (运行组件 is not { Destroyed: false })
            运行组件 = Scene.Keep(new Node("【静态协程运行器】")).Add<协程运行组件>();
        return 运行组件.Run(步骤);
    }

    sealed class 协程运行组件 : Behaviour;
}
