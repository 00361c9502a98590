/*
 * Opens the detail panel for an empty battle slot: the ordinary attack on top, and below it the
 * skills that could go in. 打开空格 passes the slot number through to each row's press handler. 放进
 * then writes the skill to the save, refreshes the open list and closes the panel.
 */
using Ink;

namespace 青砚山;

/// <summary>战斗环上的空格：走到这里是普通攻击。下面列出放得进这一格的技能，点一门就放好了。</summary>
public sealed partial class 技能ui详情
{
    public Node 空格 { get; set; } = null!;
    public Text 空格提示 { get; set; } = null!;
    public Node 可放的技能 { get; set; } = null!;

    public static void 打开空格(int 格子编号) => 创建()?.初始化普通攻击(格子编号);

    /// <summary>
    /// Offers skills that are owned, not yet carried and of a kind the slot takes, which 获取技能栏下标
    /// shows by an index of 0 or more. Best quality comes first, then highest level.
    /// </summary>
    void 初始化普通攻击(int 格子编号)
    {
        技能图标.Sprite = 游戏图标.获取技能图标(null);
        技能名称文本.Value = "普通攻击";
        技能品质文本.Value = "凡品";
        技能类型文本.Value = "通用";
        技能等级文本.Value = "技能等级: 1";
        技能数量文本.Value = "技能数量: 0";
        技能描述文本.Value = 技能显示.格式化技能介绍("造成一次物理攻击100%的普通攻击伤害。");
        foreach (Node 部分 in (Node[])[解锁效果, 代价, 按钮]) 部分.Active = false;

        (技能基类 技能, int 等级)[] 各技能 = [
            .. from 技能 in 技能表.全部
               let 拥有 = 快捷_存档.存档.技能.获取技能(技能.技能ID)
               where 拥有 != null && !快捷_存档.存档.技能已携带(技能.技能ID) && 游戏数据.获取技能栏下标(格子编号, 技能.是否是特殊技能) >= 0
               orderby 技能.技能品质 descending, 拥有.技能等级 descending
               select (技能, 拥有.技能等级)];
        空格.Active = true;
        空格提示.Value = 各技能.Length > 0 ? "这一格还空着，点一门技能放进来" : "这一格还空着。学会了新技能，就能放在这里";
        可放的技能.GetAbove<ScrollView>()!.Node.Active = 各技能.Length > 0;
        可放的技能.铺开(各技能, (格, 项) =>
        {
            Sprite? 图标 = 游戏图标.获取技能图标(项.技能);
            格.Get<物品按钮>()!.显示(图标, 图标, 项.技能.技能名称, 品质字色.返回品质字体颜色(项.技能.技能品质), $"LV{项.等级}", 按下: () => 放进(项.技能, 格子编号));
        });
    }

    void 放进(技能基类 技能, int 格子编号)
    {
        快捷_存档.存档.携带技能(技能, 格子编号);
        技能列表面板.刷新打开的列表();
        点击关闭.关上(Node);
    }
}
