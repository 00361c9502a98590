/*
 * Fills one row of the fusion picker with a pet's looks and skills, and reports its ID when
 * clicked.
 */
using Ink;

namespace 青砚山;

/// <summary>可以选来合成的一只灵兽，和它会的技能；没有伴的暗着。</summary>
public sealed class 灵兽候选项 : Behaviour
{
    public Image 宠物图标 { get; set; } = null!;
    public Text 宠物名称文本 { get; set; } = null!;
    public Node 技能列表 { get; set; } = null!;
    public Button 选中按钮 { get; set; } = null!;
    public Text 没有伴文本 { get; set; } = null!;

    public void 显示(灵兽基类 灵兽, string? 为何没有伴, Action<int> 选中)
    {
        // The click handler captures this number rather than the pet object.
        int 灵兽ID = 灵兽.灵兽ID;
        宠物图标.Sprite = 灵兽显示.加载灵兽图标(灵兽);
        宠物名称文本.Value = 灵兽.灵兽名称 ?? "";
        选中按钮.Clicked = () => 选中(灵兽ID);
        // Null means the pet can be used without remark. A reason, even an empty one, greys the
        // button and dims the icon.
        选中按钮.Grey = 为何没有伴 != null;
        宠物图标.Alpha = 为何没有伴 == null ? 1 : 0.4f;
        没有伴文本.Value = 为何没有伴 ?? "";
        技能列表.铺开(灵兽.获取有效技能列表(), (牌, 技能ID) =>
        {
            奖励样子 样子 = 灵兽显示.技能(技能ID);
            Text 文本 = 牌.GetBelow<Text>()!;
            (文本.Value, 文本.Color) = (样子.名称, 样子.颜色);
        });
    }
}
