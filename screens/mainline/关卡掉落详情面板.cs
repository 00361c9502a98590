/*
 * Shows what normal monsters and the boss of one stage drop. 打开 creates the panel and 初始化 fills it
 * once from the 关卡掉落信息 calculations. Currencies are written with amounts, whereas item groups use
 * only the keys of the expected-drop tables and show no counts.
 */
using Ink;
using static 青砚山.关卡掉落信息;

namespace 青砚山;

/// <summary>一关的小怪和首领各掉什么。</summary>
public sealed class 关卡掉落详情面板 : Behaviour
{
    public Text 关卡文本 { get; set; } = null!;
    public Text 小怪铜币掉落文本 { get; set; } = null!;
    public Text 小怪神迹能量掉落文本 { get; set; } = null!;
    public 奖励格组 小怪掉落容器 { get; set; } = null!;
    public Text 首领铜币掉落文本 { get; set; } = null!;
    public Text 首领神迹能量掉落文本 { get; set; } = null!;
    public Text 首领异宝碎片掉落文本 { get; set; } = null!;
    public Text 首领内力精华掉落文本 { get; set; } = null!;
    public 奖励格组 首领命魂掉落容器 { get; set; } = null!;
    public 奖励格组 炼丹材料掉落容器 { get; set; } = null!;

    public static void 打开(int 关卡) => UI管理器.创建叠加点击关闭面板("预制体/关卡/掉落详情面板")?.Get<关卡掉落详情面板>()?.初始化(关卡);

    void 初始化(int 关卡)
    {
        关卡文本.Value = $"第{关卡}关";
        小怪铜币掉落文本.Value = 写("铜币", 计算铜币掉落(关卡, 是Boss: false));
        小怪神迹能量掉落文本.Value = 写("神迹能量", 计算神迹能量掉落(关卡, 是Boss: false));
        首领铜币掉落文本.Value = 写("铜币", 计算铜币掉落(关卡, 是Boss: true));
        首领神迹能量掉落文本.Value = 写("神迹能量", 计算神迹能量掉落(关卡, 是Boss: true));
        首领异宝碎片掉落文本.Value = 写("异宝碎片", 计算异宝碎片掉落(关卡));
        首领内力精华掉落文本.Value = 写("内力精华", 计算内力精华期望掉落数量(关卡));

        小怪掉落容器.显示(计算经脉各颜色期望掉落数量(关卡).Keys.Select(物品));
        // Uses the same table as the normal monsters above, so both groups list the same items.
        首领命魂掉落容器.显示(计算经脉各颜色期望掉落数量(关卡).Keys.Select(物品));
        // Puts 强化石 in front of the calculated materials, so it is shown even when that table is
        // empty.
        炼丹材料掉落容器.显示(计算Boss材料期望掉落数量(关卡).Keys.Prepend(物品编号.强化石).Select(物品));
        // Equipment has no fixed item ID to show, so one extra cell is added after the group is
        // filled, with a question mark and the tier for this stage.
        炼丹材料掉落容器.添加().显示(Resources.Sprite("图标/通用/问号"), null, $"{装备生成器.获取等阶(关卡)}阶装备", new(1, 1, 1), "", "装备");

        static string 写(string 名称, double 数量) => $"{名称}:{数值显示工具.格式化(数量)}";
        // 只说掉什么，不说掉几个
        static 奖励数据 物品(int 物品ID) => new(奖励.物品, 0, 物品ID);
    }
}
