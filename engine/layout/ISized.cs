using System.Numerics;

namespace Ink;

/// <summary>Content that knows how much room it would like: a text, a picture, a group of children. When that changes it calls <see cref="Node.LayoutChanged"/>.</summary>
public interface ISized
{
    /// <summary>Preferred size when the given width is available (infinite: no limit).</summary>
    Vector2 PreferredSize(float width);
}
