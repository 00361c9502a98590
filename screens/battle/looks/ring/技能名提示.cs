/*
 * Shows a skill's name for 0.9 s; 显示 restarts the clock, so a new name replaces the old.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>主角放了技能，亮出它的名字。总在环内下方的空处，不和数字相撞；后一个顶掉前一个。</summary>
public sealed class 技能名提示 : Behaviour
{
    const float 秒数 = 0.9f, 留边 = 60;

    float 已过 = 秒数;

    public Text 文本 { get; set; } = null!;

    public void 显示(string 技能名称, bool 特殊)
    {
        (文本.Value, 文本.FontSize) = (技能名称, 特殊 ? 60 : 54);
        文本.Color = 特殊 ? new(0.95f, 0.78f, 1) : new(1, 0.92f, 0.6f);
        Node.Size = new(文本.PreferredSize(float.PositiveInfinity).X + (2 * 留边), Node.Size.Y);
        (已过, Node.Active) = (0, true);
        // Sets alpha and scale at once, or the end state of the last name would stay until the
        // next update.
        渐变();
    }

    protected override void OnUpdate()
    {
        已过 += (float)Clock.Delta;
        if (已过 < 秒数) 渐变();
        else Node.Active = false;
    }

    void 渐变()
    {
        float 程 = 已过 / 秒数;
        // In over the first 0.108 s, out over the last 0.252 s.
        Node.Get<CanvasGroup>()!.Alpha = Math.Min(1, 程 / 0.12f) * Math.Min(1, (1 - 程) / 0.28f);
        Node.Scale = new Vector2(1 + (0.25f * Math.Max(0, 1 - (程 / 0.12f))));
    }
}
