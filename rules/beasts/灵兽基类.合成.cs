/*
 * Merges two beasts: the main one ends with one skill more and the secondary leaves the save's
 * list. 获取合成预览 runs the refusal checks and sorts the skills into certain ones and a pool, without
 * changing either beast. 合成灵兽 starts from that same preview, draws from the pool, then applies the
 * result inside a save transaction.
 */
using Ink;

namespace 青砚山;

/// <summary>主宠吃掉副宠，技能多一个。</summary>
public sealed partial class 灵兽基类
{
    public static event Action? 已合成;

    const string 锁着 = "锁定中的灵兽无法合成，请先解锁。";

    /// <summary>为什么不能作主宠；能就为空。</summary>
    public string? 为何不能作主宠() =>
        是否锁定 ? 锁着
        : 获取有效技能列表().Count >= 最大技能数量 ? $"主宠已达到技能上限 {最大技能数量}。"
        : null;

    /// <summary>为什么不能作它的副宠；能就为空。</summary>
    public string? 为何不能作副宠(灵兽基类 主宠) =>
        this == 主宠 ? "主宠和副宠不能为同一只灵兽。"
        : 是否锁定 || 主宠.是否锁定 ? 锁着
        : 是否出战 ? "上阵中的灵兽不能作为副宠合成。"
        : 获取有效技能列表().Count != 主宠.获取有效技能列表().Count ? "主宠与副宠的技能数量必须相同。"
        : null;

    /// <summary>选它作主宠，眼下为什么还合成不了；有伴就为空。</summary>
    public string? 为何没有副宠() => 为何不能作主宠()
        ?? (全体.灵兽列表.Exists(兽 => 兽.为何不能作副宠(this) == null) ? null : $"没有会 {获取有效技能列表().Count} 个技能的副宠");

    /// <summary>共有的技能必定留下；不同的放得下就全留，放不下就抽。</summary>
    public static 灵兽合成预览数据 获取合成预览(灵兽基类? 主宠, 灵兽基类? 副宠)
    {
        if (主宠 == null) return new() { 失败原因 = "请先选择主宠。" };
        if (副宠 == null) return new() { 失败原因 = "请先选择副宠。" };
        if ((副宠.为何不能作副宠(主宠) ?? 主宠.为何不能作主宠()) is { } 原因) return new() { 失败原因 = 原因 };

        List<int> 主 = 主宠.获取有效技能列表(), 副 = 副宠.获取有效技能列表();
        List<int> 共有 = [.. 主.Intersect(副)], 不同 = [.. 主.Except(副), .. 副.Except(主)];
        // Both beasts know n skills and the result should hold n + 1, so this is what remains
        // after the shared ones. With 4 skills each and 2 shared, 3 slots are open for 4 differing
        // skills, so 3 are drawn; with 3 shared, 2 slots take both differing skills.
        int 空位 = 主.Count - 共有.Count + 1;
        if (不同.Count == 0) return new() { 必定保留技能 = 共有, 概率保留技能 = 获取随机补充技能列表(共有), 需要随机技能数量 = 空位, 概率池来自随机补充技能 = true };
        if (不同.Count <= 空位) return new() { 必定保留技能 = [.. 共有, .. 不同] };
        return new() { 必定保留技能 = 共有, 概率保留技能 = 不同, 需要随机技能数量 = 空位 };
    }

    /// <summary>要么合成并存好，要么两只都没有变化。</summary>
    public bool 合成灵兽(灵兽基类 副宠)
    {
        灵兽合成预览数据 预览 = 获取合成预览(this, 副宠);
        // The preview does not look at the saved list, so membership is checked here.
        string 原因 = !预览.可以合成 ? 预览.失败原因 : !全体.灵兽列表.Contains(this) || !全体.灵兽列表.Contains(副宠) ? "主宠或副宠已不在存档中。" : "";
        if (原因 != "")
        {
            Log.Warning("合成失败：{0}", 原因);
            return false;
        }

        List<int> 结果 = [.. 预览.必定保留技能], 候选 = [.. 预览.概率保留技能];
        // 抽走一个 takes the skill out of 候选, so no entry is drawn twice.
        for (int 还差 = 预览.需要随机技能数量; 还差 > 0; 还差--) 结果.Add(抽走一个(候选));

        bool 已保存 = 存档系统.实例!.执行立即保存事务(() =>
        {
            技能列表 = 结果;
            全体.灵兽列表.Remove(副宠);
            更新技能列表认证码();
            技能已变?.Invoke([this]);
        }, "灵兽合成保存失败，主宠和副宠未发生变化");
        if (!已保存) return false;
        Log.Info("灵兽 {0} 与副宠 {1} 合成成功，会 {2} 个技能", 灵兽名称, 副宠.灵兽名称, 结果.Count);
        已合成?.Invoke();
        return true;
    }
}
