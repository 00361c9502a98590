using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Ink;

/// <summary>Room for one picture that is made by hand, pixel by pixel. Colours are laid on by hand too: the drawing library's filters take ten times as long.</summary>
sealed unsafe class Dye
{
    static readonly Dye shared = new();

    readonly SKPixmap made = new();
    uint* pixels;
    int room;
    SKImage? last;

    ~Dye()
    {
        last?.Dispose();
        NativeMemory.Free(pixels);
    }

    /// <summary>The picture multiplied by a tint, then with a light laid over it, inside its outline. It holds until the next one. How opaque the tint is, is left to the paint.</summary>
    public static SKImage On(SKImage picture, SKColorF tint, SKColorF light = default)
    {
        if (!Changes(tint, light)) return picture;
        SKImageInfo info = Info(picture.Width, picture.Height);
        uint* pixels = shared.Room(info.Width * info.Height);
        picture.ReadPixels(info, (nint)pixels, info.RowBytes, 0, 0);
        return shared.Finish(info.Width, info.Height, tint, light);
    }

    /// <summary>Where a picture of this many pixels can be made; it holds anything.</summary>
    public uint* Room(int count)
    {
        // The last step of colouring may reach over the end.
        count += Vector<uint>.Count;
        if (count > room) pixels = (uint*)NativeMemory.Realloc(pixels, (nuint)(room = count) * sizeof(uint));
        return pixels;
    }

    /// <summary>What was made there, in these colours. It holds until the next one.</summary>
    public SKImage Finish(int width, int height, SKColorF tint, SKColorF light)
    {
        if (Changes(tint, light)) Colour(width * height, tint, light);
        last?.Dispose();
        SKImageInfo info = Info(width, height);
        made.Reset(info, (nint)pixels, info.RowBytes);
        return last = SKImage.FromPixels(made);
    }

    static SKImageInfo Info(int width, int height) => new(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);

    static bool Changes(SKColorF tint, SKColorF light) => light.Alpha > 0 || tint is not { Red: 1, Green: 1, Blue: 1 };

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Colour(int count, SKColorF tint, SKColorF light)
    {
        int red = SKImageInfo.PlatformColorRedShift, blue = SKImageInfo.PlatformColorBlueShift;
        Vector<uint> alphaOnly = new(0xFF000000), low = new(0xFF), high = new(0xFF00);
        Vector<uint> timesRed = Times(tint.Red), timesGreen = Times(tint.Green), timesBlue = Times(tint.Blue);
        Vector<uint> plusRed = Plus(light.Red), plusGreen = Plus(light.Green), plusBlue = Plus(light.Blue);
        for (uint* at = pixels, end = at + count; at < end; at += Vector<uint>.Count)
        {
            Vector<uint> pixel = Vector.Load(at), alpha = pixel >>> 24;
            Vector<uint> r = (((pixel >>> red) & low) * timesRed) + (alpha * plusRed);
            Vector<uint> g = (((pixel >>> 8) & low) * timesGreen) + (alpha * plusGreen);
            Vector<uint> b = (((pixel >>> blue) & low) * timesBlue) + (alpha * plusBlue);
            Vector.Store((pixel & alphaOnly) | ((r >>> 8) << red) | (g & high) | ((b >>> 8) << blue), at);
        }

        Vector<uint> Times(float part) => new((uint)MathF.Round(Math.Clamp(part, 0, 1) * (1 - light.Alpha) * 256));
        Vector<uint> Plus(float part) => new((uint)MathF.Round(Math.Clamp(part, 0, 1) * light.Alpha * 256));
    }
}
