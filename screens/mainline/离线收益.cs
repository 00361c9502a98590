/*
 * Shows what idle farming has earned and lets the player collect it or take a two-hour quick run.
 * 刷新显示 recomputes the seconds, rewards and button states from the save and the settlement manager.
 * Both claim methods start a settlement, then redraw at once so its busy state shows; 结算完成 redraws
 * again when the result arrives. The panel keeps no totals of its own.
 */
using Ink;

namespace 青砚山;

/// <summary>玩家不在的时候，他在哪一关打了多久，能领什么。开着时每秒重算。</summary>
public sealed class 离线收益 : 常新面板
{
    const long 快速挂机秒数 = 7200;

    public Text 当前离线关卡文本 { get; set; } = null!;
    public Text 当前离线关卡最快通关时间文本 { get; set; } = null!;
    public Node 换关说明 { get; set; } = null!;
    public Slider 离线时间条 { get; set; } = null!;
    public Text 离线时间数据文本 { get; set; } = null!;
    public Text 铜币掉落文本 { get; set; } = null!;
    public Text 异宝碎片掉落文本 { get; set; } = null!;
    public Text 内力精华掉落文本 { get; set; } = null!;
    public Text 神迹能量掉落文本 { get; set; } = null!;
    public 奖励格组 离线收益容器 { get; set; } = null!;
    public Text 空列表提示 { get; set; } = null!;
    public Button 领取离线收益按钮 { get; set; } = null!;
    public Button 每日两小时离线收益按钮 { get; set; } = null!;

    static 离线结算 管理 => 离线结算.实例!;
    static 通用数据基类 通用 => 快捷_存档.存档.通用;

    [AfterFirstScene]
    static void 登记() => 功能红点.登记("离线收益", 是否达到收益上限);

    /// <summary>
    /// The pattern gives false when there is no save system or data yet, so the red dot check can
    /// run early.
    /// </summary>
    public static bool 是否达到收益上限() => 存档系统.实例?.数据?.通用 is { 离线收益已满: true };

    protected override void OnCreated()
    {
        领取离线收益按钮.Clicked = 领取离线收益;
        每日两小时离线收益按钮.Clicked = 领取每日两小时离线收益;
        刷新显示();
    }

    void 领取离线收益()
    {
        管理.结算离线收益(成功 =>
        {
            if (成功) 新手任务系统.上报(新手任务条件.领取离线收益);
            结算完成(成功);
        });
        刷新显示();
    }

    void 领取每日两小时离线收益()
    {
        管理.结算指定时长离线收益(快速挂机秒数, 结算完成);
        刷新显示();
    }

    void 结算完成(bool 成功)
    {
        // The result may come back after the panel has been hidden.
        if (Shown) 刷新显示();
    }

    protected override void 刷新显示()
    {
        int 关卡 = 通用.离线关卡;
        bool 知道时间 = 存档系统.时间源已确定;
        // Until a time source is settled the elapsed time counts as 0, which also keeps the claim
        // button disabled.
        long 秒数 = 知道时间 ? 通用.获取离线秒数(存档系统.获取当前可靠时间戳()) : 0, 上限 = VIP.获取最大离线秒数();
        快捷_存档.存档.获取安全最快通关时长(关卡, out float 最快);
        当前离线关卡文本.Value = 关卡 > 0 ? $"第{关卡}关" : "未选择";
        当前离线关卡最快通关时间文本.Value = "最快通关：" + (关卡 > 0 ? 格式化时长((long)最快) : "--");
        换关说明.Active = 快捷_存档.存档.最高已通关大关卡 > 1;
        // Hours don't roll over into days: 90061 seconds is written 25:01:01.
        离线时间数据文本.Value = 知道时间 ? $"{格式化时长(秒数)}/{格式化时长(上限)}" : "正在校对时间";
        // The cast keeps the fraction; 3600 of 7200 seconds gives 0.5, where whole-number division
        // would give 0.
        离线时间条.Value = (double)秒数 / 上限;

        List<奖励数据> 收益 = 离线结算.计算离线收益(关卡, 秒数);
        铜币掉落文本.Value = 数量(奖励.铜币);
        异宝碎片掉落文本.Value = 数量(奖励.异宝碎片);
        内力精华掉落文本.Value = 数量(奖励.内力精华);
        神迹能量掉落文本.Value = 数量(奖励.神迹能量);
        // Currencies have their own texts above, so the grid takes just items and equipment.
        离线收益容器.显示(收益.Where(一份 => 一份.奖励类型 is 奖励.物品 or 奖励.装备));
        空列表提示.Value = 关卡 <= 0 ? "过了第一关，他就能替你挂机" : 知道时间 && 离线收益容器.Node.Children.Count == 1 ? "他刚上路，过一会儿再来看" : "";

        bool 空闲 = !管理.正在结算离线收益中;
        int 剩余 = 离线结算.剩余快速挂机次数;
        领取离线收益按钮.显示(空闲 ? "领取" : "清点中…", 空闲 && 秒数 > 0);
        每日两小时离线收益按钮.显示($"快速挂机\n剩余{剩余}/{离线结算.每日快速挂机次数}次", 空闲 && 关卡 > 0 && 剩余 > 0,
            空闲 ? 关卡 > 0 ? "今日两小时离线收益次数已用完" : "请先选择离线关卡" : null);
        红点UI工具.显示(领取离线收益按钮.Node, 空闲 && 是否达到收益上限());

        string 数量(奖励 类型) => 数值显示工具.格式化(收益.Find(一份 => 一份.奖励类型 == 类型)?.数量 ?? 0);
    }

    /// <summary>过了一天也接着数小时。</summary>
    static string 格式化时长(long 秒数) => $"{秒数 / 3600:00}:{秒数 / 60 % 60:00}:{秒数 % 60:00}";
}
