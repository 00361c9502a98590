/*
 * Changes the skills of an existing beast. 使用灵兽技能书 checks, spends a book, overwrites a random slot
 * and then raises its events. 遗忘技能 takes a skill out instead, which shortens the list.
 */
using Ink;

namespace 青砚山;

public sealed partial class 灵兽基类
{
    public static event Action? 已学会技能书;

    /// <summary>每种技能一次，按次序。</summary>
    public List<int> 获取有效技能列表() => [.. 技能列表.Where(技能ID => 技能ID > 0).Distinct()];

    /// <summary>为什么学不了这本技能书；能就为空。</summary>
    public string? 为何不能学(int 技能书ID) =>
        灵兽技能名录.根据ID获得技能数据(技能书ID) is not { } 技能 ? "技能书ID无效。"
        : 技能列表.Contains(技能书ID) ? $"灵兽 {灵兽名称} 已经拥有技能 {技能.技能名称}。"
        : 技能列表.Count == 0 ? $"灵兽 {灵兽名称} 没有可覆盖的技能槽。请先初始化灵兽技能。"
        : null;

    /// <summary>用一本技能书，随机盖掉原有的一个技能。没学成，书还在。</summary>
    public bool 使用灵兽技能书(int 技能书ID)
    {
        // The book is spent on the right-hand side of ??, which runs only when 为何不能学 found no
        // objection.
        string? 原因 = 为何不能学(技能书ID) ?? (快捷_存档.存档.灵兽技能书.删除灵兽技能书(技能书ID, 1) ? null : $"未持有技能书 {技能书ID}。");
        if (原因 != null)
        {
            Log.Warning("学习灵兽技能失败：{0}", 原因);
            return false;
        }

        // Draws over the raw list, not the filtered one, so 槽位 is a valid index in the next line.
        int 槽位 = Dice.Rules.Int(0, 技能列表.Count);
        技能列表[槽位] = 技能书ID;
        全体.记下改动();
        Log.Info("灵兽 {0} 学会了技能 {1}，覆盖到第 {2} 个槽位", 灵兽名称, 技能书ID, 槽位 + 1);
        技能已变?.Invoke([this]);
        已学会技能书?.Invoke();
        return true;
    }

    public bool 遗忘技能(int 技能ID)
    {
        if (技能ID <= 0 || !技能列表.Remove(技能ID))
        {
            Log.Warning("遗忘灵兽技能失败：灵兽 {0} 不包含技能ID {1}。", 灵兽名称, 技能ID);
            return false;
        }
        全体.记下改动();
        Log.Info("灵兽 {0} 已遗忘技能 {1}", 灵兽名称, 技能ID);
        return true;
    }
}
