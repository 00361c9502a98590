/*
 * Lets the player put one washed candidate on the piece or keep the old affix. 打开 creates the
 * panel and 初始化 fills a row for each candidate, up to three. Confirming finds the piece again by
 * id and applies the choice, and both buttons close the panel through 弹层.点击事件.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>洗出来的几条里选一条换上，或者保留原来的。钱已经付过，所以点遮罩关不掉。</summary>
public sealed class 装备洗练面板 : Behaviour
{
    static readonly string[] 各行 = ["候选词缀一", "候选词缀二", "候选词缀三"];

    public Text 当前属性文本 { get; set; } = null!;
    public Node 可选词缀 { get; set; } = null!;
    public Text 消耗文本 { get; set; } = null!;
    public Button 确认洗练按钮 { get; set; } = null!;
    public Button 取消洗练按钮 { get; set; } = null!;

    public static void 打开(装备实例 件, int 槽位, IReadOnlyList<词缀数据> 候选, int 消耗洗练石) =>
        UI管理器.创建叠加点击关闭面板("预制体/装备/洗练面板")?.Get<装备洗练面板>()?.初始化(件, 槽位, 候选, 消耗洗练石);

    void 初始化(装备实例 件, int 槽位, IReadOnlyList<词缀数据> 候选, int 消耗洗练石)
    {
        点击关闭 弹层 = Node.GetAbove<点击关闭>()!;
        弹层.允许点击遮罩关闭 = false;
        string? 装备ID = 件.装备ID;
        当前属性文本.Value = 件.可洗练词缀[槽位] is { } 现有 ? 词缀文字.写(现有, 件.当前等级) : 色板.淡墨.写("属性:无");
        消耗文本.Value = 消耗洗练石 > 0 ? $"已消耗洗练石×{消耗洗练石}" : "本次未消耗洗练石";

        Toggle[] 候选词缀 = [.. 各行.Select(名 => 可选词缀.Find<Toggle>(名)!)];
        for (int i = 0; i < 候选词缀.Length; i++)
        {
            // Rows without a candidate are hidden, so 2 candidates leave the third out. The first
            // row starts selected, giving the confirm button a choice to read.
            候选词缀[i].Node.Active = i < 候选.Count;
            候选词缀[i].SetSilently(i == 0);
            if (i < 候选.Count) 候选词缀[i].Node.Find<Text>("属性文本")!.Value = 词缀文字.写(候选[i], 件.当前等级);
        }
        取消洗练按钮.Clicked = 弹层.点击事件;
        确认洗练按钮.Clicked = () =>
        {
            // Row and candidate share the same index, so 各行 must keep the order of the rows.
            词缀数据 选中 = 候选[Array.FindIndex(候选词缀, static 一行 => 一行.On)];
            // Comparing with true makes missing data or a missing piece count as a failure too.
            UI管理器.文本提示(快捷_装备.当前数据?.查找(装备ID)?.应用洗练候选(槽位, 选中) == true ? "洗练成功" : "洗练失败：候选已失效");
            弹层.点击事件();
        };
    }
}
