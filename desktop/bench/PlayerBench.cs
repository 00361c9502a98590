using Ink;

namespace 青砚山.桌面;

/// <summary>How far a sensible player gets with a new game: the highest stage cleared after some hours, of three players the middle one.</summary>
static class PlayerBench
{
    static readonly int[] hours = [1, 3, 6, 12];

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        int[][] stages = [.. Enumerable.Range(1, 3).Select(seed => Play((ulong)seed))];
        return [.. hours.Select((hour, i) => ($"player.stage.{hour}h", (double)stages.Select(player => player[i]).Order().ElementAt(1)))];
    }

    static int[] Play(ulong seed)
    {
        using Windowless game = SimulatedPlayer.Begin(seed);
        int played = 0;
        return [.. hours.Select(hour =>
        {
            SimulatedPlayer.Play(game, (hour - played) * 3600);
            played = hour;
            return 快捷_存档.存档.最高已通关大关卡;
        })];
    }
}
