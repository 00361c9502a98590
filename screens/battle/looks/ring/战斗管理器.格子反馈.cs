/*
 * Bounces a triggered cell and announces its skill; skills released at one moment are shown in
 * turn.
 */
using Ink;

namespace 青砚山;

public sealed partial class 战斗管理器
{
    /// <summary>「天地游龙·流」自己，和它带出来的三格。</summary>
    const int 一刻最多几招 = 4;

    double 这一刻;
    int 第几招;

    public 技能名提示 技能名提示 { get; set; } = null!;

    partial void 播放格子触发反馈(技能格 格子, 战斗技能实例? 技能)
    {
        if (!战斗画面.有人看) return;
        // No skill at all counts as acting; a skill on cooldown doesn't.
        bool 动作 = 技能 is not { 当前冷却: > 0 };
        if (动作) 格子.跳动(0.22f, 1.14f, 亮: 0.5f);
        else 格子.跳动(0.2f, 1.08f, 亮: 0.2f);
        if (动作 && 技能 != null) 轮流亮出(技能.技能配置, 技能.只作准备);
    }

    /// <summary>一招带出好几招，都在同一刻：走到下一格之前一招一招地亮出来，谁也不盖住谁。</summary>
    void 轮流亮出(技能基类 技能, bool 只作准备)
    {
        (这一刻, 第几招) = (Clock.Now, 这一刻 == Clock.Now ? 第几招 + 1 : 0);
        double 时 = 这一刻;
        if (第几招 == 0) 亮出();
        else After(第几招 * 角色脚本.数据.速度换算() / 一刻最多几招, () =>
        {
            // Dropped if a newer moment has begun meanwhile. The third skill waits 2 / 4 of
            // 速度换算().
            if (时 == 这一刻) 亮出();
        });

        void 亮出()
        {
            技能名提示.显示(技能.技能名称, 技能.是否是特殊技能);
            if (只作准备) 角色脚本.得到("蓄势");
            else 法相.显出(技能);
        }
    }

    partial void 显示招式(技能基类 技能)
    {
        if (战斗画面.有人看) 出招.收招(技能);
    }
}
