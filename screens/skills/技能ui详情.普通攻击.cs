/*
 * Fills the detail panel with fixed text for the ordinary attack, with no skill looked up; the
 * upgrade and dismantling parts are hidden, and equip and unequip are greyed out.
 */
namespace 青砚山;

/// <summary>战斗环上的空格：走到这里是普通攻击，没有什么可装卸。</summary>
public sealed partial class 技能ui详情
{
    public static void 打开普通攻击() => 创建()?.初始化普通攻击();

    void 初始化普通攻击()
    {
        技能图标.Sprite = 游戏图标.获取技能图标(null);
        技能名称文本.Value = "普通攻击";
        技能品质文本.Value = "凡品";
        技能类型文本.Value = "通用";
        技能等级文本.Value = "技能等级: 1";
        技能数量文本.Value = "技能数量: 0";
        技能描述文本.Value = 技能显示.格式化技能介绍("造成一次物理攻击100%的普通攻击伤害。");
        解锁效果.Active = 代价.Active = 分解.Active = 升级按钮.Node.Active = false;
        装备按钮.Grey = 卸下按钮.Grey = true;
    }
}
