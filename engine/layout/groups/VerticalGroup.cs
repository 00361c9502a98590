namespace Ink;

/// <summary>Children one below the other.</summary>
public sealed class VerticalGroup() : LineGroup(along: 1);
