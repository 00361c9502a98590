/*
 * Registers how the two scenes are built, before the first one loads. The entry scene signs in and
 * then loads the main scene, which sets up the save system and the data manager ahead of the
 * interface.
 */
using Ink;

namespace 青砚山;

/// <summary>两个场景怎样搭起来：入口登录，主场景里过日子。</summary>
public static class 场景
{
    public const string 入口 = "SampleScene", 主场景 = "tarnu";

    static readonly 渠道登录服务 登录服务 = new 本地登录服务();

    [BeforeFirstScene]
    static void 登记()
    {
        Scene.Define(入口, 登录并进入);
        Scene.Define(主场景, 搭主场景);
    }

    /// <summary>桌面上的账号随时都在，登录不必等玩家。登录不了时由存档系统说明缘由。</summary>
    static void 登录并进入()
    {
        try
        {
            // The local service returns a finished task, so Result does not wait, and its
            // exceptions arrive here unwrapped. A service that really waits would block the game
            // at this point.
            Tap账号 账号 = 登录服务.登录().Result;
            if (Tap账户临时数据.尝试保存(账号, out string? 错误)) 游戏账户状态.设置("tap", 账号.name, 账号.avatar);
            else Log.Error("登录失败：{0}", 错误);
        }
        catch (Exception 错误)
        {
            Log.Error("登录失败：{0}", 错误.Message);
        }
        // Stands outside the try, so a failed login still leads to the main scene.
        Scene.Load(主场景);
    }

    static void 搭主场景()
    {
        Scene.Add(new Node("存档系统")).Add<存档系统>();
        Scene.Add(new Node("综合数据管理")).Add<综合数据管理>();
        // A temporary parent for building the interface, destroyed only after Scene.Add has taken
        // the interface over.
        var 幕后 = new Node("幕后");
        if (Panels.Instantiate("预制体/场景/主场景", 幕后) is { } 界面) Scene.Add(界面);
        幕后.Destroy();
    }
}
