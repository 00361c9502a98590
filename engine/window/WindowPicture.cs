using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Ink;

/// <summary>The part of the window that shows the game, drawn straight into the window's own memory.</summary>
sealed unsafe class WindowPicture(SDL_Window* window) : IDisposable
{
    SDL_Surface* surface;
    SKSurface? skia;

    /// <summary>Where the game's picture lies in the window, in pixels from the upper left.</summary>
    public SKRectI Area { get; private set; }

    /// <summary>Takes the largest area of the given shape, in the middle of the window.</summary>
    public void Fit(Vector2 shape)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        float scale = Math.Min(width / shape.X, height / shape.Y);
        var size = new SKSizeI((int)MathF.Round(shape.X * scale), (int)MathF.Round(shape.Y * scale));
        Area = SKRectI.Create((width - size.Width) / 2, (height - size.Height) / 2, size.Width, size.Height);
        Screen.Size = new(size.Width, size.Height);
        Redraw.All();
    }

    public void Show()
    {
    }

    public void Dispose() => skia?.Dispose();
}
