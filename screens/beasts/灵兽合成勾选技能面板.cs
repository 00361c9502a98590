/*
 * Lets the player tick skills for a filter and reports the whole selection after each change. 打开
 * seeds a private list from the caller's; each click goes to 切换技能选择状态, which edits that list,
 * calls back and redraws. The quality tabs change which skills are listed, not which are ticked.
 */
using Ink;

namespace 青砚山;

/// <summary>勾几种技能，用来筛选灵兽；每勾一下立刻见效。</summary>
public sealed class 灵兽合成勾选技能面板 : Behaviour
{
    const int 最多勾选 = 10;

    readonly List<int> 已选技能 = [];
    灵兽技能品质? 当前品质筛选;
    Action<List<int>> 选择变更回调 = _ => { };

    public Node 技能列表容器 { get; set; } = null!;
    /// <summary>四个页签，依次是全部和各品质。</summary>
    public Node 品质切换栏 { get; set; } = null!;

    public static void 打开(List<int> 已选技能, Action<List<int>> 变更回调)
    {
        if (UI管理器.创建叠加点击关闭面板("预制体/灵兽/灵兽合成/勾选技能面板")?.Get<灵兽合成勾选技能面板>() is not { } 面板) return;
        // Copies the IDs in, so ticking here does not alter the caller's list directly.
        面板.已选技能.AddRange(已选技能);
        面板.选择变更回调 = 变更回调;
        面板.刷新技能列表();
    }

    protected override void OnCreated() => 灵兽显示.绑定品质页签(品质切换栏, 切换品质筛选);

    void 切换品质筛选(灵兽技能品质? 品质)
    {
        当前品质筛选 = 品质;
        刷新技能列表();
    }

    void 刷新技能列表()
    {
        // A null quality lets everything through. Ticked skills come first, then order goes by
        // quality and ID.
        灵兽技能基类[] 各技能 = [.. from 技能 in 灵兽技能名录.全部
            where 当前品质筛选 == null || 技能.技能品质 == 当前品质筛选
            orderby 已选技能.Contains(技能.技能ID) descending, 技能.技能品质, 技能.技能ID
            select 技能];
        技能列表容器.铺开(各技能, (格, 技能) =>
            格.Get<物品按钮>()!.显示灵兽技能(技能.技能ID, 签: 已选技能.Contains(技能.技能ID) ? "已选" : "", 按下: () => 切换技能选择状态(技能.技能ID)));
    }

    void 切换技能选择状态(int 技能ID)
    {
        // Remove returns false when the skill was not ticked, so one call both unticks and tells
        // when to add. The limit therefore does not block unticking.
        if (!已选技能.Remove(技能ID))
        {
            if (已选技能.Count >= 最多勾选)
            {
                UI管理器.文本提示($"最多只能筛选 {最多勾选} 个技能。");
                return;
            }
            已选技能.Add(技能ID);
        }
        // Passes a copy, because the receiver may keep the list while further clicks change this
        // one.
        选择变更回调([.. 已选技能]);
        刷新技能列表();
    }
}
