/*
 * Calls 刷新显示 from the update loop at most once a second; being shown renews the limiter, so the
 * next update refreshes at once.
 */
using Ink;

namespace 青砚山;

/// <summary>
/// 开着多久都说现在的话：每秒照存档重写一遍，隔了夜、战斗进了账、广告看完了，都不会还是从前的样子。
/// 玩家自己做了什么，当场再叫一次「刷新显示」。
/// </summary>
public abstract class 常新面板 : Behaviour
{
    限速 刷新时刻;

    protected abstract void 刷新显示();

    protected override void OnShown() => 刷新时刻 = new(1);

    protected override void OnUpdate()
    {
        if (刷新时刻.放行()) 刷新显示();
    }
}
