/*
 * Lets a press through and refuses others for half a second; refused ones do not extend the wait.
 */
using Ink;

namespace 青砚山;

/// <summary>手快点了两下，只算一下。</summary>
public struct 防连点
{
    const double 间隔 = 0.5;

    /// <summary>
    /// Lives in the struct itself, so keep it in a writable field: a copy counts its own time.
    /// </summary>
    double _再认;

    public bool 放行()
    {
        if (Clock.UnscaledNow < _再认) return false;
        _再认 = Clock.UnscaledNow + 间隔;
        return true;
    }
}
