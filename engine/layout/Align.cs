namespace Ink;

/// <summary>Where something lies in the room it has.</summary>
public enum Align { UpperLeft, Upper, UpperRight, Left, Center, Right, LowerLeft, Lower, LowerRight }

static class AlignExtensions
{
    /// <summary>The part of the spare room on its left: 0, a half or 1.</summary>
    public static float Across(this Align align) => (int)align % 3 / 2f;

    /// <summary>The part of the spare room above it.</summary>
    public static float Down(this Align align) => (int)align / 3 / 2f;
}
