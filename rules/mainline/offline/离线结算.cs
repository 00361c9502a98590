/*
 * Runs one settlement at a time as a coroutine. Requests lead to 开始结算, which refuses or raises
 * 正在结算离线收益中 and starts 执行离线结算事务; that one waits for the time, computes income, has equipment built
 * and commits through 提交. 选定离线关卡 holds the player's chosen stage until a settlement applies it,
 * with 0 for none. In 所得, null means failure and an empty list a success that paid nothing.
 */
using Ink;

namespace 青砚山;

/// <summary>
/// 把挂机挣下的付给玩家，一次只结一笔：先问可靠的时间，再算出收益，装备分许多帧造好，最后在一个事务里全部发放。
/// 在那之前不论怎样中断，都像没有领过。
/// </summary>
public partial class 离线结算 : Behaviour
{
    int 选定离线关卡;
    装备分解结果 顺手分解;

    public static 离线结算? 实例 { get; private set; }

    public bool 正在结算离线收益中 { get; private set; }

    /// <summary>领取攒下的收益，重新起算。</summary>
    public void 结算离线收益(Action<bool>? 完成回调 = null) => 开始结算(指定离线结算秒数: 0, 完成回调);

    /// <summary>每天有几次，马上得到这么久的收益；攒着的不动。</summary>
    public void 结算指定时长离线收益(long 离线秒数, Action<bool>? 完成回调 = null)
    {
        if (离线秒数 > 0 && 剩余快速挂机次数 > 0 && 存档系统.时间作数()) 开始结算(离线秒数, 完成回调);
        else 完成回调?.Invoke(false);
    }

    public static int 每日快速挂机次数 => 1 + 快捷_存档.存档.每日特权.获取两小时离线收益额外次数();
    public static int 剩余快速挂机次数 => Math.Max(0, 每日快速挂机次数 - 快捷_存档.存档.通用.今日离线收益广告次数);

    /// <summary>换一关挂机，先付清原来那一关的。正在结算时不另开一笔：总是照最后选的换。</summary>
    public void 选择离线关卡(int 关卡)
    {
        选定离线关卡 = 关卡;
        if (!正在结算离线收益中) 结算离线收益();
    }

    protected override void OnCreated() => 实例 = this;

    /// <summary>电脑睡下了；只是切到别的窗口不算。</summary>
    protected override void OnPause(bool paused)
    {
        if (paused) StopRoutines();
    }

    protected override void OnDestroyed()
    {
        if (实例 == this) 实例 = null;
    }

    void 开始结算(long 指定离线结算秒数, Action<bool>? 完成回调)
    {
        if (正在结算离线收益中 || !Shown)
        {
            完成回调?.Invoke(false);
            return;
        }
        正在结算离线收益中 = true;
        Run(执行离线结算事务(指定离线结算秒数, 完成回调));
    }

    IEnumerator<Wait> 执行离线结算事务(long 指定离线结算秒数, Action<bool>? 完成回调)
    {
        List<奖励数据>? 所得 = null;
        try
        {
            // null means no answer yet; a value of 0 or less means the time could not be had.
            long? 毫秒 = null;
            时间戳.自动获取时间戳(值 => 毫秒 = 值);
            yield return Wait.Until(() => 毫秒 != null);
            if (毫秒 is not > 0)
            {
                告诉玩家.文本提示("获取网络时间失败，请检查网络后重试");
                yield break;
            }
            if (存档系统.实例?.数据?.通用 is not { } 通用)
            {
                告诉玩家.文本提示("离线收益结算失败：存档数据未初始化");
                yield break;
            }

            long 当前时间 = 毫秒.Value / 1000, 秒数 = 指定离线结算秒数 > 0 ? 指定离线结算秒数 : 通用.获取离线秒数(当前时间);
            // 同一段时间总得到同样的收获，重来也一样。
            var 骰子 = new Dice((ulong)(通用.离线关卡开始时间戳 ^ 当前时间));
            // Put into a list at once, so these factors are drawn before 生成装备 uses the same dice;
            // the order of draws decides the result.
            List<奖励数据> 收益 = [.. 计算离线收益(通用.离线关卡, 秒数, 广告奖励系统.铜币收益独立倍率).Select(一份 => 应用离线收益波动(一份, 骰子))];
            List<装备实例> 装备 = [];
            yield return Wait.For(生成装备(通用.离线关卡, 收益, 骰子, 装备));

            if (收益.Count > 0) 所得 = 提交(() => 发放(收益, 装备, 指定离线结算秒数, 当前时间), "离线收益结算保存失败，奖励未发放");
            else if (选定离线关卡 > 0) 所得 = 提交(() => 重新起算(当前时间), "切换离线关卡保存失败");
        }
        finally
        {
            // Disposing the iterator midway also runs this, so the flag can't stay up and the
            // callback still hears false.
            正在结算离线收益中 = false;
            // An ordinary settlement has already applied the choice, and a failed one drops it;
            // only a successful quick settlement keeps it for the follow-up below.
            if (所得 == null || 指定离线结算秒数 == 0) 选定离线关卡 = 0;
            完成回调?.Invoke(所得 != null);
        }
        告诉玩家.显示奖励(所得);
        if (所得?.Count > 0) 顺手分解.说一声();
        // 快速挂机那一笔不换关卡，这时候选的接着换。
        if (选定离线关卡 > 0) 结算离线收益();
    }

    /// <summary>没能提交就为空。</summary>
    static List<奖励数据>? 提交(Func<List<奖励数据>> 操作, string 失败提示)
    {
        List<奖励数据> 所得 = [];
        return 存档系统.实例!.执行立即保存事务(() => 所得 = 操作(), 失败提示) ? 所得 : null;
    }
}
