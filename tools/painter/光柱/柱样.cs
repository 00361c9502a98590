using SkiaSharp;

namespace 青砚山.画师;

/// <summary>一种品质的光柱：颜色、粗细，以及多少光丝、飞尘、绕柱的飘带和浮环。</summary>
public sealed record 柱样(SKColor 光, float 粗, int 光丝, int 飞尘, int 飘带, int 浮环);
