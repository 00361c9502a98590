/*
 * Stops game time while shown; hiding restarts it only when no other instance is still shown.
 */
using Ink;

namespace 青砚山;

/// <summary>它在场时，游戏里的时间不走：玩家想着的事，不会在背后变了。</summary>
public sealed class 停住时间 : Behaviour
{
    protected override void OnShown() => Clock.Scale = 0;

    /// <summary>也许还有一句等着他想。</summary>
    protected override void OnHidden() => Clock.Scale = Scene.FindAll<停住时间>().Exists(static 别的 => 别的.Shown) ? 0 : 1;
}
