using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>Sparks, dust, petals: small pictures that fly out of the node's rectangle and fade.</summary>
public sealed class Particles : Graphic
{
    struct Speck
    {
        public Vector2 Place, Way;
        public float Age, Life, Size, Turn;
    }

    /// <summary>Whoever flies slower need not move in every frame.</summary>
    const float Fast = 300;

    /// <summary>How much one may differ from the others, in speed, life and size.</summary>
    const float Variety = 0.3f;

    static readonly Sprite glow = Glow();
    static readonly float sizeStep = MathF.Log(1.06f);

    const int Steps = 6;

    readonly List<Speck> specks = [];
    double due, shown;
    float waited;
    bool foreseen;

    /// <summary>What flies; none: a soft point of light.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>How many it sends at once when it comes into view.</summary>
    public int Burst { get; set; }

    /// <summary>New ones in a second, and for how many seconds; 0: as long as it is shown.</summary>
    public float Rate { get; set; } = 12;
    public float Lasting { get; set; }

    /// <summary>Seconds that one lives, a third more or less.</summary>
    public float Life { get; set; } = 1.5f;
    public float Speed { get; set; } = 60;

    /// <summary>Degrees, counter-clockwise from the right, and how far they stray from it.</summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 30;

    /// <summary>What pulls at them: units a second, each second.</summary>
    public Vector2 Pull { get; set; }

    /// <summary>How thick the air is: at 1 they lose two thirds of their speed in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Turned the way they fly, as pictures that point to the right.</summary>
    public bool Aimed { get; set; }

    /// <summary>Begin at any angle and turn at most this many degrees a second, either way; 0: upright.</summary>
    public float Spin { get; set; }

    /// <summary>Width at the beginning and at the end.</summary>
    public float FirstSize { get; set; } = 24;
    public float LastSize { get; set; } = 6;

    /// <summary>What <see cref="Graphic.Color"/> turns into; none: it stays.</summary>
    public SKColorF? LastColor { get; set; }

    protected override void OnShown()
    {
        (due, shown, foreseen) = (0, 0, false);
        for (int i = 0; i < Burst; i++) Send();
    }

    void Send()
    {
        Dice dice = Dice.Looks;
        float angle = (Direction + dice.Float(-Spread, Spread)) * MathF.PI / 180;
        specks.Add(new()
        {
            Place = Node.Corner + (Node.Size * new Vector2(dice.Float(), dice.Float())),
            Way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Speed * dice.Float(1 - Variety, 1 + Variety),
            Life = Life * dice.Float(1 - Variety, 1 + Variety),
            Size = dice.Float(1 - Variety, 1 + Variety),
            Turn = dice.Float(-1, 1),
        });
    }

    protected override void OnUpdate()
    {
        waited += (float)Clock.Delta;
        if (waited <= 0 || !(Clock.Beat || Speed > Fast)) return;
        float passed = waited;
        waited = 0;
        shown += passed;
        if (Lasting <= 0 || shown < Lasting)
            for (due += passed * Rate; due >= 1; due--) Send();
        if (specks.Count == 0) return;
        float kept = MathF.Exp(-Drag * passed);
        foreach (ref Speck speck in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(specks))
        {
            speck.Age += passed;
            speck.Way = (speck.Way + (Pull * passed)) * kept;
            speck.Place += speck.Way * passed;
        }
        specks.RemoveAll(static speck => speck.Age >= speck.Life);
        Repaint();
    }

    protected override void OnHidden() => specks.Clear();

    protected internal override bool TintsItself => true;

    protected internal override SKRect Reach(SKRect rect)
    {
        SKRect reach = SKRect.Empty;
        foreach (Speck speck in specks)
        {
            SKPoint place = Onto(speck);
            float half = HalfWidth(speck), high = half * Shape;
            (float sin, float cos) = MathF.SinCos(Angle(speck) * MathF.PI / 180);
            (sin, cos) = (Math.Abs(sin), Math.Abs(cos));
            var own = SKRect.Inflate(SKRect.Create(place, SKSize.Empty), (half * cos) + (high * sin), (half * sin) + (high * cos));
            reach = reach.IsEmpty ? own : SKRect.Union(reach, own);
        }
        return reach;
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        Sprite picture = Sprite ?? glow;
        SKMatrix place = canvas.TotalMatrix;
        bool straight = place is { SkewX: 0, SkewY: 0, ScaleY: > 0 };
        foreach (Speck speck in specks)
        {
            float age = speck.Age / speck.Life, half = HalfWidth(speck), high = half * Shape;
            SKColorF color = ColorAt(age);
            // Comes up quickly, goes slowly.
            float alpha = Math.Min(1, age * 8) * (1 - age);
            float angle = Angle(speck);
            bool upright = straight && angle == 0;
            // Upright ones come in a few sizes that are kept: copied pixel for pixel, they cost a fifth.
            if (upright) 
            {
                float nearest = NearestSize(half * Math.Abs(place.ScaleX));
                (half, high) = (half * nearest, high * nearest);
            }
            canvas.Save();
            canvas.Translate(Onto(speck));
            if (angle != 0) canvas.RotateDegrees(angle);
            picture.Dyed((SKColor)color.WithAlpha(1)).Draw(canvas, new(-half, -high, half, high), new(1, 1, 1, color.Alpha * alpha), moving: !upright);
            canvas.Restore();
        }
    }

    /// <summary>What takes a size in pixels to the nearest that is kept; they lie six parts in a hundred apart.</summary>
    static float NearestSize(float size)
    {
        float steps = MathF.Log(size) / sizeStep;
        return MathF.Exp((MathF.Round(steps) - steps) * sizeStep);
    }

    /// <summary>All colours it is going to take, at its largest.</summary>
    internal override void Foresee()
    {
        if (foreseen) return;
        foreseen = true;
        float half = Math.Max(FirstSize, LastSize) * (1 + Variety) / 2;
        for (int i = 0; i <= (LastColor == null ? 0 : Steps); i++)
            (Sprite ?? glow).Dyed((SKColor)ColorAt(i / (float)Steps).WithAlpha(1)).Expect(Last.Place, new(-half, -half * Shape, half, half * Shape), moving: true);
    }

    /// <summary>Turns in a few steps: each is a picture of its own.</summary>
    SKColorF ColorAt(float age)
    {
        if (LastColor is not { } last) return Color;
        age = MathF.Round(age * Steps) / Steps;
        return new(
            Color.Red + ((last.Red - Color.Red) * age), Color.Green + ((last.Green - Color.Green) * age),
            Color.Blue + ((last.Blue - Color.Blue) * age), Color.Alpha + ((last.Alpha - Color.Alpha) * age));
    }

    /// <summary>Grows or shrinks fast at first.</summary>
    float HalfWidth(in Speck speck)
    {
        float left = 1 - (speck.Age / speck.Life);
        return speck.Size * (LastSize + ((FirstSize - LastSize) * left * left)) / 2;
    }

    /// <summary>The picture's height beside its width.</summary>
    float Shape => Sprite is { Size: { X: > 0 } size } ? size.Y / size.X : 1;

    /// <summary>Clockwise, as the canvas turns.</summary>
    float Angle(in Speck speck) =>
        Aimed ? -MathF.Atan2(speck.Way.Y, speck.Way.X) * 180 / MathF.PI
        : Spin == 0 ? 0 : speck.Turn * (180 + (Spin * speck.Age));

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
