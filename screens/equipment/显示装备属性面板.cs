/*
 * Shows one piece of equipment and starts what can be done with it. 打开 only stores the id;
 * OnUpdate watches equipment, items and coins, and on a change finds the piece again, then redraws
 * it through 刷新 or closes the panel. Button actions on the piece go through 对这件, which looks the
 * id up at the moment of the press. The handlers leave the redraw to OnUpdate, which notices the
 * changed data.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一件装备的详情。只记编号：存档换过、别处改过，都重新去找这一件；找不到就关掉自己。</summary>
public sealed partial class 显示装备属性面板 : Behaviour
{
    string? 装备ID;
    改动哨 装备改动, 物品改动, 铜币改动;

    public Text 装备名称文本 { get; set; } = null!;
    public 装备卡 卡 { get; set; } = null!;
    public Button 锁定按钮 { get; set; } = null!;
    public Text 品质文本 { get; set; } = null!;
    public Text 装备评分文本 { get; set; } = null!;
    public Text 强弱文本 { get; set; } = null!;
    public Text 基础属性文本 { get; set; } = null!;
    public Node 词缀 { get; set; } = null!;
    public Node 套装 { get; set; } = null!;
    public Text 套装标题 { get; set; } = null!;
    public Text 套装属性文本 { get; set; } = null!;
    public Text 可强化次数文本 { get; set; } = null!;
    public Button 分解按钮 { get; set; } = null!;
    public Button 强化按钮 { get; set; } = null!;
    public Button 装备按钮 { get; set; } = null!;

    static 装备数据? 装备 => 快捷_装备.当前数据;

    /// <summary>
    /// The id is set right after creation because OnUpdate closes the panel when the lookup finds
    /// nothing.
    /// </summary>
    public static void 打开(string? 装备ID) => UI管理器.创建叠加点击关闭面板("预制体/装备/装备属性面板")?.Get<显示装备属性面板>()?.装备ID = 装备ID;

    protected override void OnFirstFrame()
    {
        卡.Node.Get<Button>()!.Clicked = 锁定按钮.Clicked = () => 对这件(static 件 => 装备!.切换锁定状态(件));
        强化按钮.Clicked = () => 装备强化面板.打开(装备ID);
        分解按钮.Clicked = 执行分解;
        装备按钮.Clicked = () => 对这件(执行装备);
        工序按钮.Clicked = () => 对这件(做工序);
        材料.Clicked = () => 对这件(件 => 装备附魔面板.打开(件, 选择附魔石));
        // Choosing a row changes no data that OnUpdate watches, so the craft area is redrawn here.
        foreach (Toggle 行 in 随机行.Append(附魔行)) 行.Changed = _ => 对这件(刷新操作区显示);
    }

    protected override void OnUpdate()
    {
        // The single | asks all three even when the first has changed. With || the others would
        // keep their old values and cause another redraw in the next frame.
        if (!(装备改动.变了(装备) | 物品改动.变了(快捷_物品.当前数据) | 铜币改动.变了(快捷_货币.铜币))) return;
        if (装备?.查找(装备ID) is { } 件) 刷新(件);
        else 关闭();
    }

    void 对这件(Action<装备实例> 做)
    {
        // Does nothing if the piece has gone, for instance while a confirmation was open.
        if (装备?.查找(装备ID) is { } 件) 做(件);
    }

    void 关闭() => 点击关闭.关上(Node);

    void 执行装备(装备实例 件)
    {
        if (!装备!.穿上(件)) return;
        UI管理器.文本提示("装备成功");
        关闭();
    }

    void 执行分解() => UI管理器.显示确认弹窗("确定要分解这件装备吗？", () => 对这件(确认分解), 标题: "装备分解");

    void 确认分解(装备实例 件)
    {
        装备分解结果 收益 = 装备!.分解背包装备(件);
        // A count of 0 means nothing was dismantled, so the panel stays open.
        if (收益.分解数量 == 0) return;
        UI管理器.文本提示($"分解成功：{收益.收益文本}");
        关闭();
    }

    void 刷新(装备实例 件)
    {
        装备实例? 身上 = 快捷_装备.获取装备By类型(件.类型);
        bool 穿着 = 装备!.正穿着(件), 在背包 = 装备.装备背包.Contains(件);

        装备名称文本.Value = 件.全名;
        卡.显示(件, 装备替换评分器.是评分提升装备(件));
        // Must follow 卡.显示, which writes the equipment name into the same text.
        卡.名称.Value = 件.类型.ToString();
        锁定按钮.Node.Get<Image>()!.Sprite = Resources.Sprite("图标/角色/装备/锁定图标/" + (件.已锁定 ? "闭锁" : "开锁"));
        品质文本.Value = 件.品质.ToString();
        品质文本.Color = 色板.品质字[(int)件.品质];
        装备评分文本.Value = $"评分:<size=76>{色板.金字.写(数值显示工具.格式化(装备替换评分器.计算装备评分(件)))}</size>";
        写强弱(件, 身上, 穿着);

        基础属性文本.Value = 基础属性(件);
        刷新词缀(件);
        更新套装(件);
        刷新操作区显示(件);
        // A worn piece would be compared with itself, so null is passed to hide the comparison.
        更新对比面板(件, 穿着 ? null : 身上);

        可强化次数文本.Value = $"可强化次数：{件.剩余强化次数}"
            + (件.剩余强化次数 > 0 ? $"　强化消耗：强化石{件.获取强化石消耗()} 铜币{数值显示工具.格式化(件.获取强化铜币消耗())}" : "");
        强化按钮.显示(件.剩余强化次数 > 0 ? "强化" : "已满", 件.剩余强化次数 > 0);
        装备按钮.显示(穿着 ? "已装备" : "装备", 在背包);
        分解按钮.显示(件.已锁定 ? "已锁定" : "分解", 在背包 && !件.已锁定, 在背包 ? "锁着的不会分解，点右上角的锁解开" : "穿在身上的不能分解");
    }

    /// <summary>说的都是换上以后的主角。料子好、还没有强化的，说清楚强化几次才值得换。</summary>
    void 写强弱(装备实例 件, 装备实例? 身上, bool 穿着)
    {
        // A ratio: 0.012 reads as 1.2% stronger. The cases below are tried in order, so a piece
        // now 3% weaker that would win after 2 strengthenings gets the advice, not the warning.
        // Changes under 0.0005 either way would print as 0% and count as equal.
        double 变化 = 装备替换评分器.换上变化(件);
        (强弱文本.Value, 强弱文本.Color) = (穿着, 身上, 变化) switch
        {
            (true, _, _) => ("正穿在身上", 色板.次字),
            (_, null, _) => ("这个部位还空着", 色板.玉),
            (_, _, >= 0.0005) => ($"换上会变强{变化:0.#%}", 色板.玉),
            _ when 装备替换评分器.强化几次才更好(件) is { } 次 => ($"强化{次}次，换上才变强", 色板.金字),
            (_, _, <= -0.0005) => ($"换上会变弱{-变化:0.#%}", 色板.朱亮),
            _ => ("和身上的不相上下", 色板.次字),
        };
    }

    static string 基础属性(装备实例 件)
    {
        Dictionary<属性列表, float> 未强化 = 件.获取基础属性(已强化: 0), 现在 = 件.获取最终基础属性();
        // The gain is the present value minus the unstrengthened one: 100 now at 130 shows 30 in
        // brackets. Gains that 写得出来 rejects are left out. Both dictionaries must hold the same
        // attributes, as the lookup below throws on a missing key.
        return string.Join('\n', 未强化.Select(项 =>
        {
            float 增加 = 现在[项.Key] - 项.Value;
            string 行 = $"{项.Key}：{数值显示工具.返回属性文本(项.Key, 项.Value)}";
            return 数值显示工具.写得出来(项.Key, 增加) ? 行 + 色板.词缀[0].写($"(+{数值显示工具.返回属性文本(项.Key, 增加)})") : 行;
        }));
    }

    void 更新套装(装备实例 件)
    {
        套装.Active = 件.套装词缀 != null;
        if (件.套装词缀 is not { } 属于) return;
        套装标题.Value = 装备配置库.获取套装分类名称(属于.套装类型) + 数值显示工具.转换中文数字(属于.套装阶级);
        套装属性文本.Value = 装备配置库.获取新版套装属性文本(属于.套装类型, 装备配置库.计算套装件数(快捷_装备.当前套!, 属于), 属于.套装阶级);
    }
}
