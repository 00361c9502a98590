/*
 * Keeps short-lived skill states as a remaining count plus a strength. The 开始 methods overwrite an
 * earlier state and grant at least one use; the 推进 and 尝试 methods spend one use per call and have
 * no effect once the count is 0.
 */
namespace 青砚山;

/// <summary>技能给主角的几种用完就没有的状态。</summary>
public sealed partial class 战斗角色
{
    int 普攻连携剩余次数;
    float 普攻连携每次增伤;
    float 普攻连携当前增伤;

    int 临时物理吸血剩余次数;
    float 临时物理吸血倍率;

    int 法术伤害继承剩余次数;
    long 法术伤害继承值;

    /// <summary>下一次神速不再立即普攻。</summary>
    public bool 跳过下一次神速立即攻击 { get; set; }

    public bool 普攻连携进行中 => 普攻连携剩余次数 > 0;

    /// <summary>接下来几次普攻，一次比一次重。</summary>
    public void 开始普攻连携(int 连携次数, float 每次增伤倍率)
    {
        普攻连携剩余次数 = Math.Max(1, 连携次数);
        // With 0.2 per step the current bonus starts at 0.2, then becomes 0.4 and 0.6 as 推进普攻连携 is
        // called.
        普攻连携当前增伤 = 普攻连携每次增伤 = Math.Max(0, 每次增伤倍率);
    }

    /// <summary>踩到普通技能格，连携就断了。</summary>
    public void 通知普通技能动作() => 普攻连携剩余次数 = 0;

    void 推进普攻连携()
    {
        if (!普攻连携进行中) return;
        普攻连携剩余次数--;
        普攻连携当前增伤 += 普攻连携每次增伤;
    }

    /// <summary>接下来几次物理伤害，每次按物理攻击吸血。</summary>
    public void 开始临时物理吸血(int 次数, float 吸血倍率) =>
        (临时物理吸血剩余次数, 临时物理吸血倍率) = (Math.Max(1, 次数), Math.Max(0, 吸血倍率));

    void 尝试触发临时物理吸血()
    {
        if (临时物理吸血剩余次数 < 1 || 临时物理吸血倍率 <= 0) return;
        // The use is spent before healing, so it is gone even when health is already full.
        临时物理吸血剩余次数--;
        吸血(战斗数值.量化((double)返回当前核心属性(属性.物理攻击) * 临时物理吸血倍率));
    }

    /// <summary>接下来几次法术伤害，每次都加上继承来的这些。</summary>
    public void 开始法术伤害继承(int 次数, long 继承伤害) =>
        (法术伤害继承剩余次数, 法术伤害继承值) = (Math.Max(1, 次数), Math.Max(0, 继承伤害));

    long 尝试消耗法术伤害继承()
    {
        if (法术伤害继承剩余次数 < 1) return 0;
        法术伤害继承剩余次数--;
        return 法术伤害继承值;
    }
}
