/*
 * Shows the current newbie step on two sheets, the task and its reward, with a claim button. 摆成
 * switches between collapsed, normal and enlarged, and 排两张纸 picks the layout for the state and
 * window height. 刷新步骤显示 puts in new text and then lays out again, because sheet sizes depend on
 * the text. Each layout ends by pushing the card back inside the screen.
 */
using Ink;

namespace 青砚山;

/// <summary>写着眼下这一步的卡片，一张纸说做什么，一张纸说给什么。收成一个小章以后再点开，先放大了看；再收，回到原处。</summary>
public sealed class 新手任务面板 : Behaviour
{
    const float 展开缩放 = 1.5f, 边 = 12;

    public 新手引导可拖动 新手引导任务 { get; set; } = null!;
    public Node 任务面板 { get; set; } = null!;
    public Button 隐藏后 { get; set; } = null!;
    public Node 话页 { get; set; } = null!;
    public Node 酬页 { get; set; } = null!;
    public Text 标题文本 { get; set; } = null!;
    public Text 内容文本 { get; set; } = null!;
    public Text 奖励文本 { get; set; } = null!;
    public Button 操作按钮 { get; set; } = null!;
    public Button 面板隐藏按钮 { get; set; } = null!;

    /// <summary>
    /// The scale itself is the state; there is no separate flag to keep in step.
    /// </summary>
    bool 放大着 => 任务面板.Scale.X > 1;

    protected override void OnCreated()
    {
        操作按钮.Label!.Value = "领取";
        操作按钮.Clicked = 领取;
        // The argument is read before anything changes: an enlarged card shrinks to normal and
        // stays open, a normal one collapses.
        面板隐藏按钮.Clicked = () => 摆成(展开: 放大着, 缩放: 1);
        隐藏后.Clicked = () => 摆成(展开: true, 展开缩放);
    }

    protected override void OnRectChanged() => 排两张纸();

    static void 领取()
    {
        // An empty text means everything can be kept and the claim runs at once; otherwise the
        // player confirms first, with the lost items listed.
        string 留不下 = string.Join('\n', 新手任务系统.留不下的);
        if (留不下 == "") 领();
        else UI管理器.显示确认弹窗("装备只送这一次，留不下的当场分解。\n确定现在领取吗？", 领, 标题: "领取奖励", 附言: 留不下);

        static void 领() => UI管理器.显示奖励面板(新手任务系统.完成当前步骤());
    }

    void 摆成(bool 展开, float 缩放)
    {
        (任务面板.Active, 隐藏后.Node.Active) = (展开, !展开);
        任务面板.Scale = new(缩放);
        排两张纸();
    }

    /// <summary>矮窗口里，环的最下面一格立在两张纸中间。高窗口里那一格下面还有地方；放大了，就不必让开它。</summary>
    void 排两张纸()
    {
        const float 高窗口 = 2400;
        if (放大着) 叠着排(宽: 900, 高: 270, 离底: 4);
        else if (Node.Size.Y > 高窗口) 叠着排(宽: 1028, 高: 236, 离底: 62); // 让开主角的增益
        else 夹着排(宽: 1028, 高: Node.Size.Y * 0.1366f, 离底: 4);
        // Follows the task sheet's right edge, so it must be set after the sheets are sized.
        面板隐藏按钮.Node.Position = new(话页.Size.X, 0);
        新手引导任务.限制在屏幕内();
    }

    /// <summary>上面是话，写满一行，题目像落款，落在右下角；下面是奖励，按钮在右边。奖励多了，它的纸高一点。</summary>
    void 叠着排(float 宽, float 高, float 离底)
    {
        const float 钮宽 = 240, 左 = 30;
        // Text height plus margin, held between 84 and 128: a 60-high text gives 84, 100 gives
        // 112, and 140 is capped at 128.
        float 酬高 = Math.Clamp(奖励文本.PreferredSize(宽 - 钮宽 - 左 - 边).Y + 边, 84, 128);
        (任务面板.Size, 任务面板.Position) = (new(宽, 高), new(0, 离底));
        话页.Stretch(bottom: 酬高);
        // The two insets add up to the full height, so the sheets meet without gap or overlap.
        酬页.Stretch(top: 高 - 酬高);
        标题文本.Node.Anchor(1, 0);
        标题文本.Node.Position = new(-14, 6);
        内容文本.Node.Stretch(left: 左, bottom: 6, right: 60, top: 12);
        操作按钮.Node.Size = new(钮宽, 72);
        // The text gives up the button's width only while the button is shown.
        奖励文本.Node.Stretch(left: 左, bottom: 6, right: 新手任务系统.可领取 ? 边 + 钮宽 : 边, top: 6);
    }

    /// <summary>左边是话，右边是奖励，按钮在下面。奖励多了，按钮矮一点。</summary>
    void 夹着排(float 宽, float 高, float 离底)
    {
        const float 页宽 = 378;
        // The button gets what the text leaves. At height 273 a 200-high text leaves 61, while a
        // 150-high one would leave 111 and is capped at 88.
        float 钮高 = Math.Clamp(高 - 边 - 奖励文本.PreferredSize(页宽 - (2 * 边)).Y, 54, 88);
        (任务面板.Size, 任务面板.Position) = (new(宽, 高), new(0, 离底));
        话页.Stretch(right: 宽 - 页宽);
        酬页.Stretch(left: 宽 - 页宽);
        标题文本.Node.Anchor(0, 1);
        标题文本.Node.Position = new(18, -6);
        内容文本.Node.Stretch(left: 18, bottom: 6, right: 14, top: 46);
        操作按钮.Node.Size = new(页宽 - 边, 钮高);
        奖励文本.Node.Stretch(left: 边, bottom: 新手任务系统.可领取 ? 6 + 钮高 : 6, right: 边, top: 6);
    }

    public void 刷新步骤显示(新手任务配置 任务)
    {
        标题文本.Value = $"新手任务 {新手任务系统.第几步}/{新手任务配置表.全部.Count}";
        内容文本.Value = 新手任务系统.获取任务进度文案(任务);
        IEnumerable<string> 各样 = 任务.奖励.Select(static 一份 => $"{奖励样子.看(一份).名称} ×{一份.数量}");
        奖励文本.Value = "奖励：" + string.Join('、', 任务.奖励.Count > 3 ? 各样 : 各样.Select(Text.Unbroken)); // 样数多了，不拆开写不下
        操作按钮.Node.Active = 新手任务系统.可领取;
        红点UI工具.显示(隐藏后.Node, 新手任务系统.可领取);
        // Text and claimability both affect the layout, so this comes last.
        排两张纸();
    }
}
