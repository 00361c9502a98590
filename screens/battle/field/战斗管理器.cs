/*
 * Runs a fight from its start to a single result. 开始战斗 opens it, OnUpdate counts down while 交战中
 * holds, and time running out, the hero's death and the enemy's death all meet in 结束战斗, where
 * 战斗已结束 lets the first one through. 人物移动 reports each triggered cell to 人物移动到位触发回调, which resolves
 * the attack or skill. Between 敌人死亡开始回调 and 敌人死亡回调 the enemy is falling: the fight is not over,
 * yet 交战中 is already false, so walking, attacks and the clock stand still.
 */
using Ink;

namespace 青砚山;

/// <summary>一场战斗：倒计时，主角踩到的每一格，恰好一个结果。</summary>
public sealed partial class 战斗管理器 : Behaviour, 战斗现场
{
    float 战斗倒计时秒数;
    bool 阶段切换保留倒计时;
    bool 战斗已结束 = true;
    double 剩余战斗时间;

    public 角色 角色脚本 { get; set; } = null!;
    public 敌人 敌人脚本 { get; set; } = null!;
    public 人物移动 人物移动脚本 { get; set; } = null!;

    public Action<战斗结果>? 战斗结束回调 { get; set; }
    public Action? 敌人死亡开始通知 { get; set; }

    /// <summary>双方都还站着。只有这时主角走动、敌人出手、时间流逝。</summary>
    public bool 交战中 => !战斗已结束 && !敌人脚本.已进入死亡流程;

    public bool 当前敌人是否Boss => 敌人脚本.是Boss;

    public void 配置战斗倒计时(float 总秒数, bool 阶段切换保留) => (战斗倒计时秒数, 阶段切换保留倒计时) = (总秒数, 阶段切换保留);

    public float 获取剩余战斗时间() => (float)剩余战斗时间;

    /// <summary>从头开始：主角是新的，从第一格走起。否则主角带着现在的样子接着打。</summary>
    /// <param name="半路换下">主角打到一半换了本事：这是换之前的他，伤和时间都接着算。</param>
    public void 开始战斗(bool 从头开始, bool 灵兽开场 = true, 战斗角色? 半路换下 = null)
    {
        (战斗已结束, 败因) = (false, null);
        角色脚本.数据.重置死亡状态();
        出战灵兽.迎敌(角色脚本.数据, 敌人脚本.数据, 敌人是新来的: 灵兽开场);
        // A hero swapped in halfway leaves the clock alone. Otherwise it refills unless a stage
        // change keeps it: with 20 seconds left, 阶段切换保留倒计时 set and 从头开始 false, it stays at 20.
        if (半路换下 != null) 角色脚本.数据.接着(半路换下);
        else if (从头开始 || !阶段切换保留倒计时 || 剩余战斗时间 <= 0) 剩余战斗时间 = 战斗倒计时秒数;
        // Returning here leaves a running chain and the walk untouched, so both carry over to the
        // next enemy.
        if (!从头开始) return;
        中断仙品溢出连斩();
        人物移动脚本.初始化();
    }

    protected override void OnUpdate()
    {
        if (交战中)
        {
            剩余战斗时间 = Math.Max(0, 剩余战斗时间 - Clock.Delta);
            if (剩余战斗时间 <= 0) 结束战斗(战斗结束类型.失败);
        }
        更新剩余时间文本();
    }

    /// <summary>这一场败在哪里；还打着，或者赢了，就是空的。</summary>
    public string? 败因 { get; private set; }

    /// <summary>谁先到算谁的，后来的都不算。</summary>
    public void 结束战斗(战斗结束类型 结束类型)
    {
        if (战斗已结束) return;
        // The state and 败因 are settled before the callback, because the callback may start the
        // next fight, which clears both. Nothing after Invoke may touch them.
        战斗已结束 = true;
        var 结果 = new 战斗结果(结束类型, 角色脚本.数据, 敌人脚本.数据);
        败因 = 结果.败因;
        // A hero with life left can only have lost to the clock, which is how the two defeats are
        // told apart.
        if (结束类型 == 战斗结束类型.失败) 显示战败(时间到了: 角色脚本.数据.当前生命 > 0);
        战斗结束回调?.Invoke(结果);
    }

    public void 角色死亡回调() => 结束战斗(战斗结束类型.失败);

    public void 敌人死亡回调() => 结束战斗(战斗结束类型.胜利);

    /// <summary>战斗就要收起来了：正在倒下的敌人不等他碎完，就算赢。</summary>
    public void 收场()
    {
        // Does nothing unless the enemy is falling, and 结束战斗 drops a repeat, so it can be called
        // more than once.
        if (敌人脚本.已进入死亡流程) 敌人死亡回调();
    }

    public void 敌人死亡开始回调()
    {
        if (敌人脚本.是Boss) 中断仙品溢出连斩();
        敌人死亡开始通知?.Invoke();
    }

    /// <summary>主角踩到一格：有技能就动技能，空格就普攻。</summary>
    public void 人物移动到位触发回调(技能格 当前触发格子, 战斗技能实例? 技能)
    {
        if (战斗已结束) return;
        战斗角色 主角 = 角色脚本.数据, 目标 = 敌人脚本.数据;
        结算每经过一格附加异常层数(主角, 目标);
        播放格子触发反馈(当前触发格子, 技能);
        if (技能 is null)
        {
            主角.普通攻击(目标, 伤害类型.物理伤害, 允许套装追击: true);
            主角.Buff系统.处理消耗事件(Buff消耗事件.经过格子);
            return;
        }

        bool 特殊 = 技能.技能配置.是否是特殊技能;
        if (!特殊) 主角.通知普通技能动作();
        // Here the cell event is handled before the skill fires, but in the empty-cell branch
        // after the hit, so a buff it uses up still counts for a normal attack.
        主角.Buff系统.处理消耗事件(Buff消耗事件.经过格子);
        if (技能.尝试触发(主角, 目标) && !技能.已等待二次触发) 显示招式(技能.技能配置);
        if (特殊 && 目标.当前生命 > 0) 主角.触发中毒效果(目标);
        // Life is read again because the poison just above may have finished the target.
        if (特殊 && 目标.当前生命 > 0) 主角.触发灼烧效果(目标);
    }

    static void 结算每经过一格附加异常层数(战斗角色 主角, 战斗角色 目标)
    {
        if (主角.获取Buff层数(Buff效果类型.每经过一格附加中毒层数) is > 0 and var 中毒) 目标.添加Buff(战斗Buff实例.中毒(中毒));
        if (主角.获取Buff层数(Buff效果类型.每经过一格附加灼烧层数) is > 0 and var 灼烧) 目标.添加Buff(战斗Buff实例.灼烧(灼烧));
    }

    public void 瞬移并触发经过格子固定(int 格子数) => 人物移动脚本.瞬移并触发经过格子固定(格子数);

    // 画面上的时刻

    /// <summary>主角还在原处，下一场就要开始。时间到了的时候，他没有倒下。</summary>
    partial void 显示战败(bool 时间到了);

    /// <summary>一踩到，还没有动作。</summary>
    partial void 播放格子触发反馈(技能格 格子, 战斗技能实例? 技能);

    /// <summary>技能放出来了，打中的都已经算过。</summary>
    partial void 显示招式(技能基类 技能);
}
