using System.Numerics;

namespace Ink;

/// <summary>Hears the wheel while the pointer is over it.</summary>
public interface IWheel
{
    /// <summary>Notches, upward and to the right; returns whether it could use them, else an ancestor gets them.</summary>
    bool OnWheel(Vector2 notches);
}
