using Ink;

namespace 青砚山;

/// <summary>它在场时，游戏里的时间不走：玩家想着的事，不会在背后变了。</summary>
public sealed class 停住时间 : Behaviour
{
    protected override void OnShown() => Clock.Scale = 0;
    protected override void OnHidden() => Clock.Scale = 1;
}
