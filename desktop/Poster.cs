using Ink;
using SkiaSharp;

namespace 青砚山.桌面;

/// <summary>The picture that the README opens with: a new game is played for two days, then shows its battle in a wide window and below that a few pages.</summary>
static class Poster
{
    const int Hours = 48, Gap = 9;

    static readonly SKSizeI battle = new(1500, 1000), page = new(494, 760);

    static readonly string[] tabs = ["1", "2", "4"];

    public static int Run(string file)
    {
        using Windowless game = SimulatedPlayer.Begin(seed: 1);
        SimulatedPlayer.Play(game, Hours * 3600);
        Screen.Watched = true;

        List<SKImage> pictures = [Battle(game)];
        foreach (string tab in tabs)
        {
            Scene.Find<底部按钮>()!.Node.Find<Toggle>(tab)!.On = true;
            pictures.Add(Picture(game, page));
        }
        File.WriteAllBytes(file, Join(pictures));
        return 0;
    }

    /// <summary>Of a minute, the moment when most is in the air around an enemy who still has some life.</summary>
    static SKImage Battle(Windowless game)
    {
        SKImage best = Picture(game, battle);
        int most = 0;
        for (int i = 0; i < 240; i++)
        {
            game.Pass(0.25, frame: 1 / 60.0);
            int flying = Scene.Find<敌人>() is { 已进入死亡流程: false, 数据.生命比例: > 0.2f } ? Scene.FindAll<Particles>().Count(static sparks => sparks.Shown) : 0;
            if (flying <= most) continue;
            most = flying;
            best = SKImage.FromEncodedData(Renderer.Png());
        }
        return best;
    }

    static SKImage Picture(Windowless game, SKSizeI size)
    {
        Screen.Size = new(size.Width, size.Height);
        game.Pass(2);
        return SKImage.FromEncodedData(Renderer.Png());
    }

    static byte[] Join(List<SKImage> pictures)
    {
        using var surface = SKSurface.Create(new SKImageInfo(battle.Width, battle.Height + Gap + page.Height));
        surface.Canvas.DrawImage(pictures[0], 0, 0, SKSamplingOptions.Default);
        for (int i = 1; i < pictures.Count; i++) surface.Canvas.DrawImage(pictures[i], (i - 1) * (page.Width + Gap), battle.Height + Gap, SKSamplingOptions.Default);
        using SKImage whole = surface.Snapshot();
        using SKData file = whole.Encode(SKEncodedImageFormat.Webp, 85);
        return file.ToArray();
    }
}
