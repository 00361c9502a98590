using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>A corner of a triangle: its place as a local point of the node, its colour, and the place in the picture, (0, 0) the lower left corner and (1, 1) the upper right one.</summary>
public readonly record struct Vertex(Vector2 Position, SKColor Color, Vector2 Uv = default);
