using System.Diagnostics;
using Ink;

namespace 青砚山.桌面;

/// <summary>How long the loot of a long absence takes to find its place, in one transaction as the offline earnings hand it over.</summary>
static class EquipmentBench
{
    const int Pieces = 20_000;
    const int Stage = 300;

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        using var game = new Windowless(Game.Assembly, 场景.直接进入);
        game.Pass(1);
        Route();
        return [("equipment.route20000.seconds", Enumerable.Range(0, 5).Select(_ => Route()).Min())];
    }

    static double Route()
    {
        快捷_存档.存档.装备.装备背包.Clear();
        快捷_存档.存档.装备.更新集合认证码();
        装备实例[] loot = [.. Enumerable.Range(0, Pieces).Select(i => 装备生成器.生成指定品质掉落装备(Stage, (装备品质)(i % 6)))];
        var watch = Stopwatch.StartNew();
        存档系统.实例!.执行立即保存事务(() => 快捷_存档.存档.装备.处理掉落装备(loot), null);
        return watch.Elapsed.TotalSeconds;
    }
}
