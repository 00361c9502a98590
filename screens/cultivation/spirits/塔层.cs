/*
 * Adds a brightness to a toggle, redrawing the skin on each assignment and handing the number over
 * as the skin state's Value.
 */
using Ink;

namespace 青砚山;

/// <summary>塔的一层，按一下就上去；收得越全，灯越亮。</summary>
public sealed class 塔层 : Toggle
{
    /// <summary>从零到一</summary>
    public float 亮
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    protected override SkinState State => base.State with { Value = 亮 };
}
