/*
 * Shows one piece of equipment and can flash its card. 显示 fills in every part, so a card can be
 * reused for another item. 闪烁 runs 过程, which remembers scale and colours, varies them each frame
 * and puts them back at the end.
 */
using System.Numerics;
using Ink;
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一件装备的卡：角色页、背包和详情里都是它。</summary>
public sealed class 装备卡 : Behaviour
{
    const double 闪烁时长 = 0.8;

    Routine? 闪烁中;

    public Image 品质框 { get; set; } = null!;
    public Image 图标 { get; set; } = null!;
    public Text 名称 { get; set; } = null!;
    public Text 阶级 { get; set; } = null!;
    public Text 强化 { get; set; } = null!;
    public Node 锁 { get; set; } = null!;
    public Node 新 { get; set; } = null!;
    public Node 提升 { get; set; } = null!;

    /// <summary>新得的一件用红点占着锁的位置。</summary>
    public void 显示(装备实例 件, bool 更好 = false, bool 新得 = false)
    {
        // Comes before the new values, so that a running flash cannot restore the old name colour
        // over them.
        闪烁中?.Stop();
        // Quality counts from 0 while the frame pictures count from 1.
        品质框.Sprite = Resources.Sprite($"图标/角色/品质/{(int)件.品质 + 1}");
        图标.Sprite = Resources.Sprite(装备名录.图标路径(件.当前等级, 件.类型));
        名称.Value = 件.装备名称;
        名称.Color = 色板.品质字[(int)件.品质];
        阶级.Value = 数值显示工具.中文数字(件.当前等级) + "阶";
        强化.Value = 件.已强化次数 > 0 ? $"强化+{件.已强化次数}" : "";
        // A new item hides its lock even when locked, since the red dot takes that place.
        锁.Active = 件.已锁定 && !新得;
        新.Active = 新得;
        提升.Active = 更好;
    }

    /// <summary>一秒三次明暗，完了还是原样。</summary>
    public void 闪烁()
    {
        闪烁中?.Stop();
        闪烁中 = Run(过程());
    }

    IEnumerator<Wait> 过程()
    {
        // Read after any earlier flash was stopped, so its enlarged size is not taken as the
        // original.
        Vector2 原大小 = Node.Scale;
        (Graphic 图, SKColorF 原色)[] 各图 = [.. Node.GetAllBelow<Graphic>().Select(static 图 => (图, 图.Color))];
        try
        {
            for (double 时 = 0; 时 < 闪烁时长; 时 += Clock.UnscaledDelta)
            {
                照((float)((Math.Sin(6 * Math.PI * 时) + 1) / 2));
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            Node.Scale = 原大小;
            foreach ((Graphic 图, SKColorF 原色) in 各图) 图.Color = 原色;
        }

        void 照(float 亮)
        {
            Node.Scale = 原大小 * (1 + (0.04f * 亮));
            // Colours dim to 82% at the low point and return to full at the peak; alpha is kept.
            float 明 = 0.82f + (0.18f * 亮);
            foreach ((Graphic 图, SKColorF 色) in 各图) 图.Color = new(色.Red * 明, 色.Green * 明, 色.Blue * 明, 色.Alpha);
        }
    }
}
