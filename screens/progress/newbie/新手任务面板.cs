using Ink;

namespace 青砚山;

/// <summary>写着眼下这一步的两页纸，夹着战斗环最下面一格。收成一个小章以后再点开，先放大了看，全部奖励也写得下；再收，回到原处。</summary>
public sealed class 新手任务面板 : Behaviour
{
    const float 展开缩放 = 1.5f, 原宽 = 1028, 放大时宽 = 900;

    /// <summary>这么长的任务，下面还写得下一句指点；再长就只写指点。</summary>
    const int 短 = 10;

    public 新手引导可拖动 新手引导任务 { get; set; } = null!;
    public Node 任务面板 { get; set; } = null!;
    public Button 隐藏后 { get; set; } = null!;
    public Text 标题文本 { get; set; } = null!;
    public Text 内容文本 { get; set; } = null!;
    public Text 奖励文本 { get; set; } = null!;
    public Button 操作按钮 { get; set; } = null!;
    public Button 面板隐藏按钮 { get; set; } = null!;

    bool 放大着 => 任务面板.Scale.X > 1;

    protected override void OnCreated()
    {
        操作按钮.Label!.Value = "领取";
        操作按钮.Clicked = static () => UI管理器.显示奖励面板(新手任务系统.完成当前步骤());
        面板隐藏按钮.Clicked = () => 摆成(展开: 放大着, 缩放: 1);
        隐藏后.Clicked = () => 摆成(展开: true, 展开缩放);
    }

    /// <summary>放大了就不必让开那一格：两页并拢，摆到战斗前面。</summary>
    void 摆成(bool 展开, float 缩放)
    {
        (任务面板.Active, 隐藏后.Node.Active) = (展开, !展开);
        任务面板.Scale = new(缩放);
        任务面板.Size = 任务面板.Size with { X = 放大着 ? 放大时宽 : 原宽 };
        UI管理器.设置普通面板排序(Node, 50);
        Node.Get<Canvas>()!.Sorts = 放大着;
        新手引导任务.限制在屏幕内();
    }

    public void 刷新步骤显示(新手任务配置 任务, string 提议)
    {
        // 做什么，做到哪里
        string[] 两句 = 新手任务系统.获取任务进度文案(任务).Split('\n');
        string[] 各样 = [.. 任务.奖励.Select(static 一份 => Text.Unbroken($"{奖励样子.看(一份).名称} ×{一份.数量}"))];
        标题文本.Value = $"新手任务 {新手任务系统.第几步}/{新手任务配置表.全部.Count}";
        内容文本.Value = 提议 == "" ? 两句[0] : 两句[0].Length <= 短 ? $"{两句[0]}\n{提议}" : 提议;
        奖励文本.Value = string.Join('\n', [.. 两句[1..], 放大着 || 各样.Length == 1 ? "奖励：" + string.Join('、', 各样) : $"奖励：{各样[0]} 等{各样.Length}样"]);
        (操作按钮.Node.Active, 奖励文本.Node.Active) = (新手任务系统.可领取, !新手任务系统.可领取);
        红点UI工具.显示(隐藏后.Node, 新手任务系统.可领取);
        新手引导任务.限制在屏幕内();
    }
}
