/*
 * Handles Esc for the whole run: the node is created after the first scene and kept across scenes.
 * Each press closes a layer if one is open; otherwise two presses within two seconds leave the
 * game.
 */
using Ink;

namespace 青砚山;

/// <summary>返回键就是键盘上的 Esc：先把开着的一层层关掉；什么也没开着，连按两次存好档退出。有它在，屏幕不会自己暗下去。</summary>
public sealed class 返回键退出游戏 : Behaviour
{
    const double 再次点击有效时间 = 2, 关层之后 = 1;

    /// <summary>
    /// Negative infinity makes the elapsed time infinite, so the first press cannot pass for a
    /// second one.
    /// </summary>
    double 上次点击时间 = double.NegativeInfinity, 上次关层时间 = double.NegativeInfinity;

    [AfterFirstScene]
    static void 初始化() => Scene.Keep(new Node("返回键退出游戏")).Add<返回键退出游戏>();

    protected override void OnCreated() => Device.Current.StaysAwake = true;
    protected override void OnDestroyed() => Device.Current.StaysAwake = false;

    protected override void OnUpdate()
    {
        if (!Input.Take(Key.Escape)) return;
        // Closing a layer also forgets an earlier exit press, so leaving needs two fresh ones.
        if (UI管理器.退一步()) (上次点击时间, 上次关层时间) = (double.NegativeInfinity, Clock.RealNow);
        else if (Clock.RealNow - 上次关层时间 < 关层之后) { } // 一连几下想关的是层，多按的一下不算
        else if (Clock.RealNow - 上次点击时间 > 再次点击有效时间)
        {
            上次点击时间 = Clock.RealNow;
            UI管理器.文本提示("再按一次 Esc 键退出游戏");
        }
        else App.Leave();
    }
}
