/*
 * Checks how pictures are found, decoded and dropped again, using small red files painted into a
 * temporary resource folder. Look.Box shows a sprite and Look.At reads back one drawn pixel, so
 * decoding is tested through what appears on the screen. The log is collected to see that a bad
 * picture is reported once and by name.
 */
using Ink;
using SkiaSharp;

namespace 青砚山.检查;

public sealed class ResourcesTests : IDisposable
{
    readonly string former = Resources.Root, folder = Directory.CreateTempSubdirectory("ink-").FullName;
    readonly List<string> log = [];

    public ResourcesTests()
    {
        Log.Written += Hear;
        Resources.Root = folder;
        Directory.CreateDirectory(Path.Combine(folder, "图"));
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        Resources.Root = former;
        Directory.Delete(folder, recursive: true);
    }

    void Hear(LogLevel level, string text) => log.Add(text);

    void Paint(string name, SKEncodedImageFormat format)
    {
        using var picture = new SKBitmap(64, 32);
        picture.Erase(SKColors.Red);
        File.WriteAllBytes(Path.Combine(folder, "图", name), picture.Encode(format, 100).ToArray());
    }

    [Fact]
    public void Pictures_are_found_by_path_and_bad_ones_are_named_and_left_empty()
    {
        Paint("乙.png", SKEncodedImageFormat.Png);
        Paint("甲.webp", SKEncodedImageFormat.Webp);
        File.WriteAllText(Path.Combine(folder, "图", "坏.png"), "no picture");
        File.WriteAllText(Path.Combine(folder, "图", "._乙.png"), "a Mac's own");
        // The order is by character code, not by pronunciation. The damaged file is listed like
        // the others, and the one beginning with a dot and underscore is left out.
        Assert.Equal(["乙", "坏", "甲"], Resources.Sprites("图").Select(static sprite => sprite.Name));
        Assert.Equal(new(64, 32), Resources.Sprite("图/甲")!.Size);
        Assert.Null(Resources.Sprite("图/丙"));
        // The single message is about the missing picture, so listing the damaged one has not
        // reported it yet.
        Assert.Contains("丙", Assert.Single(log));
        log.Clear();

        Node root = EmptyScene.Start(64, 32);
        Image image = Look.Box(root, 0, 0, 64, 32, "#ffffff");
        image.Sprite = Resources.Sprite("图/坏");
        // Drawing brings the damage to light. The box stays empty instead of showing its white
        // colour.
        Assert.Equal("000000", Look.At(10, 10));
        Assert.Contains("坏", Assert.Single(log));
        image.Sprite = Resources.Sprite("图/乙");
        Assert.Equal("ff0000", Look.At(10, 10));
    }

    [Fact]
    public void Decoded_pictures_stay_within_the_budget_and_come_back_when_needed()
    {
        long budget = PictureStore.Budget;
        // At four bytes a pixel one picture takes 64 * 32 * 4 = 8192 bytes, so thirty need 245,760
        // and at most twelve fit.
        PictureStore.Budget = 100_000;
        Node root = EmptyScene.Start(200, 200);
        for (int i = 0; i < 30; i++)
        {
            Paint(i + ".png", SKEncodedImageFormat.Png);
            Look.Box(root, i, i, 100, 50, "#ffffff").Sprite = Resources.Sprite("图/" + i);
        }
        Assert.Equal("ff0000", Look.At(1, 1));
        Assert.InRange(PictureStore.Bytes, 1, 100_000);
        // Only pictures 0 and 1 reach this pixel. Looking again after the store was trimmed must
        // still show red, whichever had been dropped.
        Assert.Equal("ff0000", Look.At(1, 1));
        PictureStore.Budget = budget;
    }
}
