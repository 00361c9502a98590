namespace 青砚山;

/// <summary>看一段广告得几张圣地门票，一天三次；另看一段，当天圣地里的选择都多一项。</summary>
public static partial class 广告奖励系统
{
    const int 每日门票次数 = 3, 基础门票 = 2;

    public static int 每次门票 => 基础门票 + VIP.获取圣地门票广告数量();
    public static int 门票剩余次数 => 存档系统.实例?.数据?.通用 is { } 通用 ? Math.Max(0, 每日门票次数 - 通用.今日圣地门票广告次数) : 0;
    public static bool 妖族圣地四选一已激活 => 存档系统.实例?.数据?.通用.妖族圣地四选一已激活 == true;

    public static void 看广告得门票() => 激励视频.播放(领取门票);
    public static void 看广告多一项选择() => 激励视频.播放(激活四选一);

    static void 领取门票()
    {
        if (门票剩余次数 == 0) return;
        int 张数 = 每次门票;
        bool 已发放 = 存档系统.实例!.执行立即保存事务(() =>
        {
            if (!快捷_物品.添加物品(物品编号.圣地门票, 张数)) throw new InvalidOperationException("圣地门票广告奖励发放失败");
            快捷_存档.存档.通用.今日圣地门票广告次数++;
        }, "广告奖励保存失败，奖励未发放");
        if (已发放) 上层接口.显示奖励([new(奖励.物品, 张数, 物品编号.圣地门票)]);
    }

    static void 激活四选一()
    {
        if (妖族圣地四选一已激活) return;
        bool 已激活 = 存档系统.实例!.执行立即保存事务(static () =>
        {
            通用数据基类 通用 = 快捷_存档.存档.通用;
            通用.妖族圣地四选一已激活 = true;
            通用.今日妖族圣地广告次数++;
        }, "广告奖励保存失败，奖励未发放");
        if (已激活) 上层接口.文本提示("广告奖励领取成功");
    }
}
