/*
 * Defines three scenes before the first one loads: the entrance, the main scene, and one that logs
 * in at once and goes on to the main scene.
 */
using Ink;

namespace 青砚山;

/// <summary>各个场景怎样搭起来：从入口登录，到主场景里过日子。</summary>
public static class 场景
{
    public const string 入口 = "SampleScene", 主场景 = "tarnu";

    /// <summary>不经过入口，登录了就进主场景：测量、看面板和检查从这里开始。</summary>
    public const string 直接进入 = "直接进入";

    [BeforeFirstScene]
    static void 登记()
    {
        Scene.Define(入口, static () => 搭界面("预制体/入口/入口场景"));
        Scene.Define(主场景, 搭主场景);
        Scene.Define(直接进入, static () =>
        {
            if (!Tap账户临时数据.尝试保存(渠道登录服务.当前.登录().Result, out string? 错误)) Log.Error("登录失败：{0}", 错误);
            Scene.Load(主场景);
        });
    }

    static void 搭主场景()
    {
        Scene.Add(new Node("存档系统")).Add<存档系统>();
        Scene.Add(new Node("离线结算")).Add<离线结算>();
        搭界面("预制体/场景/主场景");
    }

    static void 搭界面(string 预制体)
    {
        // The prefab is built under a parent outside the scene and moves into the scene before
        // that parent is destroyed; otherwise it would be destroyed along with it.
        var 幕后 = new Node("幕后");
        if (Panels.Instantiate(预制体, 幕后) is { } 界面) Scene.Add(界面);
        幕后.Destroy();
    }
}
