/*
 * Names a clickable place on screen, by function or by path, and looks it up afresh on each read
 * of 节点. A path is searched downwards from the UI scene, and the result counts only if 按得动的 finds
 * it shown, usable and uncovered.
 */
using Ink;

namespace 青砚山;

/// <summary>界面上可以按的一处；这时候看不见、按不动，就没有节点。</summary>
/// <param name="在哪里">找到的也许只是它里面的一样东西。</param>
public readonly record struct 一处(Func<Node?> 在哪里)
{
    /// <summary>路径里写出认得清的几层就够；冒号后面是它上面写着的字。</summary>
    public static implicit operator 一处(string 路径) => new(() => 找(路径));

    public Node? 节点 => 按得动的(在哪里());

    static Node? 找(string 路径)
    {
        // "确认弹窗/取消" gives two layers and no text; "a/b:领取" would also require a text below the
        // click target reading exactly 领取.
        string[] 各层 = 路径.Split(':')[0].Split('/');
        string? 写着 = 路径.Split(':').ElementAtOrDefault(1);
        return 往下找(UI管理器.UI场景!, 第几层: 0);

        // Layers may lie any number of nodes apart. 第几层 is a by-value copy, so a match advances
        // the search for that node's children and not for its siblings.
        Node? 往下找(Node 节点, int 第几层)
        {
            // A hidden node rules out its whole branch.
            if (!节点.Active) return null;
            if (节点.Name == 各层[第几层] && ++第几层 == 各层.Length)
                return 按得动的(节点) is { } 处 && (写着 == null || 处.GetAllBelow<Text>().Exists(字 => 字.Value == 写着)) ? 节点 : null;
            foreach (Node 子 in 节点.Children)
                if (往下找(子, 第几层) is { } 找到) return 找到;
            return null;
        }
    }

    /// <summary>接住点击的那个节点。没有字说明它不能按，也没有选中，也没有东西盖着它。</summary>
    static Node? 按得动的(Node? 节点) =>
        (节点?.Get<Slider>() as object ?? 节点?.GetAbove<IClick>()) is Behaviour { Shown: true } 处 and not Control { Interactable: false } and not Toggle { On: true } 
            && Input.Uncovered(处.Node) ? 处.Node : null;
}
