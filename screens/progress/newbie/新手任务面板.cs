using Ink;

namespace 青砚山;

/// <summary>写着眼下这一步的两页纸。可以收成一个小章，也可以拖到别处。</summary>
public sealed class 新手任务面板 : Behaviour
{
    public 新手引导可拖动 新手引导任务 { get; set; } = null!;
    public Node 任务面板 { get; set; } = null!;
    public Button 隐藏后 { get; set; } = null!;
    public Text 标题文本 { get; set; } = null!;
    public Text 内容文本 { get; set; } = null!;
    public Text 奖励文本 { get; set; } = null!;
    public Button 操作按钮 { get; set; } = null!;
    public Button 面板隐藏按钮 { get; set; } = null!;

    protected override void OnCreated()
    {
        操作按钮.Label!.Value = "领取";
        操作按钮.Clicked = static () => UI管理器.显示奖励面板(新手任务系统.完成当前步骤());
        面板隐藏按钮.Clicked = () => 展开(false);
        隐藏后.Clicked = () => 展开(true);
    }

    void 展开(bool 展开)
    {
        (任务面板.Active, 隐藏后.Node.Active) = (展开, !展开);
        新手引导任务.限制在屏幕内();
    }

    public void 刷新步骤显示(新手任务配置 任务, string 提议)
    {
        // 做什么，做到哪里
        string[] 两句 = 新手任务系统.获取任务进度文案(任务).Split('\n');
        string 奖励 = $"奖励：{奖励样子.看(任务.奖励[0]).名称} ×{任务.奖励[0].数量}" + (任务.奖励.Count > 1 ? $" 等{任务.奖励.Count}样" : "");
        标题文本.Value = $"新手任务 {新手任务系统.第几步}/{新手任务配置表.全部.Count}";
        内容文本.Value = 两句[0] + (提议 == "" ? "" : "\n" + 提议);
        奖励文本.Value = string.Join('\n', [.. 两句[1..], 奖励]);
        (操作按钮.Node.Active, 奖励文本.Node.Active) = (新手任务系统.可领取, !新手任务系统.可领取);
        红点UI工具.显示(隐藏后.Node, 新手任务系统.可领取);
        新手引导任务.限制在屏幕内();
    }
}
