/*
 * Drives the menu's dungeon and feature buttons from one static table that holds the panel, button
 * path, function key and opening action of each. 底部按钮 calls 初始化 after creating the menu and passes
 * itself in, because opening an entry must release its tabs. Red dots refresh every half second,
 * and 有事可做 lets the bottom bar light the menu tab while the menu is closed.
 */
using Ink;

namespace 青砚山;

/// <summary>菜单里的三个副本和八个功能。</summary>
public sealed class 菜单栏按钮 : Behaviour
{
    sealed record 入口(string 界面, string 按钮, string? 功能, Func<底部按钮, Node?> 打开)
    {
        /// <summary>
        /// Taken from the function's stage by default; init lets an entry without a function key
        /// set its own, as 试炼之地 does with 3.
        /// </summary>
        public int 开放关卡 { get; init; } = 功能 == null ? 0 : 红点系统.功能开放关卡[功能];
    }

    static readonly 入口[] 各入口 = [
        new("预制体/妖族圣地/妖族圣地难度选择面板", "副本菜单/空/妖族圣地副本按钮", 红点Key.妖族圣地功能, static 底栏 =>
        {
            // Returns to battle first, which closes the exclusive page before the dungeon choice
            // opens.
            底栏.切换到战斗标签();
            return UI管理器.创建点击关闭面板("预制体/妖族圣地/妖族圣地难度选择面板");
        }),
        new("试炼之地副本选择面板", "副本菜单/空/试炼之地副本按钮", null, static 底栏 =>
        {
            底栏.切换到战斗标签();
            return UI管理器.创建互斥面板("试炼之地副本选择面板");
        }) { 开放关卡 = 3 },
        new("太虚古妖面板", "副本菜单/空/太虚古妖副本按钮", 红点Key.太虚古妖功能, static _ => UI管理器.创建互斥面板("太虚古妖面板", UI管理器.UI场景)),
        功能("灵兽界面", "灵兽按钮", 红点Key.灵兽功能),
        功能("灵兽合成面板", "灵兽合成按钮", 红点Key.灵兽合成功能),
        功能("异宝界面", "异宝按钮", 红点Key.异宝功能),
        功能("商店面板", "商店按钮", 红点Key.商店功能),
        功能("锁妖塔界面", "锁妖塔按钮", 红点Key.锁妖塔功能),
        功能("合成界面", "合成按钮", 红点Key.合成功能),
        功能("成就界面", "成就按钮", 红点Key.成就功能),
        功能("猜词小游戏面板", "小游戏按钮", 红点Key.小游戏功能)];

    /// <summary>
    /// Adds the 功能菜单/ prefix, so 灵兽按钮 is looked up as 功能菜单/灵兽按钮.
    /// </summary>
    static 入口 功能(string 界面, string 按钮, string 功能ID) => new(界面, "功能菜单/" + 按钮, 功能ID, _ => UI管理器.创建互斥面板(界面));

    /// <summary>里面有哪个功能有事可做，菜单的页签就也亮。</summary>
    public static bool 有事可做 => 各入口.Any(static 口 => 口.功能 != null && 功能红点.有(口.功能));

    限速 下次红点刷新时间 = new(0.5);

    public void 初始化(底部按钮 底栏)
    {
        foreach (入口 口 in 各入口)
        {
            if (Node.Find<Button>(口.按钮) is not { } 钮)
            {
                Log.Error("菜单栏按钮未找到：{0}", 口.按钮);
                continue;
            }
            功能开放.配置开放状态(钮.Node, 口.开放关卡);
            钮.Clicked = () => 打开面板(口, 底栏);
        }
        刷新按钮红点();
    }

    protected override void OnUpdate()
    {
        if (下次红点刷新时间.放行()) 刷新按钮红点();
    }

    void 刷新按钮红点()
    {
        // Dots attach to the 底 child of each button; an entry without that child is skipped.
        foreach (入口 口 in 各入口)
            if (Node.Find(口.按钮 + "/底") is { } 钮)
                红点UI工具.显示(钮, 功能红点.该亮(口.功能), 42, new(-10, -10));
    }

    void 打开面板(入口 口, 底部按钮 底栏)
    {
        if (!功能开放.通过了(口.开放关卡)) return;
        // Entry is recorded once the stage test passes, even if the panel turns out not to exist.
        if (口.功能 != null) 红点系统.标记功能已进入(口.功能);
        if (!功能开放.可以打开(口.界面)) return;
        // Releases the tabs before opening, so the menu tab does not stay lit under the new page.
        底栏.取消选中();
        if (口.打开(底栏) == null) Log.Error("打开{0}失败", 口.界面);
    }
}
