/*
 * Keeps the scene's instance in 实例 and cancels a settlement in progress when the machine sleeps.
 */
using Ink;

namespace 青砚山;

/// <summary>
/// 主场景里一直在的一个，离线收益在它身上结算。另有几样算法归在它名下，放在各自的题目那里：
/// 属性文本在 basics/numbers，敌人属性在 battle/enemies，锁妖塔价格在 cultivation/spirits，携带技能在 skills，品质的字色在 screens/ui/kit。
/// </summary>
public partial class 综合数据管理 : Behaviour
{
    public static 综合数据管理? 实例 { get; private set; }

    protected override void OnCreated() => 实例 = this;

    /// <summary>电脑睡下了；只是切到别的窗口不算。</summary>
    protected override void OnPause(bool paused)
    {
        if (paused) 取消进行中的离线结算();
    }

    protected override void OnDestroyed()
    {
        // Only the current holder clears 实例, so a late destroy can't wipe out a newer instance.
        if (实例 == this) 实例 = null;
    }
}
