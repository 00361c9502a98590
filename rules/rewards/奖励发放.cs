/*
 * Puts rewards into the save by type. 发放 passes each entry to 收下 and throws on a refusal or a
 * non-positive amount, which makes the surrounding transaction undo the earlier entries. 领取
 * supplies that transaction and adds the caller's claim mark; 发放装备 hands gear to the bag and sums
 * up the outcome.
 */
namespace 青砚山;

/// <summary>把奖励放进存档。发放只在事务里用：有一份给不了就出错，整笔撤销。</summary>
public static class 奖励发放
{
    /// <summary>货币、物品、妖灵和技能书。</summary>
    public static void 发放(IEnumerable<奖励数据> 各份)
    {
        foreach (奖励数据 一份 in 各份)
            if (一份.数量 <= 0 || !收下(一份)) throw new InvalidOperationException($"奖励发放失败：{一份}");
    }

    /// <summary>发放，并记下领过了：在一笔事务里，要么都有，要么都没有。</summary>
    public static bool 领取(IReadOnlyCollection<奖励数据> 各份, Action 记下, string 失败提示) => 存档系统.实例!.执行立即保存事务(() =>
    {
        发放(各份);
        记下();
    }, 失败提示);

    /// <summary>返回玩家实得：不留的和装不下的已经折成铜币和强化石。</summary>
    public static List<奖励数据> 发放装备(IEnumerable<装备实例> 各件, out 装备分解结果 分解)
    {
        装备数据 行囊 = 快捷_存档.存档.装备;
        (int 入包数量, 分解) = 行囊.处理掉落装备(各件);
        // Relies on newly bagged pieces standing at the end of the backpack, then counts them by
        // quality.
        List<奖励数据> 所得 = [.. 行囊.装备背包.TakeLast(入包数量).CountBy(件 => 件.品质).Select(项 => new 奖励数据(项.Key, 项.Value))];
        所得.合并奖励(奖励.铜币, 分解.铜币);
        所得.合并奖励(奖励.物品, 分解.强化石, 物品编号.强化石);
        return 所得;
    }

    /// <summary>
    /// False means the reward was not taken, which includes a type without a case here.
    /// </summary>
    static bool 收下(奖励数据 一份)
    {
        switch (一份.奖励类型)
        {
            case 奖励.铜币: 快捷_货币.加铜币(一份.数量); return true;
            case 奖励.妖晶: 快捷_货币.加妖晶(一份.数量); return true;
            case 奖励.内力精华: 快捷_货币.加内力精华(一份.数量); return true;
            case 奖励.异宝碎片: 快捷_货币.加异宝碎片(一份.数量); return true;
            case 奖励.神迹能量: 快捷_货币.加神迹能量(一份.数量); return true;
            case 奖励.物品: return 快捷_物品.添加物品(一份.ID, 一份.数量);
            case 奖励.锁妖塔: return 快捷_锁妖塔.添加锁妖塔(一份.ID, 一份.数量);
            case 奖励.灵兽技能书: return 快捷_存档.存档.灵兽技能书.添加灵兽技能书(一份.ID, (int)Math.Min(int.MaxValue, 一份.数量)) != null;
            case 奖励.人物技能书: return 快捷_存档.存档.技能.添加指定技能(一份.ID, (int)Math.Min(int.MaxValue, 一份.数量)) != null;
            default: return false;
        }
    }
}
