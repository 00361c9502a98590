/*
 * Runs the game without a window for tests, which advance time through 经过 and read the live scene
 * and save. Network script and dice are process-wide, so they are set before the game is built.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>整个游戏从头开始，没有窗口，主线自己打着。</summary>
sealed class 战斗环境 : IDisposable
{
    readonly Windowless _游戏;

    public 战斗环境(ulong 种子 = 7)
    {
        Http.Script = new();
        Dice.Rules = new(种子);
        _游戏 = new(typeof(场景).Assembly, 场景.直接进入);
        _游戏.Pass(0.2);
    }

    public 战斗流程管理器 流程 => Scene.Find<战斗流程管理器>()!;
    public 战斗管理器 战场 => Scene.Find<战斗管理器>()!;
    public 游戏数据 存档 => 快捷_存档.存档;
    public string[] 错误 => _游戏.Errors;
    public string[] 日志 => _游戏.Log;

    public void 经过(double 秒, double 帧长 = 0.1) => _游戏.Pass(秒, 帧长);
    public void 画下(string 文件) => _游戏.Picture(文件);

    public void Dispose()
    {
        // The game stops first, while its scripted network is still there.
        _游戏.Dispose();
        Http.Script = null;
    }
}
