/*
 * Flashes a skill's picture by the enemy for 0.8 seconds. 显出 starts it over even while one is
 * showing, OnUpdate counts the time, and 渐变 derives alpha and height from 已过.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>放出一门技能，它格子里画着的东西就在敌人身后显一显：不看名字也认得出是哪一招。后一个顶掉前一个。</summary>
public sealed class 法相 : Behaviour
{
    const float 秒数 = 0.8f, 升起 = 40, 最浓 = 0.92f, 身前浓 = 0.7f, 巨大 = 1.3f;

    float 已过;
    Vector2? 原处;

    public 敌人 敌人 { get; set; } = null!;

    /// <summary>敌人大得把后面全挡住了，就显在他身前，淡一些。</summary>
    public Node 身前 { get; set; } = null!;

    Image 图 => Node.Get<Image>()!;

    public void 显出(技能基类 技能)
    {
        图.Sprite = 游戏图标.获取技能法相(技能);
        // Stored once, because 渐变 moves the node; read anew, each show would start higher.
        原处 ??= Node.Position;
        if (敌人.Node.Scale.X > 巨大 && Node.Parent != 身前) Node.MoveTo(身前);
        (已过, Node.Active) = (0, true);
        渐变();
    }

    protected override void OnUpdate()
    {
        已过 += (float)Clock.Delta;
        if (已过 >= 秒数) Node.Active = false;
        else if (Clock.Beat) 渐变();
    }

    void 渐变()
    {
        float 程 = 已过 / 秒数;
        // Starts at half strength, is full after 0.05 seconds, and fades over the last 40 percent.
        图.Alpha = (Node.Parent == 身前 ? 身前浓 : 最浓) * Math.Min(1, 0.5f + (程 * 8)) * Math.Min(1, (1 - 程) / 0.4f);
        Node.Position = 原处!.Value + new Vector2(0, 升起 * (1 - MathF.Pow(1 - 程, 3)));
    }
}
