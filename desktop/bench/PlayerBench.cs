using Ink;

namespace 青砚山.桌面;

/// <summary>How far a sensible player gets with a new game: the highest stage cleared after some hours, of three players the middle one.</summary>
static class PlayerBench
{
    const double LookEvery = 60;

    static readonly int[] hours = [1, 3, 6, 12];

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        int[][] stages = [.. Enumerable.Range(1, 3).Select(seed => Play((ulong)seed))];
        return [.. hours.Select((hour, i) => ($"player.stage.{hour}h", (double)stages.Select(player => player[i]).Order().ElementAt(1)))];
    }

    static int[] Play(ulong seed)
    {
        // The miracle grows by the time of the network.
        Http.Script = new HttpScript().On(程序设置.美团时间, new HttpReply(Text: """{"data":"1790000000000"}"""));
        Dice.Rules = new(seed);
        using var game = new Windowless(Game.Assembly, Game.MainScene);
        game.Pass(1);
        存档系统.实例!.保存延迟 = 存档系统.实例.战斗中最长保存间隔 = 600;
        告诉玩家.显示奖励 = _ => { };
        double played = 0;
        return [.. hours.Select(hour =>
        {
            for (; played < hour * 3600; played += LookEvery)
            {
                game.Pass(LookEvery, frame: 0.1);
                SimulatedPlayer.LookAfterHero(快捷_存档.存档);
            }
            return 快捷_存档.存档.最高已通关大关卡;
        })];
    }
}
