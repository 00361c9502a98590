/*
 * Keeps a column of skill rows in step with a query that each subclass supplies. 刷新技能列表 runs the
 * query, drops surplus rows, fills the rest in order and shows the hint if nothing came back.
 * After a change elsewhere, 刷新打开的列表 has the open panel do the same, or does nothing when none is
 * open.
 */
using Ink;

namespace 青砚山;

/// <summary>一列技能。列哪些、怎样排，由各面板自己定。</summary>
public abstract class 技能列表面板 : Behaviour
{
    public Node 技能列表 { get; set; } = null!;
    public Text 空列表提示 { get; set; } = null!;

    /// <summary>升级、分解、装备和卸下之后，开着的列表跟着变。</summary>
    public static void 刷新打开的列表() => Scene.Find<技能列表面板>()?.刷新技能列表();

    protected abstract IEnumerable<技能基类> 获取当前筛选技能();

    /// <summary>换了一类，从第一行看起。</summary>
    protected void 从头列出()
    {
        刷新技能列表();
        技能列表.GetAbove<ScrollView>()?.ScrollTo(default);
    }

    /// <summary>旧的行接着用：没变的字不必重写，滚动的位置也留着。</summary>
    public void 刷新技能列表()
    {
        技能基类[] 各技能 = [.. 获取当前筛选技能()];
        // With 5 rows and 3 skills the last 2 go. ToArray takes a snapshot first, since destroying
        // a row can change the children being walked.
        foreach (Node 多的 in 技能列表.Children.Skip(各技能.Length).ToArray()) 多的.Destroy();
        for (int 行 = 0; 行 < 各技能.Length; 行++)
        {
            Node? 项 = 技能列表.Children.ElementAtOrDefault(行) ?? Panels.Instantiate("预制体/技能/技能预制体", 技能列表);
            项?.Get<新技能预制体UI操作>()?.初始化(各技能[行]);
        }
        空列表提示.Node.Active = 各技能.Length == 0;
    }
}
