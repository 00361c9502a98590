/*
 * Lays out the table in one of two states: a fan of unturned cards with the explore button, or a
 * row of cards to choose from. 等着翻 and 摆开 both switch through 换成, and 现在 remembers the dealt hand
 * so that repeated refreshes do not restart the flip.
 */
using Ink;

namespace 青砚山;

/// <summary>灯下的桌面：没有翻的牌叠成一扇，翻开的排成一行。</summary>
public sealed class 圣地牌桌 : Behaviour
{
    const int 最多叠几张 = 9;
    const float 扇开 = 9, 牌距 = 62;

    IReadOnlyList<牌面> 现在 = [];

    public Text 提示文本 { get; set; } = null!;
    public Node 通用选择容器 { get; set; } = null!;
    public Button 探索按钮 { get; set; } = null!;
    public Node 牌堆 { get; set; } = null!;

    public void 收起() => Node.Active = false;

    /// <summary>还有几次可以探索，就有几张没翻的牌。</summary>
    public void 等着翻(int 张数, string 提示)
    {
        换成(提示, 选择: false);
        // Forgets the last hand, so a later one with the same texts is dealt and flipped anew.
        现在 = [];
        int 几张 = Math.Min(张数, 最多叠几张);
        牌堆.铺开([.. Enumerable.Range(0, 几张)], (牌, 第几) =>
        {
            // Offset from the middle: three cards get -1, 0 and 1, placing them at x -62, 0, 62
            // and y -5, 0, -5, with rotations 5.4, 0, -5.4.
            float 偏 = 第几 - ((几张 - 1) / 2f);
            (牌.Position, 牌.Rotation) = (new(偏 * 牌距, -偏 * 偏 * 5), -偏 * 扇开 * 0.6f);
        });
    }

    /// <summary>同一手牌不再翻一次。</summary>
    public void 摆开(string 提示, IReadOnlyList<牌面> 各牌)
    {
        换成(提示, 选择: true);
        // Hands are compared by title and description alone. An equal one keeps the cards and
        // click actions already attached.
        if (各牌.Select(写的).SequenceEqual(现在.Select(写的))) return;
        现在 = 各牌;
        float 宽 = 各牌.Count switch { 1 => 560, <= 3 => 424, _ => 332 };
        通用选择容器.铺开([.. 各牌.Index()], (节点, 项) =>
        {
            节点.Size = 节点.Size with { X = 宽 };
            节点.Get<圣地牌>()!.翻开(项.Item, 项.Index * 0.12);
        });

        static (string, string) 写的(牌面 牌) => (牌.标题, 牌.说明);
    }

    void 换成(string 提示, bool 选择)
    {
        Node.Active = true;
        提示文本.Value = 提示;
        (通用选择容器.Active, 探索按钮.Node.Active) = (选择, !选择);
    }
}
