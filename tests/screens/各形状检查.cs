/*
 * Opens panels at several window shapes, with a new save or a rich one, and collects text that is
 * cut off, too small, overlapping or outside the window, and buttons that cannot be reached. The
 * main test compares 各层 before and after opening a panel, so that 查 looks only at what is new, and
 * then destroys it. 框 holds the screen rectangles 查 works with. Findings are gathered in a set and
 * reported together at the end.
 */
using System.Numerics;
using Ink;
using 青砚山.桌面;

namespace 青砚山.检查;

/// <summary>像游戏里那样打开每一个面板，里面有东西：从最矮的窗口到最高的，字都写得下、不相叠、不出界，按钮都按得到。</summary>
public sealed class 各形状检查
{
    [Theory]
    [InlineData(720, 1080, false)]
    [InlineData(720, 1080, true)]
    [InlineData(720, 1320, true)]
    [InlineData(720, 1560, false)]
    [InlineData(720, 1560, true)]
    public void 没有被截的_被盖的_出界的(float 宽, float 高, bool 玩了很久)
    {
        using var 环境 = new 界面环境();
        Screen.Size = new(宽, 高);
        if (玩了很久)
        {
            存档系统.实例!.数据 = 样例存档.建立();
            环境.存档.装备.装备背包.RemoveRange(200, 100); // 满了会问要不要整理
            // 玩上几年也就攒下这么多。
            环境.存档.货币.铜币 = 9_999_999_999_999;
            存档系统.实例.应用导入后运行时状态(广播数据替换: true, 执行每日重置: false);
        }
        环境.经过(1);
        HashSet<string> 毛病 = [.. 查(UI管理器.UI场景!.Children.Where(static 层 => 层.Name != "战斗")).Select(static 病 => $"主界面: {病}")];
        foreach ((string 面板, Action 打开) in 各页.Concat(PanelSubjects.Open).Where(static 项 => 项.Key != "预制体/通用/文本提示"))
        {
            HashSet<Node> 原有 = [.. 各层()];
            // With a new save the subject of a panel may not exist, so the exception skips it.
            // With the rich save the filter does not match and the test fails.
            try { 打开(); }
            catch (InvalidOperationException) when (!玩了很久) { continue; } // 还没有这样东西
            环境.经过(1);
            Node[] 新来的 = [.. 各层().Where(层 => !原有.Contains(层))];
            // An empty string stands for no finding. With the rich save, a panel that added no
            // node is itself reported.
            毛病.UnionWith(查(新来的).Append(玩了很久 && 新来的.Length == 0 ? "没有打开" : "").Where(static 病 => 病 != "").Select(病 => $"{面板}: {病}"));
            foreach (Node 层 in 新来的) 层.Destroy();
            环境.经过(0.5);
        }
        Assert.True(毛病.Count == 0, $"{毛病.Count}\n" + string.Join('\n', 毛病));
    }

    /// <summary>面板开在这几处。</summary>
    static IEnumerable<Node> 各层() => [.. Scene.Roots, .. UI管理器.UI场景!.Children, .. UI管理器.中层!.Children];

    /// <summary>不讲哪一样东西的页和弹层，打开就是。</summary>
    static IEnumerable<KeyValuePair<string, Action>> 各页 =>
        from 路径 in 界面名录.全部预制体.Except(PanelSubjects.Open.Keys)
        where 路径 is not ("预制体/战斗/战斗" or "预制体/通用/点击关闭面板") && Panels.All.Contains(路径)
        select KeyValuePair.Create(路径, () => { UI管理器.创建点击关闭面板(路径); });

    static IEnumerable<string> 查(IEnumerable<Node> 各层)
    {
        Behaviour[] 新来的 = [.. 各层.SelectMany(static 层 => 层.GetAllBelow<Behaviour>()).Where(static 部件 => 部件.Shown)];
        (Text 字, 框 处)[] 各字 = [.. 新来的.OfType<Text>().Where(static 字 => 字.Value != "").Select(static 字 => (字, 框.看得见的(字))).Where(static 项 => !项.Item2.空)];
        for (int i = 0; i < 各字.Length; i++)
        {
            (Text 字, 框 处) = 各字[i];
            if (字 is { Clip: false, CutOff: true }) yield return $"「{字.Value}」写不下，在 {字.Node.Path}";
            // 最矮的形状放在 1920 × 1080 的屏幕上，正好这么大。
            if (字.ShownSize < 12) yield return $"「{字.Value}」只有 {字.ShownSize:0.#} 点高，在 {字.Node.Path}";
            if (!框.屏幕.装得下(处)) yield return $"「{字.Value}」出了窗口，在 {字.Node.Path}";
            // Only earlier texts are compared, so a pair is checked once.
            for (int j = 0; j < i; j++)
                if (处.叠着(各字[j].处)) yield return $"「{字.Value}」和「{各字[j].字.Value}」叠在一起，在 {字.Node.Path}";
        }
        // A button without a Graphic passes the filter, because null is not equal to false; only
        // one whose Graphic ignores input is dropped.
        foreach (Control 钮 in 新来的.OfType<Control>().Where(static 钮 => 钮 is { Interactable: true } and (Button or Toggle) && 钮.Node.Get<Graphic>()?.CatchesInput != false))
        {
            // C# forbids yield return inside a try block that has a catch, so the message is kept
            // here and yielded afterwards.
            string? 病 = null;
            try
            {
                Input.Hold(钮.Node);
                Input.PointerLost();
            }
            catch (InvalidOperationException 按不到) { 病 = 按不到.Message; }
            if (病 != null) yield return 病;
        }
    }

    /// <summary>屏幕上的一块，左下到右上。</summary>
    readonly record struct 框(Vector2 左下, Vector2 右上)
    {
        public static 框 屏幕 => new(Vector2.Zero, Screen.Size);

        /// <summary>
        /// Cutting by a mask can make right smaller than left. Such a negative size also counts as
        /// empty, which drops text that has scrolled out entirely.
        /// </summary>
        public bool 空 => 右上.X - 左下.X < 1 || 右上.Y - 左下.Y < 1;

        public bool 装得下(框 别的) => 别的.左下.X >= 左下.X - 1 && 别的.左下.Y >= 左下.Y - 1 && 别的.右上.X <= 右上.X + 1 && 别的.右上.Y <= 右上.Y + 1;

        /// <summary>字的四周总有些空白，碰着一点不算。</summary>
        public bool 叠着(框 别的)
        {
            Vector2 宽高 = Vector2.Min(右上, 别的.右上) - Vector2.Max(左下, 别的.左下);
            // For two texts 20 high, the overlap must be wider than 3 and higher than 6 to be
            // reported.
            return 宽高.X > 3 && 宽高.Y > 0.3f * Math.Min(右上.Y - 左下.Y, 别的.右上.Y - 别的.左下.Y);
        }

        /// <summary>写着字的那一块，滚出列表的部分不算。</summary>
        public static 框 看得见的(Text 字)
        {
            // The text may fill less than its node, so the spare room is split by alignment. With
            // 40 spare across, Align 1 shifts the block by 20; a VerticalAlign of 0 shifts it by
            // all the spare height, to the top, since Y grows upwards.
            Vector2 地方 = 字.Node.Size, 大小 = Vector2.Min(字.PreferredSize(地方.X), 地方), 余 = 地方 - 大小;
            框 处 = 在屏幕上(字.Node, 字.Node.Corner + new Vector2(余.X * (int)字.Align / 2, 余.Y * (2 - (int)字.VerticalAlign) / 2), 大小);
            // Masks further up are applied too, and the rectangle shrinks to what they have in
            // common.
            for (Node? 上面 = 字.Node.Parent; 上面 != null; 上面 = 上面.Parent)
                if (上面.Get<Mask>() != null && 在屏幕上(上面, 上面.Corner, 上面.Size) is var 口) 处 = new(Vector2.Max(处.左下, 口.左下), Vector2.Min(处.右上, 口.右上));
            return 处;
        }

        static 框 在屏幕上(Node 节点, Vector2 角, Vector2 大小) => new(节点.ToWorld(角), 节点.ToWorld(角 + 大小));
    }
}
