/*
 * Runs the game without a window for the other tests and offers the actions of a player: waiting,
 * pressing, pressing twice, confirming, and opening menu entries. Time moves only when 经过, 按 or
 * another helper steps the game. The HTTP script, dice and screen size are static, so they are set
 * before the game is created, and tests read the outcome from the scene and the current save.
 */
using System.Numerics;
using Ink;

namespace 青砚山.检查;

/// <summary>整个游戏从头开始，没有窗口，主线自己打着；像玩家那样按。</summary>
sealed class 界面环境 : IDisposable
{
    public const string 底栏 = "顶层/底部切换栏背景图/", 侧栏 = "中层/按钮/";

    public 界面环境(ulong 种子 = 7)
    {
        Http.Script = new();
        Dice.Rules = new(种子);
        Screen.Size = new(720, 1560);
        游戏 = new(typeof(场景).Assembly, 场景.直接进入);
        经过(0.5);
    }

    public Windowless 游戏 { get; }
    public 游戏数据 存档 => 快捷_存档.存档;
    public 战斗流程管理器 流程 => Scene.Find<战斗流程管理器>()!;
    public 战斗管理器 战场 => Scene.Find<战斗管理器>()!;
    public string[] 错误 => 游戏.Errors;
    public string[] 提示 => [.. Scene.FindAll<文本提示>().Select(static 提示 => 提示.tmp!.Value)];

    public static int 节点数 => Scene.Roots.Sum(数);

    static Node 界面 => UI管理器.UI场景!;

    static int 数(Node 节点) => 1 + 节点.Children.Sum(数);

    public void 经过(double 秒, double 帧长 = 0.05) => 游戏.Pass(秒, 帧长);

    /// <summary>按界面里的一个节点，再走一帧。</summary>
    public void 按(string 路径) => 按(界面.Find(路径) ?? throw new InvalidOperationException("没有 " + 路径));

    public void 按(Node 节点)
    {
        Input.Press(节点);
        游戏.Step();
    }

    /// <summary>有人什么都按两下，一下接着一下；第二下按着的，是那里已经换上的东西。</summary>
    public void 双击(Node 节点)
    {
        Input.Press(节点);
        // The place is taken from the input and not from the node, which the first press may have
        // moved or destroyed.
        再按一下(Input.ClickedAt);
    }

    public void 双击(Vector2 处)
    {
        Input.Press(处);
        再按一下(处);
    }

    void 再按一下(Vector2 处)
    {
        // Six frames of 0.02 seconds pass between the presses, time enough for the screen to
        // change under the pointer.
        经过(0.12, 0.02);
        Input.PointerDown(处);
        Input.PointerUp(处);
        经过(0.5);
    }

    public void 确定() => 按(Scene.Find<确认弹窗>()!.确定按钮!.Node);

    /// <summary>按菜单里的一个副本或功能。</summary>
    public void 从菜单打开(string 按钮)
    {
        按(底栏 + "5");
        Node 菜单 = Scene.Find<菜单栏按钮>()!.Node;
        按(菜单.Find("副本菜单/空/" + 按钮) ?? 菜单.Find("功能菜单/" + 按钮)!);
    }

    /// <summary>得到的奖励摆出来了，看过就关上。</summary>
    public void 收下奖励()
    {
        Assert.NotNull(Scene.Find<奖励脚本>());
        按空处();
        经过(0.1);
    }

    /// <summary>点在最左上角：那里只有遮罩。</summary>
    public void 按空处()
    {
        // Y grows upwards, so the height minus 2 is just below the top edge.
        Input.Press(new Vector2(2, Screen.Size.Y - 2));
        游戏.Step();
    }

    public void Dispose()
    {
        游戏.Dispose();
        Http.Script = null;
    }
}
