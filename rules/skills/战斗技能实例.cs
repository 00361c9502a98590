/*
 * Counts steps on one ring square and decides what each step does. 尝试触发 counts down, or prepares a
 * two-stage skill, or releases it and restarts the countdown; the progress methods only read that
 * state. A new instance starts at 0, so it can act on the first step.
 */
namespace 青砚山;

/// <summary>战斗环上一格里的技能：还要踩几次才释放。</summary>
public sealed class 战斗技能实例(技能基类 技能配置, int 技能等级)
{
    public 技能基类 技能配置 { get; } = 技能配置;
    public int 技能等级 { get; } = Math.Max(1, 技能等级);

    /// <summary>还要白踩几次，零就是下次能放。</summary>
    public int 当前冷却 { get; private set; }

    /// <summary>二次触发的技能，第一次能放时只作准备，再踩一次才释放。</summary>
    public bool 已等待二次触发 { get; private set; }

    /// <summary>下一次踩到，只是作准备。</summary>
    public bool 只作准备 => 当前冷却 == 0 && 技能配置.是否二次触发生效 && !已等待二次触发;

    /// <summary>
    /// A skill needing 2 triggers waits 1 empty step between releases.
    /// </summary>
    public int 最大冷却 => 技能配置.获取当前所需触发次数(技能等级) - 1;

    /// <summary>格子的遮罩：一是刚放完，零是能放了。</summary>
    public float 获取当前进度() => 进度(当前冷却);

    /// <summary>再踩一次之后的遮罩。</summary>
    public float 预计算踩格后进度()
    {
        if (当前冷却 > 0) return 进度(当前冷却 - 1);
        return 只作准备 ? 0 : 1;
    }

    /// <summary>主角踩到这一格。返回技能有没有动作，只作准备也算；还在数次数则没有。</summary>
    public bool 尝试触发(战斗角色 角色, 战斗角色 目标)
    {
        if (当前冷却 > 0)
        {
            当前冷却--;
            return false;
        }
        if (只作准备)
        {
            // 当前冷却 stays 0, so the next step releases.
            已等待二次触发 = true;
            return true;
        }
        已等待二次触发 = false;
        // Both fields are reset before the effect runs, so it sees the state after release.
        当前冷却 = 最大冷却;
        技能配置.释放技能(角色, 目标, 技能等级);
        return true;
    }

    float 进度(int 冷却) => 最大冷却 > 0 ? (float)冷却 / 最大冷却 : 0;
}
