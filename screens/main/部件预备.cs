using System.Numerics;
using Ink;
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>趁玩家还在看标题，把各个面板的框和按钮在别的线程上先画好，头一次打开就不卡；读存档也先走一遍。窗口大小变了再来一遍；玩家走开久了，就先把地方让出来。</summary>
public sealed class 部件预备 : Behaviour
{
    const double 走开秒数 = 300;

    static (float 比, Vector2 大小) 窗口 => (贴图.像素比, UI内容等比适配.大小);

    /// <summary>开得最多的在前；有两个不在名录里，是按路径开的。</summary>
    static IEnumerable<string> 各面板 => [底部按钮.菜单, "预制体/活动/活动面板", .. 界面名录.全部预制体];

    protected override void OnFirstFrame()
    {
        if (Screen.Watched) 协程运行器.运行协程(一直备着());
    }

    static IEnumerator<Wait> 一直备着()
    {
        yield return Wait.RealSeconds(0.5);
        yield return Wait.For(Task.Run(存档Json.先走一遍));
        while (true)
        {
            var 画时 = 窗口;
            yield return Wait.RealSeconds(0.5);
            foreach (string 面板 in 各面板)
            {
                if (窗口 != 画时 || !贴图.有余地) break;
                (string 样子, Vector2 大小)[] 部件 = 找部件(面板);
                yield return Wait.For(Task.Run(() => 画好(部件)));
            }
            yield return Wait.Until(() => 窗口 != 画时 || Input.Idle > 走开秒数);
            if (窗口 != 画时) continue;
            贴图.全丢掉();
            Memory.GiveBack();
            yield return Wait.Until(() => Input.Idle < 走开秒数);
        }
    }

    /// <summary>搭起来量一量大小就拆掉，从不进场景。</summary>
    static (string, Vector2)[] 找部件(string 面板)
    {
        var 台子 = new Node("台子") { Size = UI内容等比适配.大小 };
        if (Panels.Instantiate(面板, 台子) is { } 节点) UI管理器.放得下(节点);
        Layout.Now(台子);
        (string, Vector2)[] 部件 = [.. 台子.GetAllBelow<Skin>().Select(static 皮 => (皮.Look, 皮.Node.Size)).Distinct()];
        台子.Destroy();
        return 部件;
    }

    static void 画好((string 样子, Vector2 大小)[] 部件)
    {
        using var 不画 = new SKNoDrawCanvas(1, 1);
        foreach ((string 样子, Vector2 大小) in 部件)
            贴图.先备好(() => Skins.Draw(样子, 不画, new SKRect(0, 0, 大小.X, 大小.Y), default));
    }
}
