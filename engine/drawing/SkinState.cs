namespace Ink;

/// <summary>What a control tells its skin.</summary>
public readonly record struct SkinState(bool Pressed = false, bool On = false, bool Disabled = false, bool Focused = false, float Value = 0, float Extent = 0, bool Hovered = false);
