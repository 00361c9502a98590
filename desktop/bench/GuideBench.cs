using Ink;

namespace 青砚山.桌面;

/// <summary>Ten new games in which only what is lit is pressed, side by side: minutes to some steps of the guide, in the middle one of the ten, and what went wrong in any.</summary>
static class GuideBench
{
    /// <summary>The command line on which the program plays one of them, of that seed; where advice failed it says on the error stream.</summary>
    public const string Option = "--follow-guide";

    const int Games = 10;
    const double LongestGame = 180;

    static readonly int[] steps = [20, 43, 91];

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        Task<IReadOnlyList<(string Name, double Value)>>[] games =
            [.. Enumerable.Range(1, Games).Select(static seed => Task.Factory.StartNew(() => Itself.Measure(Option, $"{seed}"), TaskCreationOptions.LongRunning))];
        double[] All(string name) => [.. games.Select(game => game.Result.First(figure => figure.Name == name).Value).Order()];
        return
        [
            .. steps.Select(Minutes).Select(name => ($"player.guide.{name}", All(name)[Games / 2])),
            ("player.guide.finished", All("finished").Sum()),
            ("player.guide.longestwait.minutes", All("longestwait")[^1]),
            ("player.guide.misled", All("misled").Sum()),
        ];
    }

    static string Minutes(int step) => $"step{step}.minutes";

    public static int PlayAndTell(ulong seed)
    {
        Http.Script = new HttpScript().On(程序设置.美团时间, static _ => new HttpReply(Text: $$"""{"data":"{{1790000000000 + (long)(Clock.RealNow * 1000)}}"}"""));
        Dice.Rules = new(seed);
        Screen.Size = new(720, 1560);
        using var game = new Windowless(Game.Assembly, 场景.直接进入);
        game.Pass(1);
        存档系统.实例!.保存延迟 = 存档系统.实例.战斗中最长保存间隔 = 600;
        var player = new GuidedPlayer(game);
        foreach (int step in steps)
        {
            player.Play(step, LongestGame);
            Itself.Tell(Minutes(step), player.Minutes);
        }
        Itself.Tell("finished", 快捷_存档.存档.新手引导.已完成 ? 1 : 0);
        Itself.Tell("longestwait", player.LongestWait);
        Itself.Tell("misled", player.Misled);
        return 0;
    }
}
