using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>A picture. It is decoded when it is first drawn and scaled once to each size it is shown at; nothing is scaled while drawing.</summary>
public sealed class Sprite
{
    /// <summary>A plain white one: shows a graphic's colour alone.</summary>
    public static Sprite White { get; } = FromPixels("white", 1, 1, [SKColors.White]);

    readonly Func<byte[]?>? file;
    readonly Func<int, int, SKImage?>? drawing;
    Sprite? smooth, mirrored;
    readonly List<Copy> copies = [];
    readonly Dictionary<SKColor, Sprite> dyed = [];
    readonly Sprite? plain;
    readonly SKColor dye;
    SKImage? original;
    Vector2? size;
    bool damaged;
    Task<SKImage?>? coming;

    internal Sprite(string name, string origin, Func<byte[]?> file)
    {
        Name = name;
        Origin = origin;
        this.file = file;
    }

    Sprite(string name, SKImage picture)
    {
        Name = Origin = name;
        original = picture;
        size = new(picture.Width, picture.Height);
    }

    /// <summary>Drawn by code for every size it is shown at; that happens beside the game.</summary>
    public Sprite(string name, Vector2 size, Func<int, int, SKImage?> drawing)
    {
        Name = Origin = name;
        this.size = size;
        this.drawing = drawing;
    }

    Sprite(Sprite plain, SKColor dye) : this(plain.Name, plain.Origin, plain.file!)
    {
        (this.plain, this.dye) = (plain, dye);
        size = plain.Size;
    }

    /// <summary>As panel files write it: a path, or "white".</summary>
    public static Sprite? Parse(string path) => path == "white" ? White : Resources.Sprite(path);

    /// <summary>From a picture file in memory; none when it cannot be read.</summary>
    public static Sprite? FromBytes(string name, byte[] file)
    {
        var sprite = new Sprite(name, name, () => file);
        return sprite.Size == Vector2.Zero ? null : sprite;
    }

    /// <summary>From colours, row by row, the upper one first.</summary>
    public static Sprite FromPixels(string name, int width, int height, SKColor[] pixels)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul)) { Pixels = pixels };
        bitmap.SetImmutable();
        return new(name, SKImage.FromBitmap(bitmap));
    }

    /// <summary>The same picture in another colour. It looks as if it were tinted, and is drawn four times as fast.</summary>
    public Sprite Dyed(SKColor color)
    {
        if (color == SKColors.White) return this;
        return dyed.TryGetValue(color, out Sprite? known) ? known : dyed[color] = new(this, color);
    }

    /// <summary>The same picture as meshes look it up.</summary>
    internal Sprite Smooth => smooth ??= new(Name, Size, (width, height) => MeshPainter.Smooth(this, width, height));

    /// <summary>The same picture, looking the other way.</summary>
    internal Sprite Mirrored => mirrored ??= new(Name, Size, (width, height) => At(width, height) is { } picture ? Redrawn(picture, width, height, mirrored: true) : null);

    /// <summary>The name of its file, without folder and ending.</summary>
    public string Name { get; }

    /// <summary>Where it comes from.</summary>
    public string Origin { get; }

    /// <summary>Width and height in its own pixels; zero when it is damaged.</summary>
    public Vector2 Size => size ??= ReadSize();

    public override string ToString() => Origin;

    Vector2 ReadSize()
    {
        using SKData? data = Data();
        using SKCodec? codec = data == null ? null : SKCodec.Create(data);
        if (codec == null) return Damaged();
        return new(codec.Info.Width, codec.Info.Height);
    }

    SKData? Data() => !damaged && file?.Invoke() is { } bytes ? SKData.CreateCopy(bytes) : null;

    Vector2 Damaged()
    {
        if (!damaged) Log.Error("Picture {0} cannot be read", Origin);
        damaged = true;
        return Vector2.Zero;
    }

    /// <summary>It is being made beside the game.</summary>
    internal bool Coming => coming != null || smooth is { Coming: true };

    /// <summary>
    /// The picture in this many pixels. A rough one may differ a little in size: it serves while something grows or shrinks.
    /// Who is patient gets none until it has been made beside the game.
    /// </summary>
    internal SKImage? At(int width, int height, bool rough = false, bool patient = false)
    {
        if (coming is { IsCompleted: true } made)
        {
            coming = null;
            if (made.Result is { } arrived) Keep(arrived);
            else Damaged();
        }
        if (damaged || width <= 0 || height <= 0) return null;
        if (Find(width, height, rough) is { } known)
        {
            known.Used = ++PictureStore.Clock;
            return known.Picture;
        }
        // What is dyed flies, grows and shrinks: made larger, one copy serves longer, and all sizes come out of it.
        if (plain != null && !rough)
        {
            if (At(width, height, rough: true, patient) is not { } larger) return null;
            if (larger.Width == width && larger.Height == height) return larger;
            SKImage exact = Redrawn(larger, width, height);
            Keep(exact);
            return exact;
        }
        float spare = rough && plain != null ? Math.Clamp(Size.X / width, 1, 1.5f) : 1;
        (width, height) = ((int)(width * spare), (int)(height * spare));
        if (patient && !Clock.ByHand)
        {
            coming ??= MakeAside(width, height);
            return null;
        }
        if (Make(width, height) is not { } picture)
        {
            Damaged();
            return null;
        }
        Keep(picture);
        return picture;
    }

    // Apart from those who call them in every frame: a lambda costs memory even where it is not reached.
    Task<SKImage?> MakeAside(int width, int height) => Task.Run(() => Make(width, height));

    internal void Want(int width, int height) => PictureStore.Want(this, () => Make(width, height), Keep);

    internal Copy? Find(int width, int height, bool rough)
    {
        Copy? near = null;
        foreach (Copy copy in copies)
            if (copy.Picture.Width == width && copy.Picture.Height == height) return copy;
            else if (rough && copy.Serves(width, height)) near = copy;
        return near;
    }

    internal void Keep(SKImage picture)
    {
        var copy = new Copy(this, picture);
        copies.Add(copy);
        PictureStore.Add(copy);
    }

    /// <summary>Decodes and scales; touches nothing else, so that several sprites can be made at the same time.</summary>
    internal SKImage? Make(int width, int height)
    {
        if (drawing != null) return drawing(width, height);
        if (plain != null) return plain.MakeInto(width, height, Dye);
        if (original == null && DecodeAt(width, height) is { } direct) return direct;
        SKImage? picture = original ?? Decode();
        if (picture == null || (picture.Width == width && picture.Height == height)) return picture;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        SKSamplingOptions sampling = width < picture.Width ? new(SKFilterMode.Linear, SKMipmapMode.Linear) : new(SKCubicResampler.Mitchell);
        surface.Canvas.DrawImage(picture, new SKRect(0, 0, width, height), sampling);
        if (picture != original) picture.Dispose();
        return surface.Snapshot();
    }

    /// <summary>Makes the picture, makes another out of it and throws the first one away.</summary>
    internal SKImage? MakeInto(int width, int height, Func<SKImage, SKImage> other)
    {
        if (Make(width, height) is not { } picture) return null;
        SKImage made = other(picture);
        if (picture != original) picture.Dispose();
        return made;
    }

    static SKImage Redrawn(SKImage picture, int width, int height, bool mirrored = false)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (mirrored) surface.Canvas.Scale(-1, 1, width / 2f, 0);
        surface.Canvas.DrawImage(picture, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }

    SKImage Dye(SKImage picture)
    {
        using var surface = SKSurface.Create(new SKImageInfo(picture.Width, picture.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(dye, SKBlendMode.Modulate) };
        surface.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }

    /// <summary>Most files can be decoded to a smaller size, which is sharper than scaling and saves half the time; none where that does not work.</summary>
    SKImage? DecodeAt(int width, int height)
    {
        using SKData? data = Data();
        using SKCodec? codec = data == null ? null : SKCodec.Create(data);
        if (codec == null) return null;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    SKImage? Decode()
    {
        using SKData? data = Data();
        using SKImage? packed = data == null ? null : SKImage.FromEncodedData(data);
        return packed?.ToRasterImage(true);
    }

    /// <summary>The picture at one size.</summary>
    internal sealed class Copy(Sprite owner, SKImage picture)
    {
        public readonly SKImage Picture = picture;
        public long Used = ++PictureStore.Clock;

        public bool Serves(int width, int height) =>
            Picture.Width >= width * 0.9f && Picture.Width <= width * 2 && Picture.Height >= height * 0.9f && Picture.Height <= height * 2;

        public void Drop()
        {
            owner.copies.Remove(this);
            if (Picture != owner.original) Picture.Dispose();
        }
    }
}
