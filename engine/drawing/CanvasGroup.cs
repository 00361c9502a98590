namespace Ink;

/// <summary>Fades everything below its node, and may take it away from the pointer.</summary>
public sealed class CanvasGroup : Behaviour
{
    float alpha = 1;

    public float Alpha
    {
        get => alpha;
        set
        {
            if (Take(ref alpha, value) && Node != null) Redraw.Mark(Node);
        }
    }

    /// <summary>Off: neither the node nor anything below it can be touched.</summary>
    public bool TakesInput { get; set; } = true;
}
