/*
 * Presents received rewards as cells that drop in one after another, and sizes the panel to fit.
 * The static methods fill a cell or open its details for other panels too. 初始化 must fill the cells
 * before 再按就关 wraps their click handlers.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>得到的奖励一格格摆出来；别的界面也借它填格子。</summary>
public sealed class 奖励脚本 : Behaviour, IClick
{
    const int 每行 = 4, 最多行 = 5;
    const float 行高 = 366, 其余高 = 200;

    public 奖励格组 预制体存放面板 { get; set; } = null!;

    public void 初始化(IEnumerable<奖励数据?> 奖励列表)
    {
        // Null entries are dropped here, so the counts below cover real rewards only.
        奖励数据[] 各份 = [.. 奖励列表.OfType<奖励数据>()];
        预制体存放面板.显示(各份);
        // 一样样落下来，再多也不让人等
        float 间隔 = Math.Min(0.07f, 0.8f / Math.Max(1, 各份.Length));
        // Five rewards start 0.07 s apart; twenty start 0.04 s apart, the last at 0.86 s.
        for (int i = 0; i < 各份.Length; i++)
        {
            // Child 0 is the template, hence the shift by one.
            Node 格 = 预制体存放面板.Node.Children[i + 1];
            登场 来 = 格.GetOrAdd<登场>();
            (来.内容, 来.起初大小, 来.延迟) = (格, 0.5f, 0.1f + (i * 间隔));
            再按就关(格.Get<Button>()!, Input.ClickedAt);
        }
        // Rounds up: 5 rewards make 2 rows and a height of 932; beyond 5 rows the height stays at
        // 2030.
        int 行 = (各份.Length + 每行 - 1) / 每行;
        Node.Size = Node.Size with { Y = 其余高 + (Math.Clamp(行, 1, 最多行) * 行高) };
    }

    /// <summary>又按在换来奖励的那一处：是看过了，不是要细看碰巧落在那里的一格。</summary>
    void 再按就关(Button 格, Vector2 原处)
    {
        Action? 细看 = 格.Clicked;
        格.Clicked = () =>
        {
            // A press within drag distance of the earlier click closes the panel; one farther away
            // runs the cell's own handler.
            if (Vector2.Distance(Input.ClickedAt, 原处) < Input.DragDistance) 点击关闭.关上(Node);
            else 细看?.Invoke();
        };
    }

    /// <summary>看过了，点纸上空着的地方也关。</summary>
    public void OnClick(Pointer pointer) => 点击关闭.关上(Node);

    public static void 填充奖励格子(物品按钮 格子, 奖励数据 数据)
    {
        奖励样子 样子 = 奖励样子.看(数据);
        string 数量 = 数据.数量 > 0 ? 数值显示工具.格式化(数据.数量) : "";
        if (数据.奖励类型 == 奖励.装备) (样子, 数量) = (样子 with { 名称 = $"X{数值显示工具.格式化(数据.数量)}件装备" }, "");
        // Without a description there is no details handler.
        格子.显示(样子, 数量, 样子.种类, 样子.介绍 == null ? null : () => 打开奖励详情(数据));
    }

    public static void 打开奖励详情(奖励数据 数据) =>
        UI管理器.创建叠加点击关闭面板("预制体/奖励/奖励详情显示页面", UI管理器.UI场景)?.Get<奖励详情显示页面>()?.初始化(数据);
}
