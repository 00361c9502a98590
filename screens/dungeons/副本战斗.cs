/*
 * Opens and closes the battle UI inside a 副本 panel, lending the main battle to that panel first.
 */
namespace 青砚山;

/// <summary>副本在自己的面板里打。主线从开战起让路；面板一关，不论怎样关的，主线就回来。</summary>
public static class 副本战斗
{
    /// <summary>马上开打；战斗界面不能用时为空。</summary>
    public static 战斗流程管理器? 开战(Ink.Node 面板, 战斗流程适配器 适配器)
    {
        // A null result leaves the loan in place, so a caller that keeps its panel open returns it
        // with 归还战斗.
        战斗场景载入.实例?.借出战斗(面板);
        var 流程 = UI管理器.创建UI(UI管理器.战斗, 面板, 存在重开: true)?.Get<战斗流程管理器>();
        流程?.初始化适配器(适配器);
        return 流程;
    }

    /// <summary>刚输的这一场败在哪里；没有输就是空的。战斗界面一收横幅就没有了，接下来的那一页要说，先问这里。</summary>
    public static string? 败因 => UI管理器.获取已打开UI实例(UI管理器.战斗)?.Get<战斗管理器>()?.败因;

    /// <summary>收起战斗界面，面板留着，主线还等着。</summary>
    public static void 收场()
    {
        if (UI管理器.是否已打开UI(UI管理器.战斗)) UI管理器.关闭UI(UI管理器.战斗);
    }
}
