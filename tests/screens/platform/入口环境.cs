/*
 * Opens the game at the title screen without a window for other tests to press and read. The
 * network script is set before the game starts, and the store and consent are applied in a small
 * starting scene that then loads the entrance.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>游戏刚打开，停在题名那一屏。</summary>
sealed class 入口环境 : IDisposable
{
    const string 起点 = "入口检查";

    /// <param name="商店">手机上的商店；桌面上没有。</param>
    public 入口环境(渠道登录服务? 商店 = null, bool 已同意 = true, HttpScript? 网络 = null)
    {
        Http.Script = 网络 ?? new();
        Screen.Size = new(720, 1560);
        // Runs when the starting scene loads, so the store and consent are in place before any
        // entrance code looks at them.
        Scene.Define(起点, () =>
        {
            if (商店 != null) 渠道登录服务.当前 = 商店;
            if (已同意) 隐私同意状态.已同意 = true;
            Scene.Load(场景.入口);
        });
        游戏 = new(typeof(场景).Assembly, 起点);
        游戏.Pass(0.2);
    }

    public Windowless 游戏 { get; }
    public string[] 提示 => [.. Scene.FindAll<文本提示>().Select(static 提示 => 提示.tmp!.Value)];

    /// <summary>
    /// A path that does not exist counts as not visible, just like an inactive node.
    /// </summary>
    public bool 看得见(string 路径) => Scene.Find("UI场景/" + 路径) is { ActiveInScene: true };

    public void 按(string 路径)
    {
        Input.Press(Scene.Find("UI场景/" + 路径)!);
        游戏.Pass(0.3);
    }

    public void Dispose()
    {
        游戏.Dispose();
        Http.Script = null;
    }
}
