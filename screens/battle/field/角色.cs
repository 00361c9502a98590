/*
 * Builds the hero's 战斗角色 anew from the current growth and save, and connects it to the display.
 * Because 初始化 makes a new object, 人物移动 can recognise a restart by the changed reference. Death
 * goes from 倒下 to 战场.角色死亡回调.
 */
using Ink;

namespace 青砚山;

/// <summary>战斗环上的主角。每次从头开始都按现在的养成重新建立。</summary>
public sealed partial class 角色 : Behaviour
{
    public 战斗管理器 战场 { get; set; } = null!;
    public 生命条 血条 { get; set; } = null!;
    public 骨骼角色表现? 骨骼表现 { get; set; }

    public 战斗角色 数据 { get; private set; } = new("测试主角");

    public void 初始化(战斗流程适配器 适配器)
    {
        数据 = new("测试主角") { 跳过下一次神速立即攻击 = true, 现场 = 战场 };
        数据.计算所有养成属性加成();
        // Runs after the growth bonuses are in, so the adapter adjusts a hero who already has
        // them.
        适配器.调整主角(数据);
        if (存档系统.实例?.数据 is { } 存档) 数据.初始化战斗技能(存档.技能, 存档.携带的普通技能ID, 存档.携带的特殊技能ID);

        // The handlers go on a new object, so they do not pile up over restarts.
        数据.受伤回调 += 受伤;
        数据.受伤反馈回调 += 反馈 => 显示伤害(反馈);
        数据.治疗回调 += 数量 => 显示恢复(数量, 吸血: false);
        数据.吸血回调 += 数量 => 显示恢复(数量, 吸血: true);
        数据.护盾变化回调 += 变化 => 护盾变化处理(变化);
        数据.死亡回调 += 倒下;
        血条.显示(数据, 马上到位: true);
        骨骼表现?.初始化();
        登场();
    }

    void 受伤(long 伤害量) => 骨骼表现?.播放受伤();

    void 倒下()
    {
        骨骼表现?.播放死亡();
        战场.角色死亡回调();
    }

    // 画面上的时刻

    partial void 登场();
    partial void 显示伤害(战斗伤害反馈信息 反馈);
    partial void 显示恢复(long 数量, bool 吸血);
    partial void 护盾变化处理(long 变化);
}
