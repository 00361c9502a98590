/*
 * Keeps one ring of light on the place to press next. 更新高亮位置 asks 下一处 for the target, which takes
 * the deepest usable place on the suggested route, or else a way out of whatever covers the
 * battle. The ring is a child of its target and therefore moves with it.
 */
using Ink;

namespace 青砚山;

/// <summary>一圈光，圈着接下来该按的地方。它只是画在那里，什么也不挡；别的东西盖着那里，就先指怎样离开。</summary>
public sealed partial class 新手路标
{
    /// <summary>问玩家的话，他自己答；这么多秒还没答，才指给他怎样离开。</summary>
    const double 拿主意 = 8;

    Node? 高亮框, 返回章;
    string 说着 = "";

    /// <summary>眼下这一步自己没有可按的，或者打不过的时候，还能怎样变强；没有就是空的。</summary>
    public string 提议 { get; private set; } = "";

    /// <summary>没有任务，或者副本里正打着，就熄掉。</summary>
    public void 更新高亮位置(新手任务配置? 任务)
    {
        Node? 目标 = 任务 == null || 副本里正打着 ? null : 下一处(任务);
        // The back stamp lives only while it is the target itself.
        if (返回章.IsAlive() && 返回章 != 目标) 返回章.Destroy();
        // A round stamp on the target or directly below it is ringed instead, with the round look.
        Node? 圆章 = 目标?.Children.Prepend(目标).FirstOrDefault(static 节点 => 节点.Get<Skin>()?.Look?.StartsWith("圆章") == true), 圈着 = 圆章 ?? 目标;
        // Already in place: returning here keeps the ring from being rebuilt on each call.
        if (高亮框.IsAlive() && 高亮框.Parent == 圈着) return;
        if (高亮框.IsAlive()) 高亮框.Destroy();
        if (圈着 == null) return;
        目标!.Parent?.GetAbove<ScrollView>()?.Show(目标);
        高亮框 = Panels.Instantiate("预制体/新手引导/高亮框", 圈着);
        if (圆章 != null) 高亮框?.Get<Skin>()?.Look = "选中圆";
    }

    static bool 副本里正打着 => 战斗场景载入.实例 is { 借出中: true } && UI管理器.获取已打开UI实例(UI管理器.战斗) != null;

    Node? 下一处(新手任务配置 任务)
    {
        (指点? 怎样, 提议) = 接下来(任务);
        // Read from the end, so with the first two places of a route usable the second is ringed.
        return 怎样?.路.Reverse().Select(static 处 => 处.节点).FirstOrDefault(static 节点 => 节点 != null) ?? 回到战斗();
    }

    (指点?, string 提议) 接下来(新手任务配置 任务)
    {
        // Order is priority: a running 圣地 trip, then a claimable reward, then getting stronger,
        // then the step's own route, and last an optional improvement.
        if (妖族圣地副本系统.实例 is { } 趟) return (new("", 圣地里(趟)), "");
        if (新手任务系统.可领取) return (领这一步, "");
        if (该先变强(任务))
            return 变强() is { } 先做 ? (先做, 先做.话) : (null, 在副本里打(任务) ? "先在主线练一练，再去那里。" : "");
        if (走法(任务) is { } 这一步) return (这一步, 这一步.话);
        指点? 顺手 = 任务.条件 == 新手任务条件.击杀小怪 ? null : 变强(); // 头一场，先看他打
        return (顺手, 顺手?.话 ?? "");
    }

    // 盖着战斗的东西，从最上面的一层关起

    Node? 回到战斗()
    {
        if (!UI管理器.是否有遮挡战斗的页面打开) return null;
        // With a confirm dialog open and 3 seconds idle nothing is ringed; from 8 seconds on its
        // buttons may be.
        if (UI管理器.UI场景?.GetBelow<确认弹窗>() != null && Input.Idle < 拿主意) return null;
        // Tried in this order, so cancel is suggested before confirm; the back stamp comes only if
        // none can be pressed.
        一处[] 各处 = ["确认弹窗/取消", "确认弹窗/确定", "洗练面板/取消洗练按钮", 底部按钮.战斗按钮];
        return 各处.Select(static 处 => 处.节点).FirstOrDefault(static 节点 => 节点 != null) ?? 返回();
    }

    /// <summary>弹层点外面就关；新手还不知道，给他一个章按。占满窗口的自有出路。</summary>
    Node? 返回()
    {
        // No stamp without a popup, or when its content is as wide as the popup itself.
        if (UI管理器.最上面的弹层 is not { } 弹层 || 弹层.Node.Get<登场>()?.内容 is not { } 内容 || 内容.Size.X >= 弹层.Node.Size.X) return null;
        if (返回章.IsAlive())
        {
            // Reused while on the same content, as a new one each time would make the ring jump.
            if (返回章.Parent == 内容) return 返回章;
            返回章.Destroy();
        }
        返回章 = Panels.Instantiate("预制体/新手引导/返回章", 内容);
        返回章?.Get<Button>()?.Clicked = 弹层.点击事件;
        return 返回章;
    }
}
