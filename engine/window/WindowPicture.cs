using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Ink;

/// <summary>What the window shows, drawn straight into its own memory.</summary>
sealed unsafe class WindowPicture(SDL_Window* window) : IDisposable
{
    SKSurface? surface;

    /// <summary>Takes the whole window, whatever its shape.</summary>
    public void Fit()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Screen.Size = new(width, height);
        Forget();
    }

    /// <summary>The window's memory is no longer what it was; the next picture begins anew.</summary>
    public void Forget()
    {
        surface?.Dispose();
        surface = null;
        Redraw.All();
    }

    /// <summary>Shows what has changed since the last time; nothing is done where nothing has.</summary>
    public void Show()
    {
        if (!Redraw.Needed) return;
        if (surface == null) Begin();
        if (surface == null) return;
        IReadOnlyList<SKRectI> changed = Renderer.Refresh(surface.Canvas);
        SDL_Rect* parts = stackalloc SDL_Rect[changed.Count];
        for (int i = 0; i < changed.Count; i++)
            parts[i] = new() { x = changed[i].Left, y = changed[i].Top, w = changed[i].Width, h = changed[i].Height };
        if (changed.Count > 0 && (!SDL_UpdateWindowSurfaceRects(window, parts, changed.Count) || DisplayErrors.PictureRefused())) Forget();
    }

    /// <summary>The window has new memory: begins a picture in it.</summary>
    void Begin()
    {
        SDL_Surface* memory = SDL_GetWindowSurface(window);
        if (memory == null)
        {
            Log.Error("窗口无法显示画面（{0}）", SDL_GetError());
            return;
        }
        SKColorType colours = memory->format switch
        {
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
            // Screens with finer colours.
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 => SKColorType.Bgr101010x,
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR2101010 => SKColorType.Rgb101010x,
            _ => SKColorType.Bgra8888,
        };
        surface = SKSurface.Create(new SKImageInfo(memory->w, memory->h, colours, SKAlphaType.Opaque), memory->pixels, memory->pitch);
    }

    /// <summary>A point of the window, in its own units from the upper left, as a point of the world.</summary>
    public Vector2 ToWorld(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(window);
        return new(x * density, Screen.Size.Y - (y * density));
    }

    /// <summary>A rectangle of the world, by its lower left corner, in the window's own units.</summary>
    public SDL_Rect ToWindow(Vector2 corner, Vector2 size)
    {
        float density = SDL_GetWindowPixelDensity(window);
        return new()
        {
            x = (int)(corner.X / density),
            y = (int)((Screen.Size.Y - corner.Y - size.Y) / density),
            w = (int)MathF.Ceiling(size.X / density),
            h = (int)MathF.Ceiling(size.Y / density),
        };
    }

    public void Dispose() => surface?.Dispose();
}
