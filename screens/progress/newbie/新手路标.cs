using Ink;

namespace 青砚山;

/// <summary>一圈光，圈着接下来该按的地方。它只是画在那里，什么也不挡；有别的面板盖着，它也被盖着。</summary>
public sealed partial class 新手路标
{
    const int 技能开放关卡 = 5;

    Node? 高亮框;
    改动哨 装备改动;
    bool 有更好的装备;

    /// <summary>这一步只要打下去的时候，还能做点什么变强；没有就是空的。</summary>
    public string 提议 { get; private set; } = "";

    /// <summary>没有任务，或者副本正打着，就熄掉。</summary>
    public void 更新高亮位置(新手任务配置? 任务)
    {
        Node? 目标 = 任务 == null || 战斗场景载入.实例 is { 借出中: true } ? null : 下一处(任务);
        if (高亮框.IsAlive() && 高亮框.Parent == 目标) return;
        if (高亮框.IsAlive()) 高亮框.Destroy();
        高亮框 = 目标 == null ? null : Panels.Instantiate("预制体/新手引导/高亮框", 目标);
    }

    /// <summary>领奖励要先回到战斗。</summary>
    Node? 下一处(新手任务配置 任务)
    {
        string[] 路 = 新手任务系统.可领取 ? ["任务面板/操作按钮"] : 怎么走(任务);
        (提议, 路) = 路.Length == 0 ? 变强() : ("", 路);
        if ((路.Length == 0 || 新手任务系统.可领取) && UI管理器.是否有遮挡战斗的页面打开) 路 = [战斗];
        return 路.Reverse().Select(找).FirstOrDefault(static 处 => 处 != null);
    }

    /// <summary>有新东西就用上；打不过退了关，再把手里的练一练。要强化石的留给玩家自己拿主意。</summary>
    (string, string[]) 变强()
    {
        游戏数据 树 = 快捷_存档.存档;
        if (装备改动.变了(树.装备)) 有更好的装备 = 树.装备.装备背包.Exists(装备替换评分器.是评分提升装备);
        if (有更好的装备) return ("捡到了更好的装备，去角色里换上。", [角色, "装备预制体模板/装备评分对比后图标", "装备属性面板/装备按钮"]);

        if (快捷_物品.是否拥有物品(物品编号.凡品技能书)) return ("还有没读过的技能书，去道具里使用。", 使用(物品编号.凡品技能书));

        bool 有技能页 = 功能开放.已开放(技能开放关卡), 退了关 = 树.通用.当前战斗关卡 <= 树.最高已通关大关卡;
        if (有技能页 && 空着的格 > 0 && 会的.FirstOrDefault(技能 => 技能.类型 != 技能类型.通用 && !树.技能已携带(技能.技能ID)) is { } 没带的)
            return ($"学会了{没带的.技能名称}，去技能里装备。", 带上(没带的));
        if (退了关 && 树.装备.获取当前套装备().Find(static 件 => 件 is { 剩余强化次数: > 0 } && 件.获取强化石消耗() == 0 && 件.获取强化铜币消耗() <= 快捷_货币.铜币) is { } 件)
            return ($"铜币够了，去强化{件.装备名称}。", 强化(件.类型));
        if (有技能页 && 退了关 && 树.技能.已拥有.Find(static 有 => 有.是否可升级())?.获取技能() is { } 能练的) return ($"{能练的.技能名称}可以升级了。", 练(能练的));
        if (退了关 && 成就系统.是否存在未领取奖励()) return ("成就里有奖励还没领。", 领成就);
        return ("", []);
    }

    /// <summary>看得见、按得动的一处。路径里写出认得清的几层就够；冒号后面是它上面写着的字。</summary>
    static Node? 找(string 路径)
    {
        string[] 各层 = 路径.Split(':')[0].Split('/');
        string? 写着 = 路径.Split(':').ElementAtOrDefault(1);
        return 往下找(UI管理器.UI场景!, 第几层: 0);

        Node? 往下找(Node 节点, int 第几层)
        {
            if (!节点.Active) return null;
            if (节点.Name == 各层[第几层] && ++第几层 == 各层.Length) return 按得动的(节点);
            foreach (Node 子 in 节点.Children)
                if (往下找(子, 第几层) is { } 找到) return 找到;
            return null;
        }

        Node? 按得动的(Node 节点) =>
            节点.GetAbove<IClick>() is Behaviour 处 and not Control { Interactable: false } and not Toggle { On: true }
            && (写着 == null || 节点.GetAllBelow<Text>().Exists(字 => 字.Value == 写着)) ? 处.Node : null;
    }
}
