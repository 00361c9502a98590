/*
 * Narrows the canvas's clip to the filled share of a rectangle, by a straight cut or, for the two
 * turning directions, a wedge around the middle; the clip lasts until the caller restores the
 * canvas.
 */
using SkiaSharp;

namespace Ink;

/// <summary>Where a partly filled picture grows to; clockwise starts at the top.</summary>
public enum FillDirection { Right, Left, Up, Down, Clockwise, CounterClockwise }

static class FillDirections
{
    /// <summary>Leaves the filled part of the rectangle.</summary>
    public static void Clip(this FillDirection direction, SKCanvas canvas, SKRect rect, float share)
    {
        float width = rect.Width * share, height = rect.Height * share;
        switch (direction)
        {
            case FillDirection.Right: canvas.ClipRect(SKRect.Create(rect.Left, rect.Top, width, rect.Height)); break;
            case FillDirection.Left: canvas.ClipRect(SKRect.Create(rect.Right - width, rect.Top, width, rect.Height)); break;
            case FillDirection.Down: canvas.ClipRect(SKRect.Create(rect.Left, rect.Top, rect.Width, height)); break;
            // Canvas y grows downwards, so the bottom edge stays: from 0 to 100, a share of 0.25
            // keeps 75 to 100.
            case FillDirection.Up: canvas.ClipRect(SKRect.Create(rect.Left, rect.Bottom - height, rect.Width, height)); break;
            default:
                using (SKPath wedge = Wedge(rect, direction == FillDirection.Clockwise ? share : -share)) canvas.ClipPath(wedge, antialias: true);
                break;
        }
    }

    static SKPath Wedge(SKRect rect, float turn)
    {
        // Exceeds half the diagonal, so the arc stays outside the rectangle and only the wedge's
        // straight edges cut.
        float reach = rect.Width + rect.Height;
        using var wedge = new SKPathBuilder();
        wedge.MoveTo(rect.MidX, rect.MidY);
        // -90 degrees is the top; a turn of 0.25 sweeps 90 degrees clockwise, a negative one runs
        // the other way.
        wedge.ArcTo(new SKRect(rect.MidX - reach, rect.MidY - reach, rect.MidX + reach, rect.MidY + reach), -90, 360 * turn, false);
        wedge.Close();
        return wedge.Detach();
    }
}
