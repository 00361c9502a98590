/*
 * Fills a card with the picture, name, tier, strengthening and marks of one piece. 显示 sets them
 * all on each call, so a reused card keeps nothing from its previous piece.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>一件装备的卡：角色页、背包和详情里都是它。</summary>
public sealed class 装备卡 : Behaviour
{
    public Image 品质框 { get; set; } = null!;
    public Image 图标 { get; set; } = null!;
    public Text 名称 { get; set; } = null!;
    public Text 阶级 { get; set; } = null!;
    public Text 强化 { get; set; } = null!;
    public Node 锁 { get; set; } = null!;
    public Node 新 { get; set; } = null!;
    public Node 提升 { get; set; } = null!;

    /// <summary>新得的用红点占着锁的位置。</summary>
    public void 显示(装备实例 件, bool 更好 = false, bool 新得 = false)
    {
        品质框.Sprite = 游戏图标.获取品质背景(件.品质);
        图标.Sprite = 游戏图标.获取装备图标(件);
        名称.Value = 件.装备名称;
        名称.Color = 色板.品质字[(int)件.品质];
        阶级.Value = 数值显示工具.转换中文数字(件.当前等级) + "阶";
        // Cleared at 0 rather than skipped, or a reused card would keep its old number.
        强化.Value = 件.已强化次数 > 0 ? $"强化+{件.已强化次数}" : "";
        // A new piece hides its lock even when it is locked.
        锁.Active = 件.已锁定 && !新得;
        新.Active = 新得;
        提升.Active = 更好;
    }
}
