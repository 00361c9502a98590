/*
 * Strengthens one piece a step at a time. 打开 stores the id, and OnUpdate redraws when equipment,
 * items or coins change, or closes the panel once the piece is gone or has no attempts left. On强化
 * makes a single attempt and leaves the new numbers to that redraw.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一次一次地强化，做到次数用完自己关上。</summary>
public sealed class 装备强化面板 : Behaviour
{
    string? 装备ID;
    改动哨 装备改动, 物品改动, 铜币改动;

    public Text 装备名称文本 { get; set; } = null!;
    public Text 强化变化文本 { get; set; } = null!;
    public Text 强化石数量文本 { get; set; } = null!;
    public Text 铜币数量文本 { get; set; } = null!;
    public Text 剩余次数文本 { get; set; } = null!;
    public Button 强化按钮 { get; set; } = null!;
    public Button 取消按钮 { get; set; } = null!;

    装备实例? 件 => 快捷_装备.当前数据?.查找(装备ID);

    public static void 打开(string? 装备ID) => UI管理器.创建叠加点击关闭面板("预制体/装备/强化面板")?.Get<装备强化面板>()?.装备ID = 装备ID;

    protected override void OnFirstFrame()
    {
        取消按钮.Clicked = 关闭;
        强化按钮.Clicked = On强化;
    }

    void On强化()
    {
        if (件 is not { } 要强化的) return;
        // A failure without a reason passes silently.
        if (要强化的.尝试强化一次(out string? 失败原因)) 强化变化文本.Node.GetOrAdd<跳动>().跳(0.3f, 1.14f);
        else if (失败原因 != null) UI管理器.文本提示(失败原因);
    }

    protected override void OnUpdate()
    {
        // The single | lets all three record their new values, so one change does not cause a
        // second redraw.
        if (!(装备改动.变了(快捷_装备.当前数据) | 物品改动.变了(快捷_物品.当前数据) | 铜币改动.变了(快捷_货币.铜币))) return;
        if (件 is { 剩余强化次数: > 0 } 有) 刷新(有);
        else 关闭();
    }

    void 刷新(装备实例 件)
    {
        装备名称文本.Value = $"强化【{件.全名}】";
        强化变化文本.Value = 获取强化属性变化文本(件);
        强化石数量文本.Value = 够不够(件.获取强化石消耗(), 快捷_物品.获取物品数量(物品编号.强化石));
        铜币数量文本.Value = 够不够(件.获取强化铜币消耗(), 快捷_货币.铜币);
        剩余次数文本.Value = $"剩余强化次数：{件.剩余强化次数}";
        强化按钮.显示("强化", 件.强化缺什么 == null, 为何不能: 件.强化缺什么);
    }

    /// <summary>有/要；不够的写成红的。</summary>
    public static string 够不够(long 要, long 有) =>
        (有 >= 要 ? 色板.字 : 色板.朱亮).写(数值显示工具.格式化(有)) + 色板.次字.写("/" + 数值显示工具.格式化(要));

    /// <summary>强化一共加了多少，再强化一次加到多少。</summary>
    static string 获取强化属性变化文本(装备实例 件)
    {
        (属性列表 属性, float 未强化) = 件.获取基础属性(已强化: 0).First();
        // Shows only the first base attribute, as gain over the unstrengthened value. If it is 100
        // at 0, 110 at 1 and 120 at 2, a piece at 1 shows a gain of 10 and then 20.
        return $"{加(件.已强化次数)} → {加(件.已强化次数 + 1)}";

        string 加(int 已强化) => 色板.词缀[0].写($"(+{数值显示工具.返回属性文本(属性, 件.获取基础属性(已强化)[属性] - 未强化)})");
    }

    void 关闭() => 点击关闭.关上(Node);
}
