/*
 * Browses and searches the guide. Each change in the search box rebuilds the whole category list
 * through 构建列表, and 填写 fills one category with its entries. Clicking an entry, or the first search
 * hit, goes through 设置选中节点, which moves the highlight and shows the text with the keyword marked.
 */
using Ink;
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>百晓生：左边按门类翻，或者搜一个词；右边是他说的话。</summary>
public sealed class 百科面板控制器 : Behaviour
{
    static readonly SKColorF 展开色 = 色板.词缀[0], 收起色 = 色板.墨;

    /// <summary>
    /// Label of the open entry; null also means that a search has not yet opened a hit.
    /// </summary>
    Text? 选中的条目;

    public Node 大节点容器 { get; set; } = null!;
    public TextField 输入框 { get; set; } = null!;
    public Text 标题文本 { get; set; } = null!;
    public Text 显示内容文本 { get; set; } = null!;

    protected override void OnCreated()
    {
        输入框.Changed = 文 => 构建列表(文.Trim());
        构建列表("");
    }

    /// <summary>搜到的门类都展开，头一条说到它的自己打开；没有说到的，右边还是原来的话。</summary>
    void 构建列表(string 关键词)
    {
        // The old label loses its colour before the rows are refilled, and the null lets the first
        // hit open itself.
        选中的条目?.Color = 收起色;
        选中的条目 = null;
        大节点容器.铺开([.. 游戏指南数据.查找(关键词)], (节点, 大类) => 填写(节点, 大类, 关键词));
        大节点容器.GetAbove<ScrollView>()!.ScrollTo(default);

        if (游戏指南数据.全部大类.Count == 0) 显示内容("百晓生", "百科内容暂不可用，请稍后重试。");
        else if (关键词 == "") 显示内容("百晓生", "请选择左侧条目查看详细说明。\n\n可在下方搜索框输入玩法、资源或属性名称。");
    }

    void 填写(Node 节点, 指南大类 大类, string 关键词)
    {
        节点.Name = 大类.标题;
        Node 子节点容器 = 节点.Find("子节点容器")!;
        Button 题 = 节点.Find<Button>("Header")!;
        题.Label!.Value = 大类.标题;
        题.Clicked = () => 展开(!子节点容器.Active);
        // With no keyword the categories start folded; a search unfolds them.
        展开(关键词 != "");

        子节点容器.铺开(大类.小类列表, (条, 小类) =>
        {
            Button 按钮 = 条.Get<Button>()!;
            按钮.Label!.Value = 小类.标题;
            按钮.Clicked = () => 设置选中节点(按钮.Label, 小类, 关键词);
            // Runs the same handler as a click. It sets 选中的条目, so later hits, in other categories
            // too, are left closed.
            if (关键词 != "" && 选中的条目 == null && 小类.提到(关键词)) 按钮.Clicked();
        });

        void 展开(bool 开)
        {
            子节点容器.Active = 开;
            题.Label.Color = 开 ? 展开色 : 收起色;
        }
    }

    void 设置选中节点(Text 条目, 指南小类 小类, string 关键词)
    {
        选中的条目?.Color = 收起色;
        选中的条目 = 条目;
        条目.Color = 展开色;
        显示内容(小类.标题, 小类.标出(关键词));
    }

    void 显示内容(string 标题, string 内容)
    {
        (标题文本.Value, 显示内容文本.Value) = (标题, 内容);
        显示内容文本.Node.GetAbove<ScrollView>()!.ScrollTo(default);
    }
}
