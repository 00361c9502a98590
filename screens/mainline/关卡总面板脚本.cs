/*
 * Browses the main stages by page and category, ten cards at a time. 切换页 relabels the category
 * toggles and turns one on; that toggle's handler fills the cards through 刷新关卡详情列表. The first
 * frame therefore attaches handlers before choosing the page with the next stage to clear.
 */
using Ink;

namespace 青砚山;

/// <summary>五百关的山路图：每页一百关，十关一个分类，一关一张卡。</summary>
public sealed class 关卡总面板脚本 : Behaviour
{
    const int 每页分类数量 = 10, 每个分类关卡数量 = 10;
    /// <summary>
    /// Pages count from zero, so a limit of 500 gives 4 as the last page.
    /// </summary>
    const int 每页关卡 = 每页分类数量 * 每个分类关卡数量, 最后一页 = 游戏数据.主线关卡上限 / 每页关卡 - 1;

    /// <summary>十个分类的页签。</summary>
    public Node 关卡分类列表 { get; set; } = null!;
    public Text 页码文本 { get; set; } = null!;
    public Button 上一页按钮 { get; set; } = null!;
    public Button 下一页按钮 { get; set; } = null!;
    public ScrollView 关卡详情列表 { get; set; } = null!;
    public Text 提示 { get; set; } = null!;

    int 当前页;

    /// <summary>打开就在下一个要过的关卡那里。</summary>
    protected override void OnFirstFrame()
    {
        关卡分类列表.打开时(分类索引 => 刷新关卡详情列表(当前页 * 每页关卡 + 分类索引 * 每个分类关卡数量 + 1));
        上一页按钮.Clicked = () => 切换页(当前页 - 1, 分类索引: 0);
        下一页按钮.Clicked = () => 切换页(当前页 + 1, 分类索引: 0);
        int 最高 = 快捷_存档.存档.最高已通关大关卡;
        if (最高 >= 游戏数据.主线关卡上限) 提示.Value = "五百关都走完了。山顶以外没有记录和通关奖励，掉落照旧";
        int 下一关 = Math.Min(最高 + 1, 游戏数据.主线关卡上限);
        // Stage 237 gives page 2 and category 236 % 100 / 10 = 3, which covers 231 to 240.
        切换页((下一关 - 1) / 每页关卡, (下一关 - 1) % 每页关卡 / 每个分类关卡数量);
        // Finds the card by the name given while filling the list, so the page switch has to come
        // first.
        关卡详情列表.Show(关卡详情列表.Content!.Find($"第{下一关}关")!);
    }

    void 切换页(int 页, int 分类索引)
    {
        当前页 = 页;
        页码文本.Value = $"第{页 * 每页关卡 + 1}-{(页 + 1) * 每页关卡}关";
        (上一页按钮.Interactable, 下一页按钮.Interactable) = (页 > 0, 页 < 最后一页);
        List<Toggle> 分类按钮 = 关卡分类列表.GetAllBelow<Toggle>();
        foreach ((int 第几, Toggle 分类) in 分类按钮.Index())
        {
            int 末关 = 页 * 每页关卡 + (第几 + 1) * 每个分类关卡数量;
            分类.Label!.Value = $"{末关 - 每个分类关卡数量 + 1}-{末关}";
            // Cleared silently so that turning one on below counts as a change and refills the
            // cards, even if the same category was selected on the previous page.
            分类.SetSilently(false);
        }
        分类按钮[分类索引].On = true;
    }

    void 刷新关卡详情列表(int 当前分类起始关卡)
    {
        关卡详情列表.Content!.铺开([.. Enumerable.Range(当前分类起始关卡, 每个分类关卡数量)], static (卡片, 关卡) =>
        {
            卡片.Name = $"第{关卡}关";
            卡片.Get<关卡详情脚本>()!.初始化(关卡);
        });
        关卡详情列表.ScrollTo(default);
    }
}
