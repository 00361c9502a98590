using SkiaSharp;

namespace Ink;

/// <summary>How a part of the interface draws itself, by name; the game brings the drawings.</summary>
public static class Skins
{
    public delegate void Drawing(SKCanvas canvas, SKRect rect, SkinState state);

    static readonly Dictionary<string, Drawing> drawings = [];

    public static void Add(string name, Drawing drawing) => drawings[name] = drawing;
    public static Drawing? Find(string name) => drawings.GetValueOrDefault(name);
}

/// <summary>What a control tells its skin.</summary>
public readonly record struct SkinState(bool Pressed = false, bool On = false, bool Disabled = false, bool Focused = false, float Value = 0, float Extent = 0, bool Hovered = false);
