namespace Ink;

/// <summary>A behaviour beside an <see cref="Image"/> that bends its picture: it gets the triangles and may replace them. <see cref="Graphic.Repaint"/> has it asked again.</summary>
public interface IMeshEffect
{
    void Change(Mesh mesh);
}
