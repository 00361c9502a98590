/*
 * Trades a watched video for speed-up scrolls: the public entry plays it with the claim as
 * callback, and the claim checks the day's quota again before it touches the save.
 */
namespace 青砚山;

/// <summary>看一段广告得四张神迹加速卷，一天五次。</summary>
public static partial class 广告奖励系统
{
    const int 每日加速卷次数 = 5, 每次加速卷 = 4;

    public static 激励视频服务 激励视频 { get; set; } = new 本地激励视频();

    /// <summary>
    /// Three used leaves 2, and a count above five clamps to 0. No loaded save also gives 0, so the
    /// claim returns before it reaches 实例!.
    /// </summary>
    public static int 加速卷剩余次数 => 存档系统.实例?.数据?.通用 is { } 通用 ? Math.Max(0, 每日加速卷次数 - 通用.今日神迹加速卷广告次数) : 0;

    public static void 看广告得加速卷() => 激励视频.播放(领取加速卷);

    static void 领取加速卷()
    {
        if (加速卷剩余次数 == 0) return;
        // The count goes up only after the items are in, since a failed add throws first; the
        // reward is shown only when the transaction reports success.
        bool 已发放 = 存档系统.实例!.执行立即保存事务(static () =>
        {
            if (!快捷_物品.添加物品(物品编号.神迹加速卷, 每次加速卷)) throw new InvalidOperationException("神迹加速卷广告奖励发放失败");
            快捷_存档.存档.通用.今日神迹加速卷广告次数++;
        }, "广告奖励保存失败，奖励未发放");
        if (已发放) 上层接口.显示奖励([new(奖励.物品, 每次加速卷, 物品编号.神迹加速卷)]);
    }
}
