/*
 * Saves a fully stocked game many times in a temporary data folder and reports each cost as a
 * ratio to one plain JSON serialising of the same tree, so the figures do not hang on the speed of
 * the machine. Run starts a scene that holds just the save system, fills the save and hands the
 * system to Measure, which runs four timings in turn. The data folder is global state, so it is
 * switched before the game starts and put back after it has ended.
 */
using System.Diagnostics;
using System.Text.Json;
using Ink;

namespace 青砚山.桌面;

/// <summary>What saving costs with everything owned, as multiples of one plain JSON serialising of the same tree.</summary>
static class SaveBench
{
    const int WarmUps = 150;
    const int Rounds = 60;
    const int Marks = 1000;

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        string usual = Folders.Data;
        Folders.Data = Directory.CreateTempSubdirectory("ink-").FullName;
        try
        {
            Scene.Define("save bench", static () =>
            {
                Tap账户临时数据.尝试保存(new 本地登录服务().登录().Result, out _);
                Scene.Add(new Node("存档系统")).Add<存档系统>();
            });
            App.Start(Game.Assembly, "save bench");
            OwnEverything(快捷_存档.存档);
            return Measure(存档系统.实例!);
        }
        finally
        {
            // Ending comes first: behaviours hear of the quit while the data folder is still the
            // temporary one. Only then is that folder deleted and the usual path restored.
            App.End();
            Directory.Delete(Folders.Data, recursive: true);
            Folders.Data = usual;
        }
    }

    static void OwnEverything(游戏数据 tree)
    {
        for (int i = 0; i < 装备数据.装备背包容量; i++)
        {
            // Types go round in sixes and levels from 1 to 50: piece 57 has type 3 and level 8.
            var piece = new 装备实例((装备类型)(i % 6), 等级: 1 + (i % 50));
            piece.应用新版掉落数据(装备品质.套装, 强化次数: 12);
            piece.不可洗练词缀 = [Affix(i), Affix(i + 1), Affix(i + 2)];
            piece.可洗练词缀 = [Affix(i + 3), Affix(i + 4), Affix(i + 5), Affix(i + 6)];
            piece.附魔词缀 = Affix(i + 7);
            tree.装备.装备背包.Add(piece);
        }
        foreach (技能条目 skill in 技能名录.全部) tree.技能.添加指定技能(skill.技能ID, 50);
        foreach (物品类 item in 物品表.全部.Take(150)) 快捷_物品.添加物品(item.id, 1000);
        foreach (锁妖塔类 spirit in 锁妖塔表.全部) 快捷_锁妖塔.添加锁妖塔(spirit.id, spirit.数量上限);
    }

    /// <summary>
    /// Affix(45) gives attribute 5, value 16.75 and quality 5. The eight affixes of one piece have
    /// different attributes, as these repeat only after 40.
    /// </summary>
    static 词缀数据 Affix(int i) => new((属性列表)(i % 40), 0.1f + (i * 0.37f), (品质等级)(i % 10));

    /// <summary>Takes turns, so that a busy machine slows all alike, and compares the medians.</summary>
    static IReadOnlyList<(string, double)> Measure(存档系统 saves)
    {
        // The order counts: the first entry is the unit that the medians are divided by.
        Func<double>[] measures =
        [
            () => Time(() => JsonSerializer.SerializeToUtf8Bytes(saves.数据)),
            () => Time(() => SignAndSave(saves)),
            () => TransactionWithoutDisk(saves),
            () => Time(() => MarkOften(saves)) / Marks,
        ];
        List<double>[] times = [.. measures.Select(_ => new List<double>())];
        // Rounds -150 to -1 run but are not kept.
        for (int round = -WarmUps; round < Rounds; round++)
            for (int i = 0; i < measures.Length; i++)
                if (measures[i]() is var time && round >= 0) times[i].Add(time);

        // Of 60 sorted times this takes index 30, the upper of the middle two.
        double[] medians = [.. times.Select(list => list.Order().ElementAt(Rounds / 2))];
        return [("save.full.ratio", medians[1] / medians[0]), ("save.transaction.ratio", medians[2] / medians[0]), ("save.mark.ratio", medians[3] / medians[0])];
    }

    static void SignAndSave(存档系统 saves)
    {
        游戏数据 tree = saves.数据!;
        // The four codes are renewed before the save, so their cost is part of the figure.
        tree.装备.更新集合认证码();
        tree.物品.更新集合认证码();
        tree.技能.更新集合认证码();
        tree.锁妖塔.更新集合认证码();
        saves.立即保存();
    }

    /// <summary>Ends with the first step on the disk: what follows is the disk's time.</summary>
    static double TransactionWithoutDisk(存档系统 saves)
    {
        var watch = Stopwatch.StartNew();
        // Stopping a stopped watch does nothing, so later disk steps leave the time as it is.
        Disk.BeforeStep = _ => watch.Stop();
        saves.执行立即保存事务(() => 快捷_货币.加铜币(1), null);
        Disk.BeforeStep = null;
        return watch.Elapsed.TotalMilliseconds;
    }

    static void MarkOften(存档系统 saves)
    {
        for (int i = 0; i < Marks; i++) saves.标记数据变动();
    }

    static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
