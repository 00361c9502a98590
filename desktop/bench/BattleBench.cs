using Ink;

namespace 青砚山.桌面;

/// <summary>What the running battle costs to look at, with all that breathes, flies and falls: half a minute each of a new game, of a late hero's endless fight of spells, and of enemies that fall one after the other.</summary>
static class BattleBench
{
    const int Frames = 30 * 60;

    /// <summary>A hero as fast as can be, with a spell in every cell.</summary>
    sealed class LateFight(long life) : 战斗流程适配器
    {
        public void Begin(游戏数据 save)
        {
            save.技能.已拥有.Clear();
            save.技能.已拥有.AddRange(技能名录.全部.Select(static skill => new 存档技能类(skill.技能ID, 技能成长.最高等级, 0)));
            SimulatedPlayer.PlaceBestSkills(save);
            副本战斗.开战(战斗场景载入.实例!.Node, this);
        }

        public void 初始化() { }
        public 战斗流程输入 获取当前战斗输入() => new(怪物类型.普通, 500);
        public 战斗后续行为 处理战斗结果(战斗结果 result, 战斗流程输入 fight) => 战斗后续行为.继续下一战;
        public void 调整主角(战斗角色 hero) => (hero.速度, hero.最大生命, hero.当前生命) = (525, long.MaxValue / 4, long.MaxValue / 8);
        public void 调整敌人(战斗角色 enemy, 战斗流程输入 fight) => enemy.最大生命 = enemy.当前生命 = life;
    }

    public static IReadOnlyList<(string Name, double Value)> Run() =>
    [
        ("battle.draw.copies", Watch(null, out long bytes)),
        ("battle.draw.bytes", bytes),
        ("battle.late.copies", Watch(new(life: long.MaxValue / 2), out _)),
        ("battle.deaths.copies", Watch(new(life: 1), out _)),
    ];

    /// <summary>How many plain copies of the picture a frame is worth, and what it takes of the memory.</summary>
    static double Watch(LateFight? late, out long bytes)
    {
        using var game = new Windowless(Game.Assembly, 场景.直接进入);
        (Screen.Size, Screen.Watched) = (DrawingBench.Size, true);
        game.Pass(1);
        // What saving takes is another figure.
        存档系统.实例!.保存延迟 = 存档系统.实例.战斗中最长保存间隔 = 600;
        late?.Begin(快捷_存档.存档);
        double battle = 0, copies = 0;
        bytes = 0;
        for (int i = -Frames / 4; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            double frame = DrawingBench.Seconds(DrawingBench.Frame);
            long taken = GC.GetAllocatedBytesForCurrentThread() - before;
            double copy = DrawingBench.Seconds(DrawingBench.CopyPicture);
            if (i >= 0) (battle, copies, bytes) = (battle + frame, copies + copy, bytes + taken);
        }
        bytes /= Frames;
        return battle / copies;
    }
}
