/*
 * Edits the rules for which equipment is dismantled and applies them to the bag. Rule controls go
 * through 修改, which changes 保留设置 and then sets the controls from the stored values with 同步控件显示.
 * 刷新显示 only rewrites counts and labels. The affix list belongs to 当前部位 and is rebuilt by 刷新词缀列表
 * when that changes. 请求分解 notes the ids, asks, and then dismantles just those pieces.
 */
using System.Globalization;
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>哪些装备不要：掉落时当场分解，也可以现在就把背包清一遍。改了马上算数。</summary>
public sealed class 装备分解面板 : 常新面板
{
    const string 没有要分解的 = "没有符合当前设置的装备";

    装备类型 当前部位 = 装备类型.武器;

    public Node 装备品质 { get; set; } = null!;
    public Text 套装说明 { get; set; } = null!;
    public TextField 分解等级输入框 { get; set; } = null!;
    public TextField 强化次数输入框 { get; set; } = null!;
    public Dropdown 词条数量下拉框 { get; set; } = null!;
    public Node 部位 { get; set; } = null!;
    public Node 词缀列表 { get; set; } = null!;
    public Button 分解按钮 { get; set; } = null!;
    public Button 重置按钮 { get; set; } = null!;

    static 装备数据 装备 => 快捷_存档.存档.装备;

    public static void 打开()
    {
        UI管理器.创建叠加点击关闭面板("预制体/装备/装备分解面板");
        新手任务系统.上报(新手任务条件.打开分解设置);
    }

    protected override void OnFirstFrame()
    {
        // Comes first because the controls below are filled from 保留设置.
        装备.确保装备保留设置();
        foreach (装备品质 品质 in Enum.GetValues<装备品质>())
        {
            Toggle 钮 = 装备品质.Find<Toggle>(品质.ToString())!;
            钮.Label!.Color = 色板.品质字[(int)品质];
            钮.Changed = _ => 修改(设置 => 设置.切换品质(品质));
        }
        foreach (装备类型 类型 in Enum.GetValues<装备类型>())
            部位.Find<Toggle>(类型.ToString())!.打开时(() =>
            {
                当前部位 = 类型;
                刷新词缀列表();
            });
        // The two limits have different values for off: 0 here and -1 for strengthening, where 0
        // is a real limit. Text such as "abc" or "-3" turns the limit off.
        分解等级输入框.Ended = 文 => 修改(设置 => 设置.分解等阶上限 = 读数(文, 0));
        强化次数输入框.Ended = 文 => 修改(设置 => 设置.分解强化次数上限 = 读数(文, -1));
        // Choices count from 0 and the stored number from 1, so the third choice stores 3.
        词条数量下拉框.Changed = 第几 => 修改(设置 => 设置.最低固定词条数量 = 第几 + 1);
        分解按钮.Clicked = 请求分解;
        重置按钮.Clicked = 请求重置;
        // Set silently because 当前部位 already holds this value; the list is built explicitly two
        // lines on.
        部位.Find<Toggle>(当前部位.ToString())!.SetSilently(true);
        同步控件显示();
        刷新词缀列表();
    }

    /// <summary>认不出的和负的都当作不管。</summary>
    static int 读数(string 文, int 不管) => int.TryParse(文, CultureInfo.InvariantCulture, out int 数) && 数 >= 0 ? 数 : 不管;

    void 修改(Action<装备保留设置> 改法)
    {
        装备.修改保留设置(改法);
        同步控件显示();
    }

    void 同步控件显示()
    {
        装备保留设置 设置 = 装备.保留设置;
        // Silent, because Changed calls 切换品质 and would flip the setting that is being shown.
        foreach (装备品质 品质 in Enum.GetValues<装备品质>()) 装备品质.Find<Toggle>(品质.ToString())!.SetSilently(设置.分解品质.Contains(品质));
        // Writes back the stored number, so rejected input is replaced by the value for off.
        分解等级输入框.Value = 设置.分解等阶上限.ToString();
        强化次数输入框.Value = 设置.分解强化次数上限.ToString();
        // Clamped to the indexes 0 to 2, so a stored 0 shows the first choice.
        词条数量下拉框.SetSilently(Math.Clamp(设置.最低固定词条数量 - 1, 0, 2));
        刷新显示();
    }

    /// <summary>正在写的字不去动它。</summary>
    protected override void 刷新显示()
    {
        // A lookup returns an empty group for a missing key, so a quality absent from the bag
        // shows 0.
        ILookup<装备品质, 装备实例> 背包 = 装备.装备背包.ToLookup(static 件 => 件.品质);
        foreach (装备品质 品质 in Enum.GetValues<装备品质>()) 装备品质.Find<Toggle>(品质.ToString())!.Label!.Value = $"{品质} {背包[品质].Count()}件";
        // The full name is needed because the property 装备品质 of this class hides the enum here.
        套装说明.Value = 装备.保留设置.分解品质.Contains(青砚山.装备品质.套装) ? "套装不看品质，只看下面几条" : "没选套装，套装一律留下";
        int 件数 = 装备.查找不保留的装备().Count;
        // With nothing to dismantle, the label tells apart rules that match no piece and having no
        // rules at all.
        分解按钮.Label!.Value = 件数 > 0 ? $"分解背包里的{件数}件" : 装备.保留设置.各条规则().Any() ? "背包里没有要分解的" : "先勾上不要的";
        分解按钮.Grey = 件数 == 0;
    }

    void 刷新词缀列表()
    {
        IReadOnlyList<属性列表> 保留 = 装备.保留设置.获取保留词条(当前部位);
        词缀列表.铺开(装备配置库.获取可洗练属性列表(当前部位), (行, 词条) =>
        {
            Toggle 钮 = 行.Get<Toggle>()!;
            行.Name = 钮.Label!.Value = 词条.ToString();
            钮.SetSilently(保留.Contains(词条));
            // 切换保留词条 acts on 当前部位 as it is when pressed, so the list must be rebuilt whenever that
            // field changes.
            钮.Changed = _ => 修改(设置 => 设置.切换保留词条(当前部位, 词条));
        });
    }

    void 请求分解()
    {
        List<装备实例> 各件 = 装备.查找不保留的装备();
        if (各件.Count == 0)
        {
            UI管理器.文本提示(没有要分解的);
            return;
        }
        // 问的是这几件，就只分解这几件；编号不怕存档在这当中换过。
        string?[] 各ID = [.. 各件.Select(static 件 => 件.装备ID)];
        UI管理器.显示确认弹窗($"确定要分解符合当前设置的 {各件.Count} 件装备吗？", () =>
        {
            // Ids that no longer find a piece yield null, which OfType drops: if 1 of 5 has gone,
            // 4 are passed on.
            装备分解结果 收益 = 装备.分解背包装备(各ID.Select(装备.查找).OfType<装备实例>());
            UI管理器.文本提示(收益.分解数量 > 0 ? $"分解成功：{收益.分解数量}件装备 {收益.收益文本}" : 没有要分解的);
            点击关闭.关上(Node);
        }, 标题: "装备分解", 附言: 要失去的(各件));
    }

    static string 要失去的(List<装备实例> 各件)
    {
        // A piece counts once, even if it was strengthened, washed and enchanted.
        int 下过本钱 = 各件.Count(static 件 => 件.已强化次数 > 0 || 件.洗练次数 > 0 || 件.附魔词缀 != null);
        // Needs at least one piece, which 请求分解 has checked before it calls this.
        return $"最好的是{各件.MaxBy(static 件 => 件.珍贵)!.全称}"
            + (下过本钱 > 0 ? $"\n有{下过本钱}件强化、洗练或附魔过" : "")
            + (装备.保留设置.各条规则().Any() ? "\n以后掉落的，也照这样当场分解" : "");
    }

    void 请求重置() => UI管理器.显示确认弹窗("确定要重置装备分解规则吗？", 重置规则);

    void 重置规则()
    {
        装备.重置保留设置();
        同步控件显示();
        部位.Find<Toggle>(装备类型.武器.ToString())!.On = true;
        // Called outright because 武器 may already have been on, and then setting it again changes
        // nothing.
        刷新词缀列表();
        UI管理器.文本提示("装备分解规则已重置");
    }
}
