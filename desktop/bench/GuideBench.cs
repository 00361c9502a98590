using Ink;

namespace 青砚山.桌面;

/// <summary>Ten new games in which only what is lit is pressed: minutes to some steps of the guide, in the middle one of the ten.</summary>
static class GuideBench
{
    const int Games = 10;
    const double LongestGame = 180;

    static readonly int[] steps = [20, 43, 91];

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        var played = Enumerable.Range(1, Games).Select(static seed => Play((ulong)seed)).ToArray();
        return
        [
            .. steps.Select((step, i) => ($"player.guide.step{step}.minutes", played.Select(game => game.Minutes[i]).Order().ElementAt(Games / 2))),
            ("player.guide.longestwait.minutes", played.Max(static game => game.Player.LongestWait)),
            ("player.guide.misled", played.Sum(static game => game.Player.Misled)),
        ];
    }

    static (double[] Minutes, GuidedPlayer Player) Play(ulong seed)
    {
        Http.Script = new HttpScript().On(程序设置.美团时间, static _ => new HttpReply(Text: $$"""{"data":"{{1790000000000 + (long)(Clock.RealNow * 1000)}}"}"""));
        Dice.Rules = new(seed);
        Screen.Size = new(720, 1560);
        using var game = new Windowless(Game.Assembly, 场景.直接进入);
        game.Pass(1);
        存档系统.实例!.保存延迟 = 存档系统.实例.战斗中最长保存间隔 = 600;
        var player = new GuidedPlayer(game);
        return ([.. steps.Select(step =>
        {
            player.Play(step, LongestGame);
            return player.Minutes;
        })], player);
    }
}
