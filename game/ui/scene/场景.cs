using Ink;

namespace 青砚山;

/// <summary>两个场景怎样搭起来：入口和主场景。</summary>
public static class 场景
{
    public const string 入口 = "SampleScene", 主场景 = "tarnu";

    [BeforeFirstScene]
    static void 登记()
    {
        Scene.Define(入口, static () => Scene.Load(主场景));
        Scene.Define(主场景, 搭主场景);
    }

    static void 搭主场景()
    {
        Scene.Add(new Node("存档系统")).Add<存档系统>();
        var 根 = new Node("场景");
        if (Panels.Instantiate("预制体/场景/主场景", 根) is { } 界面) Scene.Add(界面);
        根.Destroy();
    }
}
