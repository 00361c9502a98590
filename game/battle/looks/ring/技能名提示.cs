/*
 * Shows one skill name for 0.9 seconds: 显示 overwrites the text and restarts the time, and
 * OnLateUpdate fades, shrinks and places it.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>主角放了技能，头上亮出它的名字，跟着他走。后一个顶掉前一个，从不叠在一起。</summary>
public sealed class 技能名提示 : Behaviour
{
    const float 秒数 = 0.9f, 留边 = 54;

    /// <summary>环内的空处：上面两格之间窄，下面宽。</summary>
    const float 最高处 = 556, 窄处 = 380, 窄处半宽 = 225, 半宽 = 400;

    float _已过 = 秒数;

    public Text 文本 { get; set; } = null!;
    public 角色 主角 { get; set; } = null!;

    public void 显示(string 技能名称, bool 特殊)
    {
        (文本.Value, 文本.FontSize) = (技能名称, 特殊 ? 56 : 48);
        文本.Color = 特殊 ? new(0.95f, 0.78f, 1) : new(1, 0.92f, 0.6f);
        Node.Size = new(文本.PreferredSize(float.PositiveInfinity).X + (2 * 留边), Node.Size.Y);
        (_已过, Node.Active) = (0, true);
        // Invisible until OnLateUpdate has placed it, so it does not flash at its former position.
        Node.Get<CanvasGroup>()!.Alpha = 0;
    }

    protected override void OnLateUpdate()
    {
        _已过 += (float)Clock.Delta;
        float 程 = _已过 / 秒数;
        if (程 >= 1)
        {
            Node.Active = false;
            return;
        }
        Node.Get<CanvasGroup>()!.Alpha = Math.Min(1, 程 / 0.12f) * Math.Min(1, (1 - 程) / 0.28f);
        Node.Scale = new Vector2(1 + (0.25f * Math.Max(0, 1 - (程 / 0.12f))));
        跟着主角();
    }

    void 跟着主角()
    {
        Node.WorldPosition = 主角.身形.ToWorld(new(0, 主角.身形.Size.Y));
        // Position is read after WorldPosition is set, to clamp in the parent's space. A width of
        // 600 may shift 100 sideways in the lower part, but above 380 the room is 0 and it stays
        // centred.
        float 高 = Math.Min(最高处, Node.Position.Y + 20), 余地 = Math.Max(0, (高 > 窄处 ? 窄处半宽 : 半宽) - (Node.Size.X / 2));
        Node.Position = new(Math.Clamp(Node.Position.X, -余地, 余地), 高);
    }
}
