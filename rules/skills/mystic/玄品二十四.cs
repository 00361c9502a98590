// 纵云梯
using static 青砚山.Buff叠加策略;
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

public sealed class 玄品二十四() : 技能基类(2024, (5, "增加的速度+1"), (10, "增加的速度+2"), (15, "增加的速度+2"))
{
    /// <summary>
    /// Level 10 gives 1 + 9 + 1 + 2 = 13.
    /// </summary>
    static readonly 技能成长 每次增加速度值 = new(1, 1, 1, (5, 1), (10, 2), (15, 2));

    public override string 获取基础描述(int 等级) => $"每次触发增加敌方{每次增加速度值[等级]}点速度，直到上限。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // At the speed cap the cast adds nothing.
        if (目标.返回当前属性(属性.速度) >= 战斗角色.最高速度) return;
        // The count is 0 because 不消耗 spends no uses; the strategy replaces the default overwrite
        // so that repeated casts accumulate.
        目标.添加Buff(新Buff("buff_1047_speed_up", 速度加成, 每次增加速度值[技能等级], 0, 不消耗) with { 叠加策略 = 数值叠加层数刷新 });
    }
}
