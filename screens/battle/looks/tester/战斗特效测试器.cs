/*
 * Pages through 特效库 by buttons or the A and D keys and places the chosen effect at a primary
 * click. 当前索引 in 特效库 is the shared state; after a page turn the label is rewritten from it.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>挑战斗特效用的：翻看特效库，点哪里就在哪里放一个。游戏里没有地方用它。</summary>
public sealed class 战斗特效测试器 : Behaviour, IClick
{
    public 特效库 特效库 { get; set; } = null!;
    public Text? 特效名称文本 { get; set; }
    public Button? 上一个按钮 { get; set; }
    public Button? 下一个按钮 { get; set; }

    /// <summary>测试器自己的界面，点在上面不放特效。</summary>
    public Node? 忽略点击UI根 { get; set; }

    public int 默认特效索引 { get; set; }
    public string 特效排序层 { get; set; } = "最前";
    public int 特效排序顺序 { get; set; } = 2000;

    protected override void OnFirstFrame()
    {
        if (上一个按钮 != null) 上一个按钮.Clicked = 上一个特效;
        if (下一个按钮 != null) 下一个按钮.Clicked = 下一个特效;
        // With an empty library the upper bound would be -1 and Clamp would throw, hence the inner
        // Max.
        特效库.当前索引 = Math.Clamp(默认特效索引, 0, Math.Max(0, 特效库.模板.Count - 1));
        刷新特效名称();
    }

    protected override void OnUpdate()
    {
        if (Input.TakeRelease(Key.A)) 上一个特效();
        else if (Input.TakeRelease(Key.D)) 下一个特效();
    }

    public void OnClick(Pointer 指针)
    {
        // With nothing hit the comparison is null == true, which is false, so a click on empty
        // ground places an effect.
        bool 点在界面上 = 忽略点击UI根 != null && 指针.Hit?.IsBelow(忽略点击UI根) == true;
        if (指针.Button == PointerButton.Primary && !点在界面上) 生成特效(指针.Point);
    }

    void 生成特效(Vector2 处)
    {
        if (特效库.模板.Count == 0) return;
        string 名称 = 特效库.模板[特效库.当前索引];
        if (特效.放(名称, Node, 处) is not { } 节点) return;
        节点.Name = "PE_" + 名称;
        // Draws the effect in its own layer and keeps it from taking the pointer's input.
        节点.Add(new Canvas { Layer = 特效排序层, Order = 特效排序顺序, TakesInput = false });
    }

    void 上一个特效()
    {
        特效库.上一个();
        刷新特效名称();
    }

    void 下一个特效()
    {
        特效库.下一个();
        刷新特效名称();
    }

    void 刷新特效名称()
    {
        if (特效名称文本 != null) 特效名称文本.Value = 获取当前中文特效名();
    }

    /// <summary>
    /// The index counts from 0, the label from 1.
    /// </summary>
    string 获取当前中文特效名() => 特效库.模板.Count == 0 ? "未找到特效"
        : $"{特效名翻译.翻译特效名称(特效库.模板[特效库.当前索引])} ({特效库.当前索引 + 1} / {特效库.模板.Count})";
}
