/*
 * Shows one reward enlarged, built from its 奖励样子; the second overload takes a ready-made look,
 * with an amount of zero or less left blank.
 */
using Ink;

namespace 青砚山;

/// <summary>把一份奖励放大来看。</summary>
public sealed class 奖励详情显示页面 : Behaviour
{
    public 物品按钮 背景图 { get; set; } = null!;
    public Text 名称文本 { get; set; } = null!;
    public Text 类别文本 { get; set; } = null!;
    public Text 介绍文本 { get; set; } = null!;

    public void 初始化(奖励数据 数据) => 初始化(奖励样子.看(数据), 数据.数量);

    public void 初始化(奖励样子 样子, long 数量)
    {
        背景图.显示(样子.图标, 样子.品质背景, 数量: 数量 > 0 ? 数值显示工具.格式化(数量) : "", 种类: 样子.种类);
        (名称文本.Value, 名称文本.Color) = (样子.名称, 样子.颜色);
        类别文本.Value = 样子.类别;
        介绍文本.Value = 样子.介绍 ?? "奖励内容。";
    }
}
