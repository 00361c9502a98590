using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Sparks, dust, petals: small pictures that fly out of the node's rectangle and fade.</summary>
public sealed class Particles : Graphic
{
    struct Speck
    {
        public Vector2 Place, Way;
        public float Age, Life, Size;
    }

    static readonly Sprite glow = Glow();

    readonly List<Speck> specks = [];
    double due;

    /// <summary>What flies; none: a soft point of light.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>New ones in a second; 0: only what <see cref="Burst"/> sends.</summary>
    public float Rate { get; set; } = 12;

    /// <summary>Seconds that one lives, a third more or less.</summary>
    public float Life { get; set; } = 1.5f;
    public float Speed { get; set; } = 60;

    /// <summary>Degrees, counter-clockwise from the right, and how far they stray from it.</summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 30;

    /// <summary>What pulls at them: units a second, each second.</summary>
    public Vector2 Pull { get; set; }

    /// <summary>Width at the beginning and at the end.</summary>
    public float FirstSize { get; set; } = 24;
    public float LastSize { get; set; } = 6;

    public SKColorF LastColor { get; set; } = SKColors.White;

    /// <summary>Sends many at once.</summary>
    public void Burst(int count)
    {
        for (int i = 0; i < count; i++) Send();
        Repaint();
    }

    void Send()
    {
        Dice dice = Dice.Looks;
        float angle = (Direction + dice.Float(-Spread, Spread)) * MathF.PI / 180;
        specks.Add(new()
        {
            Place = Node.Corner + (Node.Size * new Vector2(dice.Float(), dice.Float())),
            Way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Speed * dice.Float(0.7f, 1.3f),
            Life = Life * dice.Float(0.7f, 1.3f),
            Size = dice.Float(0.7f, 1.3f),
        });
    }

    protected override void OnUpdate()
    {
        float passed = (float)Clock.Delta;
        if (passed <= 0) return;
        for (due += passed * Rate; due >= 1; due--) Send();
        if (specks.Count == 0) return;
        foreach (ref Speck speck in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(specks))
        {
            speck.Age += passed;
            speck.Way += Pull * passed;
            speck.Place += speck.Way * passed;
        }
        specks.RemoveAll(static speck => speck.Age >= speck.Life);
        Repaint();
    }

    protected override void OnHidden() => specks.Clear();

    protected internal override bool TintsItself => true;

    protected internal override SKRect Reach(SKRect rect)
    {
        float half = Math.Max(FirstSize, LastSize) * 0.65f;
        SKRect reach = SKRect.Empty;
        foreach (Speck speck in specks)
        {
            SKPoint place = Onto(speck);
            SKRect own = new(place.X - half, place.Y - half, place.X + half, place.Y + half);
            reach = reach.IsEmpty ? own : SKRect.Union(reach, own);
        }
        return reach;
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        foreach (Speck speck in specks)
        {
            float age = speck.Age / speck.Life, size = speck.Size * (FirstSize + ((LastSize - FirstSize) * age));
            // Comes up quickly, goes slowly.
            float alpha = Math.Min(1, age * 8) * (1 - age);
            SKColorF color = new(
                Color.Red + ((LastColor.Red - Color.Red) * age), Color.Green + ((LastColor.Green - Color.Green) * age),
                Color.Blue + ((LastColor.Blue - Color.Blue) * age), (Color.Alpha + ((LastColor.Alpha - Color.Alpha) * age)) * alpha);
            SKPoint place = Onto(speck);
            (Sprite ?? glow).Draw(canvas, SKRect.Create(place.X - (size / 2), place.Y - (size / 2), size, size), color, moving: true);
        }
    }

    /// <summary>From a local point to drawing units.</summary>
    SKPoint Onto(in Speck speck)
    {
        Vector2 corner = Node.Corner;
        return new(speck.Place.X - corner.X, corner.Y + Node.Size.Y - speck.Place.Y);
    }

    static Sprite Glow()
    {
        const int Side = 64;
        var pixels = new SKColor[Side * Side];
        for (int i = 0; i < pixels.Length; i++)
        {
            float away = Vector2.Distance(new((i % Side) + 0.5f, (i / Side) + 0.5f), new(Side / 2)) / (Side / 2);
            pixels[i] = SKColors.White.WithAlpha((byte)(255 * MathF.Pow(Math.Max(0, 1 - away), 1.8f)));
        }
        return Sprite.FromPixels("glow", Side, Side, pixels);
    }
}
