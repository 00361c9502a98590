namespace Ink;

/// <summary>Room kept free inside the edges of a rectangle; written as "all" or "left,top,right,bottom".</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public Margins(float all) : this(all, all, all, all) { }

    public float Across => Left + Right;
    public float Down => Top + Bottom;

    public static Margins Parse(string text) => Values.Floats(text, 1, 4) is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : new(Values.Floats(text, 1)[0]);
}
