/*
 * Builds the text that compares the shown piece with the one worn in the same place. 刷新 passes
 * null when that place is empty or the shown piece is itself worn, and the comparison is then
 * hidden. Otherwise base attributes, affixes and any set change are joined into one string, gains
 * in jade and losses in red.
 */
using System.Text;
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>换上这一件，比身上那件多什么、少什么。</summary>
public sealed partial class 显示装备属性面板
{
    public Node 装备对比面板 { get; set; } = null!;
    public Text 对比属性文本 { get; set; } = null!;

    void 更新对比面板(装备实例 件, 装备实例? 身上)
    {
        装备对比面板.Active = 身上 != null;
        if (身上 == null) return;
        var 文 = new StringBuilder();
        // An attribute that only one side has counts as 0 on the other: new A 10 against old A 4
        // and B 3 gives A +6, then B -3. Differences too small to print are dropped first.
        追加属性对比("基础属性", 件.获取最终基础属性(), 身上.获取最终基础属性());
        文.Append("\n\n");
        追加属性对比("词缀属性", 件.获取词缀属性(), 身上.获取词缀属性());
        if (件.套装词缀 != 身上.套装词缀)
        {
            // Either side may have no set, in which case only the other one's line is written.
            文.Append("\n\n").Append(节题("套装变化"));
            if (件.套装词缀 is { } 得) 文.Append('\n').Append(色板.玉.写(套装简称(得) + " +"));
            if (身上.套装词缀 is { } 失) 文.Append('\n').Append(色板.朱亮.写(套装简称(失) + " -"));
        }
        对比属性文本.Value = 文.ToString();

        // 得到的在前。
        void 追加属性对比(string 题, Dictionary<属性列表, float> 新, Dictionary<属性列表, float> 旧)
        {
            (属性列表 属性, float 差)[] 各差 = [.. 新.Keys.Union(旧.Keys)
                .Select(属性 => (属性, 差: 新.GetValueOrDefault(属性) - 旧.GetValueOrDefault(属性)))
                .Where(static 项 => 数值显示工具.写得出来(项.属性, 项.差))
                .OrderBy(static 项 => 项.差 < 0).ThenBy(static 项 => 项.属性)];
            文.Append(节题(题));
            if (各差.Length == 0) 文.Append('\n').Append(色板.次字.写("无变化"));
            foreach ((属性列表 属性, float 差) in 各差)
                文.Append('\n').Append((差 > 0 ? 色板.玉 : 色板.朱亮).写($"{属性} {(差 > 0 ? '+' : '-')}{数值显示工具.返回属性文本(属性, Math.Abs(差))}"));
        }
    }

    static string 节题(string 题) => 色板.铜亮.写(题);

    static string 套装简称(装备套装词缀 套装) => $"{装备配置库.获取套装分类名称(套装.套装类型)}·{数值显示工具.转换中文数字(套装.套装阶级)}阶";
}
