namespace Ink;

/// <summary>Gives its own node a size or a scale, whenever the layout comes by.</summary>
public abstract class Fitter : Behaviour
{
    protected internal abstract void Fit();
}
