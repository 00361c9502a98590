/*
 * Shows a long list with a small pool of cells. 显示 sets the full height so the scroll view has its
 * range, and 摆放 then runs each frame, moving pooled cells to the items in view and calling 填写
 * where a cell changes item.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>几百格的列表，装在滚动视图里：只摆看得见的几行，滚到哪里填到哪里。预制体照格子的宽放缩。</summary>
public sealed class 格子列表 : Behaviour
{
    /// <summary>
    /// 第几 is the item the cell holds now, -1 for none yet.
    /// </summary>
    readonly List<(Node 格, int 第几)> 各格 = [];
    string 预制体 = "";
    int 数量;
    float 排时宽;
    Action<Node, int> 填写 = (_, _) => { };

    public int 列数 { get; set; } = 1;
    public Vector2 格大小 { get; set; }
    public Vector2 间隔 { get; set; }
    public float 上下留白 { get; set; }

    public ScrollView 滚动 => field ??= Node.GetAbove<ScrollView>()!;

    Vector2 一步 => 格大小 + 间隔;

    /// <summary>换上新内容，滚到的地方不变。</summary>
    public void 显示(string 预制体, int 数量, Action<Node, int> 填写)
    {
        if (预制体 != this.预制体)
        {
            Node.Clear();
            各格.Clear();
        }
        (this.预制体, this.数量, this.填写) = (预制体, 数量, 填写);
        // Division rounded up: 10 items in 4 columns make (10 + 3) / 4 = 3 rows.
        int 行数 = (数量 + 列数 - 1) / 列数;
        Node.Size = Node.Size with { Y = (行数 * 一步.Y) - 间隔.Y + (2 * 上下留白) };
        摆放(全部重填: true);
    }

    protected override void OnLateUpdate() => 摆放(全部重填: false);

    void 摆放(bool 全部重填)
    {
        if (预制体 == "") return;
        // 刚打开时还没有排好，宽窄不对
        全部重填 |= Node.Size.X != 排时宽;
        排时宽 = Node.Size.X;
        // One row more than fills the view, for when rows are cut at both edges.
        int 行 = (int)MathF.Ceiling(Node.Parent!.Size.Y / 一步.Y) + 1;
        while (各格.Count < 行 * 列数 && Panels.Instantiate(预制体, Node) is { } 新格)
        {
            新格.Scale = new(格大小.X / 新格.Size.X);
            各格.Add((新格, -1));
        }
        if (各格.Count < 行 * 列数) return;
        // 窗口矮下来，多出的几行接着用，不会留在原处。
        int 总格 = 各格.Count;
        // Index of the first item in the top visible row; pulling past the top gives a negative
        // row, held at 0.
        int 起 = Math.Max(0, (int)((滚动.Offset.Y - 上下留白) / 一步.Y)) * 列数;
        for (int 第几 = 起; 第几 < 起 + 总格; 第几++)
        {
            // 第几件总用同一格，滚动时只有新露出来的才要填。
            (Node 格, int 原来) = 各格[第几 % 总格];
            if (原来 == 第几 && !全部重填) continue;
            各格[第几 % 总格] = (格, 第几);
            // Past the end of the data the cell is hidden but keeps its index, so it isn't handled
            // again next frame.
            格.Active = 第几 < 数量;
            if (第几 >= 数量) continue;
            格.Anchor(0, 1, 0, 1);
            // Centres the columns in the spare width; y falls as rows go down from the top anchor.
            格.Position = new((第几 % 列数 * 一步.X) + ((Node.Size.X - (列数 * 一步.X) + 间隔.X) / 2), -上下留白 - (第几 / 列数 * 一步.Y));
            填写(格, 第几);
        }
    }
}
