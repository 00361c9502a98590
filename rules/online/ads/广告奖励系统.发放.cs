/*
 * Turns one watched ad into its effect on the save. 处理广告成功 lets 生效 raise the slot's daily counter,
 * then passes an item reward on to 奖励发放. The perks only set a flag and return null, so nothing is
 * handed out for them.
 */
using static 青砚山.奖励数据;

namespace 青砚山;

/// <summary>看完一段广告得到什么。</summary>
public static partial class 广告奖励系统
{
    const int 每次洗练石 = 2, 每次加速卷 = 4;

    /// <summary>
    /// Worked out at the moment of granting, so the VIP part is whatever holds then, not when the
    /// ad began.
    /// </summary>
    static int 每次妖晶 => 100 + VIP.获取每日广告妖晶();
    static int 每次门票 => 2 + VIP.获取圣地门票广告数量();

    /// <summary>在事务里用。返回要摆给玩家看的；好处管一整天的那几种没有东西可摆。</summary>
    public static 奖励数据? 处理广告成功(广告位 位)
    {
        奖励数据? 所得 = 生效(位, 快捷_存档.存档.通用);
        if (所得 != null) 奖励发放.发放([所得]);
        return 所得;
    }

    /// <summary>记一次；有东西要发就给出来。</summary>
    static 奖励数据? 生效(广告位 位, 通用数据基类 通用)
    {
        switch (位)
        {
            case 广告位.妖晶:
                通用.今日妖晶广告次数++;
                return new(奖励.妖晶, 每次妖晶);
            case 广告位.圣地门票:
                通用.今日圣地门票广告次数++;
                return 物(物品编号.圣地门票, 每次门票);
            case 广告位.洗练石:
                通用.今日洗练石广告次数++;
                return 物(物品编号.洗练石, 每次洗练石);
            case 广告位.神迹加速卷:
                通用.今日神迹加速卷广告次数++;
                return 物(物品编号.神迹加速卷, 每次加速卷);
            case 广告位.妖族圣地四选一:
                通用.今日妖族圣地广告次数++;
                通用.妖族圣地四选一已激活 = true;
                return null;
            case 广告位.铜币收益双倍:
                通用.今日铜币收益广告次数++;
                通用.铜币收益双倍已激活 = true;
                return null;
            case 广告位.异宝碎片收益双倍:
                通用.今日异宝碎片收益广告次数++;
                通用.异宝碎片收益双倍已激活 = true;
                return null;
            default:
                // An unlisted slot throws before a counter or flag has been touched.
                throw new ArgumentException($"不支持的通用广告位: {位}");
        }
    }
}
