/*
 * Lists the current beast's skills and the skill books it can be taught, and animates a newly
 * learned one. 刷新技能 fills the skill grid and compares it with the list remembered from the
 * previous refresh to find a new skill. 刷新技能书 fills the book grid through the quality filter.
 * Tapping a cell opens the detail panel, whose button leads to 询问遗忘 or 询问学习, and both change the
 * beast only after confirmation.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>当前灵兽的技能，和可以打给它的技能书。</summary>
public sealed partial class 灵兽显示脚本
{
    const double 闪烁秒数 = 0.8;

    /// <summary>
    /// Null shows books of every quality.
    /// </summary>
    灵兽技能品质? _筛选;
    (int 灵兽ID, List<int> 技能) _显示过的 = (0, []);
    Routine? _闪烁;

    void 刷新技能(灵兽基类? 兽)
    {
        // With no beast the list is empty, which clears the grid.
        List<int> 技能 = 兽?.获取有效技能() ?? [];
        灵兽技能.铺开(技能, (格, 技能ID) => 格.Get<物品格>()!.显示灵兽技能(技能ID, 按下: () => 灵兽技能详情面板.打开(技能ID, "遗忘", 详情 => 询问遗忘(技能ID, 详情))));

        // 同一只灵兽多出来的技能是刚学会的。
        int 新学会 = 兽?.灵兽ID == _显示过的.灵兽ID ? 技能.FindIndex(技能ID => !_显示过的.技能.Contains(技能ID)) : -1;
        _显示过的 = (兽?.灵兽ID ?? 0, 技能);
        // The +1 skips the grid's first child, so skill index 0 sits at child 1. Only the first
        // new skill flashes.
        if (新学会 >= 0) 闪烁技能格(灵兽技能.Children[新学会 + 1]);
    }

    void 刷新技能书()
    {
        // With a filter set, a book whose ID is not in the catalogue is left out, since null
        // matches no quality.
        存档灵兽技能类[] 各书 = [.. 快捷_存档.存档.灵兽技能书.已拥有.Where(书 => _筛选 == null || 灵兽技能名录.查找(书.技能ID)?.技能品质 == _筛选)];
        灵兽技能书.铺开(各书, (格, 书) =>
        {
            int 技能ID = 书.技能ID;
            格.Get<物品格>()!.显示灵兽技能(技能ID, 书.技能数量, 按下: () => 灵兽技能详情面板.打开(技能ID, "使用", 详情 => 询问学习(技能ID, 详情)));
        });
        无技能书提示.Active = 各书.Length == 0;
    }

    void 询问遗忘(int 技能ID, 灵兽技能详情面板 详情)
    {
        // The beast is captured here, so confirming acts on the one named in the dialog even if
        // the selection changes meanwhile.
        if (当前显示灵兽 is not { } 兽) return;
        UI管理器.显示确认弹窗($"确定让灵兽【{兽.灵兽名称}】遗忘技能【{灵兽技能名录.查找(技能ID)!.技能名称}】吗？", () =>
        {
            兽.遗忘技能(技能ID);
            详情.关闭();
        });
    }

    void 询问学习(int 技能ID, 灵兽技能详情面板 详情)
    {
        string 技能 = 灵兽技能名录.查找(技能ID)!.技能名称;
        if (当前显示灵兽 is not { } 兽)
        {
            UI管理器.文本提示("还没有灵兽可以学习");
            return;
        }
        if (兽.技能列表.Contains(技能ID))
        {
            UI管理器.文本提示($"{兽.灵兽名称}已经拥有技能{技能}");
            return;
        }
        UI管理器.显示确认弹窗($"使用技能书【{技能}】后，将随机覆盖当前选中的灵兽【{兽.灵兽名称}】的一个技能，并消耗 1 本技能书，是否继续？", () =>
        {
            UI管理器.文本提示(兽.使用灵兽技能书(技能ID) ? $"{兽.灵兽名称}学会了{技能}" : $"{兽.灵兽名称}学习{技能}失败，请检查技能书数量和技能槽");
            详情.关闭();
        }, 标题: "技能覆盖");
    }

    void 闪烁技能格(Node 格子)
    {
        // Stops the previous flash first, so two routines never drive the cells together.
        _闪烁?.Stop();
        _闪烁 = Run(闪烁());

        IEnumerator<Wait> 闪烁()
        {
            Image 图标 = 格子.Get<物品格>()!.物品图标;
            try
            {
                for (double 开始 = Clock.RealNow; Clock.RealNow - 开始 < 闪烁秒数;)
                {
                    // Three sine cycles a second mapped to 0 to 1, about 2.4 cycles in 0.8
                    // seconds.
                    float 亮 = (float)(Math.Sin((Clock.RealNow - 开始) * Math.PI * 6) + 1) / 2;
                    格子.Scale = new(1 + (0.06f * 亮));
                    图标.Light = SKColors.White.WithAlpha((byte)(110 * 亮));
                    yield return Wait.NextFrame;
                }
            }
            finally { (格子.Scale, 图标.Light) = (new(1), default); }
        }
    }
}
