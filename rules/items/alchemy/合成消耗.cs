/*
 * Describes one crafting cost, reads how much the player holds and pays it. 付出 needs a surrounding
 * transaction, because it throws on a shortage when earlier costs may already be paid.
 */
namespace 青砚山;

/// <summary>做一次要用掉的一样东西：货币，或者材料。</summary>
public sealed record 合成消耗(奖励 类型, long 数量, int 物品ID = 0)
{
    public 合成消耗(int 物品ID, long 数量) : this(奖励.物品, 数量, 物品ID) { }

    public string 名称 => 快捷_物品.获取物品配置(物品ID)?.名称 ?? $"{类型}";

    public long 持有 => 类型 switch
    {
        奖励.铜币 => 快捷_货币.铜币,
        奖励.异宝碎片 => 快捷_货币.异宝碎片,
        奖励.内力精华 => 快捷_货币.内力精华,
        奖励.神迹能量 => 快捷_货币.神迹能量,
        _ => 快捷_物品.获取物品数量(物品ID),
    };

    /// <summary>付出做这么多次的量；不够就抛出，由事务撤销。</summary>
    public void 付出(int 次数)
    {
        long 总数 = 数量 * 次数;
        switch (类型)
        {
            // 神迹能量 is checked and then subtracted; the cases below pay inside their guard, and a
            // false result falls to default and throws.
            case 奖励.神迹能量 when 快捷_货币.神迹能量 >= 总数: 快捷_货币.神迹能量 -= 总数; break;
            case 奖励.铜币 when 快捷_货币.扣铜币(总数):
            case 奖励.异宝碎片 when 快捷_货币.扣异宝碎片(总数):
            case 奖励.内力精华 when 快捷_货币.扣内力精华(总数):
            case 奖励.物品 when 快捷_物品.扣除物品(物品ID, 总数):
                break;
            default: throw new InvalidOperationException($"扣除失败：{名称} x{总数}");
        }
    }
}
