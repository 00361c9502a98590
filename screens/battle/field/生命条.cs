/*
 * Follows one 战斗角色 and shows its life, maximum and shield. 显示 chooses whom to follow; OnLateUpdate
 * then compares the numbers with 现状, and a change restarts the easing from the value now on the
 * bar.
 */
using Ink;

namespace 青砚山;

/// <summary>头上的血条：生命缓缓到位，刚失去的留一道淡痕，红的从不多于他有的；护盾是上沿的一道。</summary>
public sealed class 生命条 : Behaviour
{
    const double 全条缓动时长 = 1.2, 最小缓动时长 = 0.25, 死亡后回满全条时长 = 0.2;
    const float 护盾最小显示比例 = 0.06f;

    战斗角色? 数据;
    (long 生命, long 上限, long 护盾) 现状;
    double 缓动起始值, 缓动目标值, 缓动时长, 缓动计时;

    public Slider 血条组件 { get; set; } = null!;
    public Node 伤痕 { get; set; } = null!;
    public Image 护盾条图像 { get; set; } = null!;
    public Text 血条文本 { get; set; } = null!;

    /// <summary>换一个人；马上到位的不走缓动。</summary>
    public void 显示(战斗角色 数据, bool 马上到位)
    {
        this.数据 = 数据;
        更新血条UI(换了人: true);
        // Puts the timer at its end, so the next late update writes the target value directly.
        if (马上到位) 缓动计时 = 缓动时长;
    }

    protected override void OnLateUpdate()
    {
        if (!Screen.Watched) return;
        更新血条UI();
        // Equality must pass, because the update that reaches or passes the end is the one that
        // writes the exact target.
        if (缓动计时 > 缓动时长) return;
        缓动计时 += Clock.Delta;
        血条组件.SetSilently(缓动计时 < 缓动时长 ? double.Lerp(缓动起始值, 缓动目标值, 缓动计时 / 缓动时长) : 缓动目标值);
        // The scar spans from the target to the shown value, so it appears while life falls and
        // not while it rises.
        伤痕.Active = 血条组件.Value > 缓动目标值;
        (伤痕.AnchorMin, 伤痕.AnchorMax) = (new((float)缓动目标值, 0), new((float)血条组件.Value, 1));
    }

    void 更新血条UI(bool 换了人 = false)
    {
        if (数据 is null) return;
        var 现在 = (数据.当前生命, 上限: Math.Max(1, 数据.返回当前核心属性(属性.最大生命值)), 数据.护盾);
        if (现在 == 现状) return;
        现状 = 现在;

        (缓动起始值, 缓动目标值, 缓动计时) = (血条组件.Value, Math.Clamp((double)现状.生命 / 现状.上限, 0, 1), 0);
        double 距离 = Math.Abs(缓动目标值 - 缓动起始值);
        // A drop from 1 to 0.5 takes 0.6 seconds; one of 0.1 would take 0.12 and is raised to
        // 0.25. A newcomer at full life fills an empty bar in 0.2.
        缓动时长 = 换了人 && 缓动目标值 >= 0.999 ? 距离 * 死亡后回满全条时长 : Math.Max(最小缓动时长, 距离 * 全条缓动时长);

        护盾条图像.Fill = 现状.护盾 > 0 ? Math.Max(护盾最小显示比例, (float)现状.护盾 / 现状.上限) : 0;
        string 护盾文 = 现状.护盾 > 0 ? "  +" + 数值显示工具.格式化(现状.护盾) : "";
        血条文本.Value = $"{数值显示工具.格式化(现状.生命)}/{数值显示工具.格式化(现状.上限)}{护盾文}";
    }
}
