namespace Ink;

/// <summary>Children side by side.</summary>
public sealed class HorizontalGroup() : LineGroup(along: 0);
