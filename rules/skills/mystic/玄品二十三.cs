// 土遁·结界
using static 青砚山.Buff效果类型;
using static 青砚山.Buff消耗方式;

namespace 青砚山;

public sealed class 玄品二十三() : 技能基类(2023,
    (5, "双防技能倍率+100%"),
    (10, "减伤提升至20%"),
    (15, "持续次数提升至5次受伤"))
{
    /// <summary>
    /// Level 5 gives 1.2 + 4 × 0.2 + 1 = 3, shown as 300%.
    /// </summary>
    static readonly 技能成长 双防加成 = new(1.2, 0.2, 0.2, (5, 1));
    static readonly 技能成长 减伤 = new(0.1, (10, 0.1));
    static readonly 技能成长 持续受伤次数 = new(3, (15, 2));

    public override string 获取基础描述(int 等级) =>
        $"使双防百分比增加{双防加成[等级]:P0}，减伤增加{减伤[等级]:P0}，怪物造成{持续受伤次数[等级]}次伤害后解除加成。";

    public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级)
    {
        // The three buffs need separate IDs but share one count and one consumption kind, so they
        // run out together as the description promises. Change the count in all three or in none.
        角色.添加Buff(新Buff("buff_1046_phy_def_percent", 物理防御百分比加成, 双防加成[技能等级], 持续受伤次数[技能等级], 按受击伤害次数));
        角色.添加Buff(新Buff("buff_1046_spell_def_percent", 法术防御百分比加成, 双防加成[技能等级], 持续受伤次数[技能等级], 按受击伤害次数));
        角色.添加Buff(新Buff("buff_1046_damage_reduction", 减伤加成, 减伤[技能等级], 持续受伤次数[技能等级], 按受击伤害次数));
    }
}
