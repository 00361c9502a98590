using SkiaSharp;

namespace Ink;

/// <summary>A graphic made of triangles, built when something about it changed.</summary>
public abstract class MeshGraphic : Graphic
{
    readonly Mesh mesh = new();
    Sprite? texture;

    /// <summary>The picture on the triangles; none: their colours alone.</summary>
    public Sprite? Texture { get => texture; set => Change(ref texture, value); }

    /// <summary>Fills the empty mesh. The colours are the vertices' own.</summary>
    protected abstract void Build(Mesh mesh);

    protected internal override bool TintsItself => true;

    protected internal override SKRect Reach(SKRect rect)
    {
        if (Stale)
        {
            mesh.Clear();
            Build(mesh);
        }
        return mesh.ReachOn(Node);
    }

    internal override void Foresee() => mesh.Expect(texture, Last.Place);

    protected internal override void Draw(SKCanvas canvas, SKRect rect) => mesh.DrawOn(Node, canvas, texture);
}
