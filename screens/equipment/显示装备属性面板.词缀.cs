/*
 * Draws the affixes of the piece and runs washing and enchanting on them. The toggles pick the
 * craft: with 附魔行 on, the shared material slot and button serve enchanting, otherwise washing.
 * 刷新词缀 has to run before 刷新操作区显示, because it may select the row that the latter reads. 执行洗练 passes
 * its candidates on to 装备洗练面板, while 执行附魔 asks for confirmation before it spends a stone.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>词缀和对它们做的两道工序：选中随机的一条就洗练，选中附魔那条就附魔。</summary>
public sealed partial class 显示装备属性面板
{
    /// <summary>
    /// Stays at -1 until the player picks a stone; until then 要用的附魔石 falls back to the one matching
    /// the present enchantment.
    /// </summary>
    int 已选附魔石ID = -1;

    public Button 材料 { get; set; } = null!;
    public Image 材料图标 { get; set; } = null!;
    public Text 材料名称文本 { get; set; } = null!;
    public Text 材料消耗文本 { get; set; } = null!;
    public Button 工序按钮 { get; set; } = null!;
    /// <summary>附魔时挂在材料上：这里能点。</summary>
    public Text 选材料 { get; set; } = null!;
    /// <summary>洗练时盖在材料上。</summary>
    public Node 广告增加洗练石按钮 { get; set; } = null!;

    /// <summary>
    /// Evaluated lazily, so each pass finds the toggles again. Row names count from 1 and slots
    /// from 0: 随机词缀1 is slot 0.
    /// </summary>
    IEnumerable<Toggle> 随机行 => Enumerable.Range(1, 装备实例.可洗练词缀槽数).Select(第几 => 词缀.Find<Toggle>($"随机词缀{第几}")!);
    Toggle 附魔行 => 词缀.Find<Toggle>("附魔词缀1")!;

    /// <summary>附魔那条选中时，先换到能洗练的。</summary>
    public Toggle? 要洗的一条 => 选中槽 < 0 ? 随机行.First() : null;

    /// <summary>选中的随机词缀是第几槽；没有为 -1。</summary>
    int 选中槽 => 随机行.ToList().FindIndex(static 行 => 行 is { On: true, Node.Active: true });

    void 刷新词缀(装备实例 件)
    {
        // Runs over the rows the panel has until Find returns nothing, hiding those beyond the
        // piece's fixed affixes.
        for (int i = 0; 词缀.Find($"固定词缀{i + 1}") is { } 行; i++)
        {
            行.Active = i < 件.不可洗练词缀.Length;
            if (行.Active) 行.Find<Text>("属性文本")!.Value = 词缀文字.不分成色(件.不可洗练词缀[i]);
        }

        int 槽位 = 0;
        foreach (Toggle 行 in 随机行)
        {
            行.Node.Active = 件.可洗练(槽位);
            行.Node.Find<Text>("属性文本")!.Value = 件.可洗练词缀[槽位] is { } 有 ? 词缀文字.写(有, 件.当前等级) : 色板.淡墨.写("属性：无");
            槽位++;
        }
        附魔行.Node.Find<Text>("属性文本")!.Value = 件.附魔词缀 is { } 附 ? 词缀文字.写附魔(附, 件.当前等级) : 色板.淡墨.写("未附魔");
        // Fills only an empty selection, and silently, so Changed does not fire in the middle of a
        // redraw. A toggle left on in a hidden row counts as unselected, because 选中槽 also asks for
        // an active node.
        if (选中槽 < 0 && !附魔行.On && 件.可洗练(0)) 随机行.First().SetSilently(true);
    }

    void 刷新操作区显示(装备实例 件)
    {
        材料.Interactable = 附魔行.On;
        选材料.Node.Parent!.Active = 附魔行.On;
        广告增加洗练石按钮.Active = !附魔行.On;
        if (附魔行.On) 刷新附魔(件);
        else 刷新洗练(件);
    }

    void 做工序(装备实例 件)
    {
        if (附魔行.On) 执行附魔(件);
        else 执行洗练(件);
    }

    /// <summary>
    /// An id without a configuration, such as -1 for no stone, gets the 凡品 background, a question
    /// mark and the name passed in.
    /// </summary>
    void 显示材料(int 物品ID, string 名称, string 消耗)
    {
        物品类? 配置 = 快捷_物品.获取物品配置(物品ID);
        材料.Node.Get<Image>()!.Sprite = 游戏图标.获取品质背景(配置?.品质 ?? 品质.凡品);
        材料图标.Sprite = 配置 == null ? Resources.Sprite("图标/通用/问号") : 游戏图标.获取物品图标(物品ID);
        材料名称文本.Value = 配置?.名称 ?? 名称;
        材料消耗文本.Value = 消耗;
    }

    // 洗练

    void 刷新洗练(装备实例 件)
    {
        int 石 = 件.获取洗练石消耗(), 有 = 快捷_物品.获取物品数量(物品编号.洗练石);
        long 价 = 件.获取洗练铜币消耗(), 铜币 = 快捷_货币.铜币;
        显示材料(物品编号.洗练石, "洗练石", $"{(石 > 0 ? "洗练石 " + 装备强化面板.够不够(石, 有) : "这次不用洗练石")}\n铜币 {装备强化面板.够不够(价, 铜币)}");
        // Replaces the name that 显示材料 has just written, so it must come after that call.
        材料名称文本.Value = $"当前洗练次数：{件.洗练次数}";
        bool 选了 = 选中槽 >= 0;
        工序按钮.显示(选了 ? "洗练" : "未选择", 选了 && 有 >= 石 && 铜币 >= 价, 选了 ? "洗练失败：材料或铜币不足" : "凡品没有可洗练的词缀");
    }

    void 执行洗练(装备实例 件)
    {
        // The cost is read before the candidates are made, so the next panel reports the price of
        // this wash even if that call changes the price of the next.
        int 槽位 = 选中槽, 石 = 件.获取洗练石消耗();
        IReadOnlyList<词缀数据> 候选 = 件.尝试生成洗练候选(槽位);
        if (候选.Count == 0) UI管理器.文本提示("洗练失败：材料或铜币不足");
        else 装备洗练面板.打开(件, 槽位, 候选, 石);
    }

    // 附魔

    void 选择附魔石(int 物品ID)
    {
        // A choice of stone is not watched by OnUpdate, so the area is redrawn by hand.
        已选附魔石ID = 物品ID;
        对这件(刷新操作区显示);
    }

    /// <summary>选过的；没有选过就接着用现在这种。</summary>
    int 要用的附魔石(装备实例 件) => 已选附魔石ID > 0 ? 已选附魔石ID : 件.附魔词缀 is { } 现有 ? 装备附魔系统.获取物品ID(现有.属性类型) : -1;

    void 刷新附魔(装备实例 件)
    {
        int 石 = 要用的附魔石(件), 有 = 快捷_物品.获取物品数量(石);
        bool 已满 = 装备附魔系统.已满(件, 石), 同种 = 件.附魔词缀?.属性类型 == 装备附魔系统.获取属性(石);
        显示材料(石, "未选择", 石 > 0 ? $"持有 {数值显示工具.格式化(有)}" : "一块石头添一种属性");
        选材料.Value = 石 > 0 ? "换一种" : "选一种";
        // Being full is tested first, in the label and in the reason, so a full enchantment is not
        // reported as a lack of stones.
        工序按钮.显示(已满 ? "已满" : 石 > 0 && 同种 ? "强化" : "附魔", 有 > 0 && !已满,
            已满 ? "该附魔已强化至上限" : 石 > 0 ? "附魔石不足" : "先点左边，选一块附魔石");
    }

    void 执行附魔(装备实例 件)
    {
        // The stone is fixed here and the callback uses it, so the one named in the question is
        // the one spent. The piece is looked up again on confirmation.
        int 石 = 要用的附魔石(件);
        string? 失去的 = 件.附魔词缀 is { } 原来 && 原来.属性类型 != 装备附魔系统.获取属性(石) ? $"原来的附魔「{词缀文字.不分成色(原来)}」会被换掉" : null;
        UI管理器.显示确认弹窗($"确定消耗1个【{快捷_物品.获取物品配置(石)?.名称}】进行附魔吗？", () => 对这件(现在的 =>
        {
            if (装备附魔系统.尝试附魔(现在的, 石, out string? 失败原因)) UI管理器.文本提示("附魔成功：" + 词缀文字.不分成色(现在的.附魔词缀!.Value));
            else UI管理器.文本提示("附魔失败：" + 失败原因);
        }), 标题: "附魔", 附言: 失去的);
    }
}
