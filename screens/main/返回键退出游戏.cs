using Ink;

namespace 青砚山;

/// <summary>连按两次返回键，存好档才退出。有它在，屏幕不会自己暗下去。</summary>
public sealed class 返回键退出游戏 : Behaviour
{
    const double 再次点击有效时间 = 2;

    double 上次点击时间 = double.NegativeInfinity;

    [AfterFirstScene]
    static void 初始化() => Scene.Keep(new Node("返回键退出游戏")).Add<返回键退出游戏>();

    protected override void OnCreated() => Device.Current.StaysAwake = true;
    protected override void OnDestroyed() => Device.Current.StaysAwake = false;

    protected override void OnUpdate()
    {
        if (!Input.Struck(Key.Escape)) return;
        if (Clock.RealNow - 上次点击时间 > 再次点击有效时间)
        {
            上次点击时间 = Clock.RealNow;
            UI管理器.文本提示("再次点击返回键退出游戏" + (妖族圣地副本系统.实例 == null ? "" : "\n圣地里的战利品会丢掉"));
        }
        else App.Leave();
    }
}
