namespace Ink;

/// <summary>How large a group makes its children along one axis.</summary>
public enum ChildSize
{
    /// <summary>As they are.</summary>
    Own,

    /// <summary>As their content or their <see cref="LayoutItem"/> wants.</summary>
    Preferred,

    /// <summary>As large as there is room. Along the line, those with a preferred size in a <see cref="LayoutItem"/> keep it and the others share the rest.</summary>
    Stretched,
}
