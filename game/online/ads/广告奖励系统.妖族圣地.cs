/*
 * Sends two ad requests through 广告服务入口 and works out the tickets per ad as 2 plus the VIP extra.
 */
namespace 青砚山;

/// <summary>看一段广告得几张圣地门票，一天三次；另看一段，当天圣地里的选择都多一项。</summary>
public static partial class 广告奖励系统
{
    public static int 每次门票 => 2 + VIP.获取圣地门票广告数量();
    public static int 门票剩余次数 => 获取剩余次数(广告位.圣地门票);

    public static void 看广告得门票() => 广告服务入口.请求(广告位.圣地门票);
    public static void 看广告多一项选择() => 广告服务入口.请求(广告位.妖族圣地四选一);
}
