/*
 * Feeds the real battle flow from settings chosen by a test. 开打 borrows the battle into 面板,
 * creates its interface and hands itself over as adapter; from then on the flow calls back here
 * for each input, result, hero and enemy. The tests read 结果, 场数 and 足迹, which only grow.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

/// <summary>借走主线的战斗，打一种由检查说了算的模式。</summary>
sealed class 假战斗 : 战斗流程适配器
{
    public List<战斗结束类型> 结果 { get; } = [];
    public int 场数 { get; private set; }
    /// <summary>主角依次踩到的格子。</summary>
    public List<int> 足迹 { get; } = [];

    public long 敌人生命 { get; init; } = long.MaxValue;
    public long 敌人攻击 { get; init; }
    public long 主角生命 { get; init; } = 1_000_000;
    public 战斗后续行为 胜利后 { get; init; } = 战斗后续行为.继续下一战;
    public 战斗后续行为 失败后 { get; init; } = 战斗后续行为.重置人物后继续;
    public bool 敌人只是换阶段 { get; init; }
    public Action 敌人登场时 { get; set; } = () => { };
    public Action 敌人倒下时 { get; set; } = () => { };

    public required Node 面板 { get; init; }
    public 战斗流程管理器 流程 { get; private set; } = null!;
    public 战斗管理器 战场 => 流程.Node.Get<战斗管理器>()!;

    /// <summary>主角每格都是普攻。</summary>
    public 假战斗 开打()
    {
        Array.Clear(快捷_存档.存档.携带的特殊技能ID);
        战斗场景载入.实例!.借出战斗(面板);
        流程 = UI管理器.创建UI("战斗", 面板)!.Get<战斗流程管理器>()!;
        流程.初始化适配器(this);
        return this;
    }

    public void 初始化() { }

    public 战斗流程输入 获取当前战斗输入()
    {
        // Counted when an input is asked for, so the running fight is included, and so is a
        // rebuild that asks again.
        场数++;
        return new(怪物类型.普通, 1);
    }

    public 战斗后续行为 处理战斗结果(战斗结果 这一场, 战斗流程输入 本次输入)
    {
        结果.Add(这一场.结束类型);
        return 这一场.结束类型 == 战斗结束类型.胜利 ? 胜利后 : 失败后;
    }

    public void 调整主角(战斗角色 主角)
    {
        (主角.最大生命, 主角.当前生命, 主角.物理攻击) = (主角生命, 主角生命, 100);
        主角.造成伤害前 += () => 足迹.Add(脚下的格子());
    }

    int 脚下的格子()
    {
        人物移动 走 = 战场.人物移动脚本;
        Vector2 脚 = 走.Node.Position - new Vector2(0, 走.脚底UI偏移);
        // Cells count from 1; 0 means the feet are in none of them.
        return 1 + 走.技能格子预制体.GetAllBelow<技能格>().FindIndex(格 => 格.包含(脚));
    }

    public void 调整敌人(战斗角色 敌人, 战斗流程输入 输入)
    {
        敌人登场时();
        (敌人.最大生命, 敌人.当前生命, 敌人.物理防御) = (敌人生命, 敌人生命, 0);
        (敌人.物理攻击, 敌人.法术攻击) = (敌人攻击, 敌人攻击);
    }

    public 主线掉落? 敌人倒下(战斗流程输入 输入)
    {
        敌人倒下时();
        return null;
    }
}
