/*
 * Shows one pill's milestones, comparing how often it has been refined with the count each tier
 * asks for; reached tiers change colour.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一种丹药的四档造化；到了的写成绿字。</summary>
public sealed class 炼丹造化行 : Behaviour
{
    public 物品按钮 丹药图标 { get; set; } = null!;
    public Text 丹药名称 { get; set; } = null!;
    /// <summary>从低到高各档。</summary>
    public Node 各档 { get; set; } = null!;

    public void 显示(丹药炼制属性配置 丹药)
    {
        物品类 物品 = 快捷_物品.获取物品配置(丹药.物品ID)!;
        丹药图标.显示(游戏图标.获取物品图标(物品.id), 游戏图标.获取品质背景(物品.品质), 按下: () => 物品详细面板.打开(物品, 允许背包交互: false));
        丹药名称.Value = 物品.名称;
        int 炼过 = 快捷_丹药.获取炼制次数(物品.id);
        // Pairs tiers with cells by position and stops at the shorter side, so a tier without a
        // cell is not shown.
        foreach ((丹药炼制档位 档, Node 格) in 丹药.档位列表.Zip(各档.Children))
        {
            // The displayed progress is capped: 12 refinings against a tier of 10 read 10/10.
            bool 到了 = 炼过 >= 档.炼制次数;
            Text 次数 = 格.Find<Text>("炼制次数文本")!, 加成 = 格.Find<Text>("属性加成文本")!;
            (次数.Value, 次数.Color) = ($"炼制{档.炼制次数}次（{Math.Min(炼过, 档.炼制次数)}/{档.炼制次数}）", 到了 ? 色板.词缀[0] : 色板.墨);
            (加成.Value, 加成.Color) = (string.Join("\n", 档.属性列表.Select(static 属性 => 属性.说明())), 到了 ? 色板.词缀[0] : 色板.淡墨);
        }
    }
}
