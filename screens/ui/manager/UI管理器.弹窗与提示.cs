using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>问玩家一句，告诉玩家一句。</summary>
public sealed partial class UI管理器
{
    static readonly List<Node> 临时确认弹窗实例 = [];
    static readonly List<Node> 活动文本提示实例 = [];

    public static 确认弹窗? 显示确认弹窗(string 消息, Action? 确定回调, Action? 取消回调 = null, bool 确定后关闭 = true, string? 标题 = null)
    {
        临时确认弹窗实例.RemoveAll(static 旧 => 旧.Destroyed);
        if (创建UI("确认弹窗", UI场景, 是否添加实例: false) is not { } 弹窗) return null;
        临时确认弹窗实例.Add(弹窗);
        设置普通面板排序(弹窗, 1000);
        确认弹窗? 内容 = 弹窗.Get<确认弹窗>();
        内容?.设置文本(消息, 确定回调, 取消回调, 确定后关闭, 标题);
        return 内容;
    }

    public static void 关闭所有确认弹窗()
    {
        foreach (确认弹窗 弹窗 in UI场景?.GetAllBelow<确认弹窗>() ?? []) 弹窗.Node.Destroy();
        临时确认弹窗实例.Clear();
    }

    /// <summary>飘起一句话；先前的往上让。界面还没有时什么也不做。</summary>
    public static void 文本提示(string 文字内容, Vector2 位置 = default)
    {
        if (UI场景 is not { } 根)
        {
            Log.Warning("文本提示失败：场景中无可用UI根节点 (UI场景/Canvas)");
            return;
        }
        活动文本提示实例.RemoveAll(static 旧 => 旧.Destroyed);
        foreach (Node 旧 in 活动文本提示实例) 旧.Position += new Vector2(0, 90);
        if (Panels.Instantiate(界面名录.路径(文本提示名), 根) is not { } 提示) return;
        设置普通面板排序(提示, 2000 + 活动文本提示实例.Count);
        提示.Get<Canvas>()!.TakesInput = false;
        活动文本提示实例.Add(提示);
        提示.Get<文本提示>()?.开始飘字(文字内容, 位置);
    }
}
