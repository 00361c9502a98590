/*
 * Presents one cell of the ring: icon, name, cooldown sweep, a click for details, and the hit test
 * that tells 人物移动 when the feet are inside. 装上 also stores the skill for later clicks, while 显示
 * paints without storing it.
 */
using System.Numerics;
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>战斗环上的一格：装着的技能，还要踩几次才能放。</summary>
public sealed partial class 技能格 : Behaviour
{
    战斗技能实例? 技能;

    public Image 技能图标 { get; set; } = null!;
    public Text 技能名称文本 { get; set; } = null!;
    public Image 填充遮罩 { get; set; } = null!;
    /// <summary>遮到了哪里：从格心指向格边的一线。</summary>
    public Node 扫到 { get; set; } = null!;

    /// <summary>一是刚放完，零是能放了。</summary>
    public float 冷却进度
    {
        set
        {
            填充遮罩.Fill = value;
            扫到.Active = value is > 0 and < 1;
            扫到.Rotation = value * 360;
            (float 横, float 竖) = MathF.SinCos(value * MathF.Tau);
            // Stretches the line from the centre to the edge of a square. With a half side of 50,
            // progress 0.25 gives 50, and 0.125, pointing at a corner, gives 50 / 0.707, about
            // 70.7. The larger of the two is at least 0.707, so this cannot divide by zero.
            扫到.Size = 扫到.Size with { Y = 填充遮罩.Node.Size.Y / 2 / Math.Max(Math.Abs(横), Math.Abs(竖)) };
        }
    }

    /// <summary>
    /// The handler reads the field when clicked, so it follows whatever 装上 stored last.
    /// </summary>
    protected override void OnCreated() => Node.Get<Button>()!.Clicked = () =>
    {
        if (技能 == null) 技能ui详情.打开普通攻击();
        else 技能ui详情.打开(技能.技能配置.技能ID);
    };

    public void 装上(战斗技能实例? 技能)
    {
        this.技能 = 技能;
        显示(技能?.技能配置);
    }

    /// <summary>空格是普通攻击，名字淡一些，带着的技能才显眼。</summary>
    public void 显示(技能基类? 技能)
    {
        技能图标.Sprite = 游戏图标.获取技能图标(技能);
        (技能名称文本.Value, 技能名称文本.Color) = 技能 == null ? ("普通攻击", 色板.次字) : (技能.技能名称, 色板.字);
        冷却进度 = 0;
    }

    /// <summary>点在不在格子里，按战斗环的坐标。</summary>
    public bool 包含(Vector2 点)
    {
        // The edges count as inside, so a point on a border shared by two cells lies in both.
        Vector2 角 = Node.Position + Node.Corner, 大小 = Node.Size;
        return 点.X >= 角.X && 点.Y >= 角.Y && 点.X <= 角.X + 大小.X && 点.Y <= 角.Y + 大小.Y;
    }
}
