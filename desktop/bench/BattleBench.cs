using Ink;

namespace 青砚山.桌面;

/// <summary>What the running battle costs to look at: half a minute of a new game on the main screen, with all that breathes, flies and falls.</summary>
static class BattleBench
{
    const int Frames = 30 * 60;

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        using var game = new Windowless(Game.Assembly, Game.MainScene);
        (Screen.Size, Screen.Watched) = (DrawingBench.Size, true);
        double battle = 0, copies = 0;
        for (int i = -Frames / 4; i < Frames; i++)
        {
            double frame = DrawingBench.Seconds(DrawingBench.Frame), copy = DrawingBench.Seconds(DrawingBench.CopyPicture);
            if (i >= 0) (battle, copies) = (battle + frame, copies + copy);
        }
        return [("battle.draw.copies", battle / copies)];
    }
}
