using Ink;

namespace 青砚山;

/// <summary>趁玩家还在看标题，把读存档先走一遍，进游戏就快。</summary>
public sealed class 部件预备 : Behaviour
{
    protected override void OnFirstFrame()
    {
        if (Screen.Watched) 协程运行器.运行协程(先走一遍());
    }

    static IEnumerator<Wait> 先走一遍()
    {
        // 头一幅画面先出来
        yield return Wait.NextFrame;
        yield return Wait.For(Task.Run(存档Json.先走一遍));
    }
}
