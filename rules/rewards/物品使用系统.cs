/*
 * Runs the use of an item as a lazy sequence of progress values. 分步使用 checks the stock, hatches
 * beasts, fixes the rewards, then pays for everything in one transaction through 结算. Messages and
 * the 已使用 event follow only after that has succeeded. Nothing runs until the caller enumerates.
 */
using Ink;

namespace 青砚山;

/// <summary>使用物品：先定下会得到什么，再一次付清；有一样付不了，就像没有用过。</summary>
public static partial class 物品使用系统
{
    /// <summary>什么物品，用了几个。</summary>
    public static event Action<物品类, int>? 已使用;

    const int 一步孵几只 = 400, 逐只摆出的只数 = 100;

    /// <summary>
    /// Drains the whole sequence; a failed use ends without yielding 1, and an empty sequence gives
    /// 0.
    /// </summary>
    public static bool 使用物品(int 物品ID, int 数量) => 分步使用(物品ID, 数量).LastOrDefault() == 1;

    /// <summary>一步步地用，每步说做到几成，到 1 才算用成。半途停下，就像没有用过。几万只蛋一起孵，画面也不用等。</summary>
    public static IEnumerable<float> 分步使用(int 物品ID, int 数量)
    {
        数量 = Math.Max(1, 数量);
        List<灵兽基类> 灵兽 = [];
        if (快捷_物品.获取物品配置(物品ID) is not { 可使用: true } 物品 || 快捷_物品.获取物品数量(物品ID) < 数量)
        {
            没用成();
            yield break;
        }
        if (物品.使用效果 == 道具使用效果.孵化技能灵兽)
            foreach (灵兽基类 兽 in 灵兽基类.孵化(物品.使用参数, 数量))
            {
                灵兽.Add(兽);
                // Hatching 1000 yields 0.4 and 0.8; the final 1 is left for after the save.
                if (灵兽.Count % 一步孵几只 == 0 && 灵兽.Count < 数量) yield return (float)灵兽.Count / 数量;
            }
        if (生成使用结果(物品, 数量) is not { } 所得)
        {
            没用成();
            yield break;
        }
        // Read before the transaction, so that the difference afterwards shows how much this use
        // added.
        long 原有通用妖灵 = 快捷_货币.通用妖灵;
        if (!存档系统.实例!.执行立即保存事务(() => 结算(物品, 数量, 所得, 灵兽), $"使用道具失败：{物品.名称}，操作已撤销")) yield break;

        所得.AddRange(摆出(灵兽));
        Log.Info("使用道具成功：{0} x{1}，获得 {2}", 物品.名称, 数量, string.Join("，", 所得));
        if (所得.Count > 0) 告诉玩家.显示奖励(所得);
        else 告诉玩家.文本提示(物品.使用效果 == 道具使用效果.丹药属性 ? 生成丹药批量描述(物品ID, 数量) : "无任何奖励");

        if (快捷_货币.通用妖灵 - 原有通用妖灵 is > 0 and long 化成) 告诉玩家.文本提示($"收满的化成通用妖灵+{数值显示工具.格式化(化成)}");

        已使用?.Invoke(物品, 数量);
        yield return 1;

        void 没用成() => Log.Warning("使用道具失败：物品ID {0} x{1}", 物品ID, 数量);
    }

    /// <summary>一只占一格；多得看不过来时，同一种合成一格。</summary>
    static IEnumerable<奖励数据> 摆出(List<灵兽基类> 灵兽) => 灵兽.Count <= 逐只摆出的只数
        ? 灵兽.Select(static 兽 => new 奖励数据(奖励.灵兽, 1, 兽.灵兽ID))
        : 灵兽.GroupBy(static 兽 => 兽.灵兽名称).OrderBy(static 种 => 种.Count()).Select(static 种 => new 奖励数据(奖励.灵兽, 种.Count(), 种.First().灵兽ID));

    static void 结算(物品类 物品, int 数量, List<奖励数据> 所得, List<灵兽基类> 灵兽)
    {
        // Throwing, not returning, is what makes the transaction roll back.
        if (!快捷_物品.扣除物品(物品.id, 数量)) throw new InvalidOperationException($"物品 {物品.名称} 扣除失败");
        if (物品.使用效果 == 道具使用效果.丹药属性) 快捷_丹药.增加使用次数(物品.id, 数量);
        奖励发放.发放(所得);
        if (灵兽.Count > 0) 灵兽基类.收养(灵兽);
    }

    static string 生成丹药批量描述(int 物品ID, int 数量) => string.Join("、", 快捷_丹药.获取配置(物品ID)!.属性列表.Select(属性 => 属性.说明(数量)));
}
