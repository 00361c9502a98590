/*
 * Lists the enchant stones usable on one piece of equipment and hands the chosen stone's ID to a
 * callback. 打开 creates the panel and passes the item to 初始化, which sizes the frame, then fills one
 * row per stone; 说明 words the effect. A click runs the callback first and closes the panel
 * afterwards.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>这件装备能用的附魔石。这里只选，不附魔。</summary>
public sealed class 装备附魔面板 : Behaviour
{
    const int 最多行 = 9;
    const float 行高 = 266, 其余高 = 384;

    public Text 说明文本 { get; set; } = null!;
    public ScrollView 附魔石列表 { get; set; } = null!;

    public static void 打开(装备实例 件, Action<int> 选择回调) =>
        UI管理器.创建叠加点击关闭面板("预制体/装备/附魔面板")?.Get<装备附魔面板>()?.初始化(件, 选择回调);

    void 初始化(装备实例 件, Action<int> 选择回调)
    {
        说明文本.Value = $"{件.类型}可用附魔石；首次附魔最高为本等阶上限，同属性强化每次增加上限的3%～10%，最高达到上限的150%。";
        int[] 各石 = [.. 装备附魔系统.获取可用附魔石(件.类型)];
        FitRoom 外框 = Node.Get<FitRoom>()!;
        // Height grows with the rows up to nine: 3 stones give 384 + 3 × 266 = 1182, while 9 or
        // more give 2778 and the rest are reached by scrolling.
        外框.Size = 外框.Size!.Value with { Y = 其余高 + (Math.Min(各石.Length, 最多行) * 行高) };
        附魔石列表.Content!.铺开(各石, (行, 石) =>
        {
            物品类 配置 = 快捷_物品.获取物品配置(石)!;
            int 数量 = 快捷_物品.获取物品数量(石);
            行.Find<Image>("品质框")!.Sprite = 游戏图标.获取品质背景(配置.品质);
            行.Find<Image>("物品图标")!.Sprite = 游戏图标.获取物品图标(石);
            行.Find<Text>("题/物品名称文本")!.Value = 配置.名称;
            行.Find<Text>("物品数量文本")!.Value = $"持有：{数量}";
            行.Find<Text>("附魔石说明文本")!.Value = 说明(件, 装备附魔系统.获取属性(石)!.Value);
            行.Find<Text>("来源文本")!.Value = 数量 > 0 ? "" : 配置.来源说明;
            行.Get<CanvasGroup>()!.Alpha = 数量 > 0 ? 1 : 0.6f;
            Button 选中按钮 = 行.Get<Button>()!;
            选中按钮.Interactable = 数量 > 0;
            选中按钮.Clicked = () =>
            {
                选择回调(石);
                点击关闭.关上(Node);
            };
        });
    }

    static string 说明(装备实例 件, 属性列表 属性)
    {
        // A stone of the same attribute strengthens the present enchantment, so the range shown is
        // the gain; any other attribute replaces it, so the range shown is the new value.
        if (件.附魔词缀 is { } 现有 && 现有.属性类型 == 属性)
        {
            (float 最少, float 最多) = 装备附魔系统.获取强化区间(件.当前等级, 属性);
            return $"当前附魔:\n{属性}+{绿(写(现有.数值))}\n强化增加:{写(最少)}～{写(最多)}  封顶:{写(装备附魔系统.获取附魔上限(件.当前等级, 属性))}";
        }
        装备附魔系统.尝试获取附魔区间(件.当前等级, 属性, out var 区间);
        return $"附魔后:\n{属性}+{绿($"{写(区间.最小)}～{写(区间.最大)}")}\n非同源属性:覆盖";

        string 写(float 数值) => 数值显示工具.返回属性文本(属性, 数值);
        static string 绿(string 文) => 色板.词缀[0].写(文);
    }
}
