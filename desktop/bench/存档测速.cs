/*
 * Measures the cost of a full save, a save transaction and a change mark on a well-filled save, in
 * units of one plain JSON serialising. A small scene with just the save system runs in a temporary
 * data folder, and each figure is taken to its end before the next begins. All of them go through
 * 中位数, which warms up, repeats and takes the median.
 */
using System.Diagnostics;
using System.Text.Json;
using Ink;

namespace 青砚山.桌面;

/// <summary>存档要多快：都以同一棵满树的一次普通 JSON 序列化为一份。</summary>
static class 存档测速
{
    /// <summary>
    /// Each measurement runs 80 times; the first 40 are dropped and index 20 of the sorted rest is
    /// the result. ToArray makes the warm-up runs happen, since a lazy Skip could pass over them
    /// without calling.
    /// </summary>
    const int 次数 = 40;

    /// <summary>在一个临时目录里开一局满档，量完就删。</summary>
    public static IEnumerable<(string 名称, double 值)> 测量()
    {
        var 原目录 = Folders.Data;
        Folders.Data = Directory.CreateTempSubdirectory("bench").FullName;
        Http.Script = new();
        try
        {
            Scene.Define("存档测速", static () =>
            {
                Tap账户临时数据.尝试保存(new 本地登录服务().登录().Result, out _);
                Scene.Add(new Node("存档系统")).Add<存档系统>();
            });
            App.Start(typeof(存档系统).Assembly, "存档测速");
            var 存档 = 存档系统.实例!;
            填满(存档.数据!);

            // The unit has to be known first, as the three figures below are divided by it.
            var 一份 = 中位(() => JsonSerializer.SerializeToUtf8Bytes(存档.数据));
            // The list is filled before the finally block runs, so nothing is measured after the
            // game has ended, although the caller gets an IEnumerable.
            return
            [
                ("save.full.ratio", 中位(() =>
                {
                    重签(存档.数据!);
                    存档.立即保存();
                }) / 一份),
                ("save.transaction.ratio", 事务毫秒(存档) / 一份),
                ("save.mark.ratio", 标记毫秒(存档) / 一份),
            ];
        }
        finally
        {
            // The game ends while its data folder still exists; deleting and restoring the path
            // follow.
            App.End();
            Http.Script = null;
            Directory.Delete(Folders.Data, recursive: true);
            Folders.Data = 原目录;
        }
    }

    static void 填满(游戏数据 树)
    {
        for (var i = 0; i < 装备数据.装备背包容量; i++)
        {
            var 装备 = new 装备实例((装备类型)(i % 6), 等级: 1 + i % 50);
            装备.应用新版掉落数据(装备品质.套装, 强化次数: 12);
            装备.不可洗练词缀 = [词缀(i), 词缀(i + 1), 词缀(i + 2)];
            装备.可洗练词缀 = [词缀(i + 3), 词缀(i + 4), 词缀(i + 5), 词缀(i + 6)];
            装备.附魔词缀 = 词缀(i + 7);
            树.装备.装备背包.Add(装备);
        }
        foreach (var 技能 in 技能名录.全部) 树.技能.添加指定技能(技能.技能ID, 50);
        foreach (var 物品 in 存档系统.物品.Take(150)) 快捷_物品.添加物品(物品.id, 1000);
        foreach (var 妖灵 in 存档系统.锁妖塔) 快捷_锁妖塔.添加锁妖塔(妖灵.id, 妖灵.数量上限);
    }

    /// <summary>
    /// Kind 12 gives attribute 12, value 4.54 and quality 2.
    /// </summary>
    static 词缀数据 词缀(int 种类) => new((属性列表)(种类 % 40), 0.1f + 种类 * 0.37f, (品质等级)(种类 % 10));

    static void 重签(游戏数据 树)
    {
        树.装备.更新集合认证码();
        树.物品.更新集合认证码();
        树.技能.更新集合认证码();
        树.锁妖塔.更新集合认证码();
    }

    /// <summary>从开始到磁盘的第一步：之后都是磁盘的时间。</summary>
    static double 事务毫秒(存档系统 存档)
    {
        var 计时 = new Stopwatch();
        // One hook and one watch serve all rounds: Restart sets the watch going again, and the
        // first disk step stops it.
        Disk.BeforeStep = _ => 计时.Stop();
        try
        {
            return 中位数(() =>
            {
                计时.Restart();
                存档.执行立即保存事务(() => 快捷_货币.加铜币(1), null);
                return 计时.Elapsed.TotalMilliseconds;
            });
        }
        finally
        {
            Disk.BeforeStep = null;
        }
    }

    static double 标记毫秒(存档系统 存档)
    {
        // The time of 1000 marks is divided by 1000, which gives the cost of one.
        const int 连续 = 1000;
        return 中位(() =>
        {
            for (var i = 0; i < 连续; i++) 存档.标记数据变动();
        }) / 连续;
    }

    static double 中位(Action 操作) => 中位数(() =>
    {
        var 开始 = Stopwatch.GetTimestamp();
        操作();
        return Stopwatch.GetElapsedTime(开始).TotalMilliseconds;
    });

    /// <summary>前一半用来热身。</summary>
    static double 中位数(Func<double> 量一次) =>
        Enumerable.Range(0, 2 * 次数).Select(_ => 量一次()).ToArray().Skip(次数).Order().ElementAt(次数 / 2);
}
