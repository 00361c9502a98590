/*
 * Fills the chest 宝箱 and moves its pieces into 临时背包 within 背包格子上限. Taking or giving up loot ends
 * in 凯旋, which does nothing unless the guardian is down and the chest empty, and then settles the
 * run. A choice in the mystery space draws its prize into the same chest.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>战利品先在秘匣里，领了才进储物袋；没领的就没有了。</summary>
public sealed partial class 妖族圣地副本系统
{
    public static event Action? 已进入神秘空间;

    public int 获取当前可用背包格子() => Math.Max(0, 背包格子上限 - 临时背包.Count);

    internal void 发放秘境宝箱奖励(int 件数) => 宝箱 = [.. Enumerable.Range(0, 件数).SelectMany(_ => 抽取当前难度宝箱奖励())];

    /// <summary>
    /// Three 妖灵 come out as three pieces that need three slots; three of one item are a single
    /// piece in one slot.
    /// </summary>
    IEnumerable<副本奖励> 抽取当前难度宝箱奖励() => 兑现(权重随机工具.抽取一个(宝箱池(圣地.难度)), 来自神秘空间: false);

    /// <summary>储物袋满了就领不了，东西还在匣里。</summary>
    public bool 领取宝箱(int 第几)
    {
        if (获取当前可用背包格子() == 0 || 第几 < 0 || 第几 >= 宝箱.Count) return false;
        临时背包.Add(宝箱[第几]);
        宝箱.RemoveAt(第几);
        凯旋();
        return true;
    }

    /// <summary>放不下全部，就一件也不领。</summary>
    public bool 领取全部宝箱()
    {
        if (获取当前可用背包格子() < 宝箱.Count) return false;
        临时背包.AddRange(宝箱);
        放弃宝箱();
        return true;
    }

    public void 放弃宝箱()
    {
        宝箱.Clear();
        凯旋();
    }

    public void 丢弃(int 第几)
    {
        if (第几 >= 0 && 第几 < 临时背包.Count) 临时背包.RemoveAt(第几);
    }

    // 神秘空间

    void 进入神秘空间()
    {
        本次副本已进入神秘空间 = true;
        已进入神秘空间?.Invoke();
        当前神秘空间选项 = 权重随机工具.抽取多个不重复(神秘空间大类池, 可选数量);
    }

    /// <summary>选了才揭晓，放在匣里。</summary>
    public bool 选择神秘空间奖励(int 第几)
    {
        if (第几 < 0 || 第几 >= 当前神秘空间选项.Count) return false;
        // The enum value is the index, so 神秘空间奖励池 must keep the order of 神秘空间事件.
        宝箱 = [.. 兑现(权重随机工具.抽取一个(神秘空间奖励池[(int)当前神秘空间选项[第几]]), 来自神秘空间: true)];
        当前神秘空间选项.Clear();
        return true;
    }

    /// <summary>几只妖灵、几本兽决，各是各的；物品是一份。</summary>
    static IEnumerable<副本奖励> 兑现(副本掉落 掉落, bool 来自神秘空间) => 掉落.类型 == 奖励.物品
        ? [new(奖励.物品, 掉落.物品ID, 掉落.数量, 来自神秘空间)]
        : Enumerable.Range(0, 掉落.数量).Select(_ => new 副本奖励(掉落.类型, 随便一个(掉落), 1, 来自神秘空间));

    /// <summary>
    /// 锁妖塔 is matched by 品质, other types by 兽决等级. The table needs at least one match, as an index
    /// is drawn straight away.
    /// </summary>
    static int 随便一个(副本掉落 掉落)
    {
        int[] 候选 = 掉落.类型 == 奖励.锁妖塔
            ? [.. 锁妖塔表.全部.Where(妖灵 => 妖灵.品质 == 掉落.品质).Select(妖灵 => 妖灵.id)]
            : [.. 灵兽技能名录.全部.Where(技能 => 技能.技能品质 == 掉落.兽决等级).Select(技能 => 技能.技能ID)];
        return 候选[Dice.Rules.Int(0, 候选.Length)];
    }
}
