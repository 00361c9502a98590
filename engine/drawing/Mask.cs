namespace Ink;

/// <summary>Cuts off what hangs below its node at the node's rectangle; touches outside do not reach it either.</summary>
public sealed class Mask : Behaviour
{
    float radius;

    /// <summary>Of the corners; half the width makes a circle.</summary>
    public float Radius
    {
        get => radius;
        set
        {
            if (Take(ref radius, value)) Redraw.All();
        }
    }
}
