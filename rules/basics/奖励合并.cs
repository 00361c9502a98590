/*
 * Merges rewards into a list in place, matching on both type and ID. A match is replaced by a new
 * record at the same position; anything else goes to the end.
 */
namespace 青砚山;

public static class 奖励合并
{
    /// <summary>同一样东西并成一份；没有数量的不列。</summary>
    public static void 合并奖励(this List<奖励数据> 奖励列表, 奖励 类型, long 数量, int ID = 0)
    {
        if (数量 <= 0) return;
        int 第几 = 奖励列表.FindIndex(一份 => 一份.奖励类型 == 类型 && 一份.ID == ID);
        if (第几 < 0) 奖励列表.Add(new(类型, 数量, ID));
        else 奖励列表[第几] = new(类型, 战斗数值.饱和相加(奖励列表[第几].数量, 数量), ID);
    }

    public static void 合并奖励(this List<奖励数据> 奖励列表, IEnumerable<奖励数据> 各份)
    {
        foreach (奖励数据 一份 in 各份) 奖励列表.合并奖励(一份.奖励类型, 一份.数量, 一份.ID);
    }
}
