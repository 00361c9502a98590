/*
 * Shows confirmation dialogs and short messages. Dialogs are kept in a list of their own, not in
 * the name registry, so several can be open at once; dead ones are dropped when the next is shown.
 * Messages live on a separate stage node, built on first need.
 */
using Ink;

namespace 青砚山;

/// <summary>问玩家一句，告诉玩家一句。</summary>
public sealed partial class UI管理器
{
    const int 最多几句 = 3;

    static readonly List<Node> 临时确认弹窗实例 = [];

    /// <summary>有一句正等着回答。</summary>
    public static bool 问着 => 最上面(临时确认弹窗实例) != null;

    /// <summary>附言在问题下面另起一段：要失去的是什么。</summary>
    public static 确认弹窗? 显示确认弹窗(string 消息, Action? 确定回调, Action? 取消回调 = null, bool 确定后关闭 = true, string? 标题 = null, string? 附言 = null)
    {
        临时确认弹窗实例.RemoveAll(static 旧 => 旧.Destroyed);
        if (创建UI("确认弹窗", UI场景, 是否添加实例: false) is not { } 弹窗) return null;
        临时确认弹窗实例.Add(弹窗);
        设置普通面板排序(弹窗, 1000);
        确认弹窗? 内容 = 弹窗.Get<确认弹窗>();
        内容?.设置文本(消息, 确定回调, 取消回调, 确定后关闭, 标题, 附言);
        return 内容;
    }

    public static void 关闭所有确认弹窗()
    {
        // Searches the tree instead of the list, so dialogs below the root that were made
        // elsewhere close as well, without running their callbacks.
        foreach (确认弹窗 弹窗 in UI场景?.GetAllBelow<确认弹窗>() ?? []) 弹窗.Node.Destroy();
        临时确认弹窗实例.Clear();
    }

    /// <summary>对玩家说一句话。都在一处，新的在下面；还没散的那句再说一遍，就接着它。界面还没有时什么也不做。</summary>
    public static void 文本提示(string 文字内容)
    {
        if (UI场景 == null)
        {
            Log.Warning("文本提示失败：场景中无可用UI根节点 (UI场景/Canvas)");
            return;
        }
        Node 处 = Scene.Find("提示台")?.Children[0] ?? Panels.Instantiate("预制体/通用/提示处", 搭台())!;
        文本提示[] 还在的 = [.. 处.GetAllBelow<文本提示>()];
        文本提示? 提示 = 还在的.FirstOrDefault(句 => 句.tmp.Value == 文字内容);
        if (提示 == null)
        {
            // At three messages the first makes room, so the new one keeps the count at three.
            if (还在的.Length == 最多几句) 还在的[0].Node.Destroy();
            提示 = Panels.Instantiate(界面名录.路径(文本提示名), 处)!.Get<文本提示>()!;
        }
        提示.开始飘字(文字内容);
    }

    /// <summary>说的话在所有东西上面，恢复中心也盖不住。</summary>
    static Node 搭台()
    {
        Node 台 = Scene.Add(new Node("提示台"));
        // TakesInput is off, so messages lying over everything don't swallow clicks.
        台.Add(new Canvas { Layer = "最前", Order = 存档恢复中心.层次 + 1, TakesInput = false });
        台.Add<UI内容等比适配>();
        return 台;
    }
}
