/*
 * Runs the tower page, where each floor toggle stands for one 品质 and lists the 妖灵 of that quality.
 * OnUpdate watches the tower data and the shared currency and, on a change, redraws floor counts,
 * list and details. Choosing a floor or a cell alters 当前选中的锁妖塔 or the current floor and goes
 * through 刷新, which draws the list and passes the selection to 更新详细数值面板UI. Exchange and dismantle
 * act on that same selection.
 */
using Ink;
using 青砚山.界面;

namespace 青砚山;

/// <summary>锁妖塔：一层关一种品质的妖灵。左边上下楼，右边看选中的那只，下面是这一层的全部。</summary>
public sealed class 锁妖塔切换按钮 : Behaviour
{
    改动哨 妖灵改动, 通用妖灵改动;
    锁妖塔类? 当前选中的锁妖塔;

    /// <summary>依次是凡品到帝品。</summary>
    public Node 品质切换栏 { get; set; } = null!;
    public Text 收服文本 { get; set; } = null!;
    public 格子列表 妖灵列表 { get; set; } = null!;
    public Image 锁妖塔 { get; set; } = null!;
    public Text 妖灵名称文本 { get; set; } = null!;
    public Text 可锁妖灵数量文本 { get; set; } = null!;
    public Text 妖灵介绍文本 { get; set; } = null!;
    public Text 妖灵属性文本 { get; set; } = null!;
    public Text 通用妖灵文本 { get; set; } = null!;
    public Button 兑换按钮 { get; set; } = null!;
    public Button 分解按钮 { get; set; } = null!;

    /// <summary>
    /// The position of the lit toggle is cast straight to 品质, so the floor order must match the
    /// enum's values.
    /// </summary>
    品质 当前品质 => (品质)各层.FindIndex(static 层 => 层.On);
    List<塔层> 各层 => 品质切换栏.GetAllBelow<塔层>();

    protected override void OnCreated()
    {
        // One floor must be on before 当前品质 is read; doing it silently, before the handler is
        // attached, avoids an early 上楼.
        各层[0].SetSilently(true);
        品质切换栏.打开时(_ => 上楼());
        兑换按钮.Clicked = On兑换按钮点击;
        分解按钮.Clicked = () => 快捷_锁妖塔.分解(当前选中的锁妖塔!);
        新手任务系统.上报(新手任务条件.打开锁妖塔);
    }

    protected override void OnUpdate()
    {
        // The single | makes both watchers run every time. With || a change in the first would
        // leave the second unchecked, and it would trigger another redraw later.
        if (!(妖灵改动.变了(快捷_锁妖塔.当前数据) | 通用妖灵改动.变了(快捷_货币.通用妖灵))) return;
        点亮各层();
        刷新();
    }

    static IEnumerable<锁妖塔类> 一层的妖灵(品质 品质) => 锁妖塔表.全部.Where(妖灵 => 妖灵.品质 == 品质);

    void 上楼()
    {
        // Clearing the selection lets 刷新 pick the first 妖灵 of the new floor through ??=.
        当前选中的锁妖塔 = null;
        妖灵列表.滚动.ScrollTo(default);
        刷新();
    }

    /// <summary>头一只从影子里现身。</summary>
    void On兑换按钮点击()
    {
        // Must be read before the exchange, because a successful one makes the 妖灵 owned.
        bool 头一只 = !快捷_锁妖塔.是否拥有锁妖塔(当前选中的锁妖塔!.id);
        if (快捷_锁妖塔.兑换(当前选中的锁妖塔)) 锁妖塔.亮个相(头一只 ? 色板.暮青 : 色板.月);
    }

    void 点亮各层()
    {
        foreach ((int 品质, 塔层 层) in 各层.Index())
        {
            锁妖塔类[] 各妖灵 = [.. 一层的妖灵((品质)品质)];
            层.Label!.Value = $"{(品质)品质} {各妖灵.Count(static 妖灵 => 快捷_锁妖塔.是否拥有锁妖塔(妖灵.id))}/{各妖灵.Length}";
            // Surplus beyond a cap does not brighten the floor: with two kinds capped at 5 and
            // holdings of 7 and 1, the result is (5 + 1) / 10 = 0.6. Math.Max avoids dividing by
            // zero on a floor with no 妖灵.
            层.亮 = 各妖灵.Sum(static 妖灵 => Math.Min(快捷_锁妖塔.获取锁妖塔数量(妖灵.id), 妖灵.数量上限)) / (float)Math.Max(1, 各妖灵.Sum(static 妖灵 => 妖灵.数量上限));
        }
        收服文本.Value = $"已收服{锁妖塔表.全部.Count(static 妖灵 => 快捷_锁妖塔.是否拥有锁妖塔(妖灵.id))}/{锁妖塔表.全部.Count}种";
    }

    void 刷新()
    {
        锁妖塔类[] 各妖灵 = [.. 一层的妖灵(当前品质)];
        当前选中的锁妖塔 ??= 各妖灵.FirstOrDefault();
        妖灵列表.显示(界面名录.路径("锁妖塔预制体"), 各妖灵.Length, (格, 第几) =>
        {
            锁妖塔类 妖灵 = 各妖灵[第几];
            格.Get<锁妖塔按钮>()!.显示(妖灵, 妖灵 == 当前选中的锁妖塔, () =>
            {
                当前选中的锁妖塔 = 妖灵;
                刷新();
            });
        });
        if (当前选中的锁妖塔 is { } 选中) 更新详细数值面板UI(选中);
    }

    void 更新详细数值面板UI(锁妖塔类 妖灵)
    {
        int 数量 = 快捷_锁妖塔.获取锁妖塔数量(妖灵.id);
        锁妖塔.Sprite = 游戏图标.获取妖灵图标(妖灵.id);
        锁妖塔按钮.显影(锁妖塔, 数量 > 0);
        Button 细看 = 锁妖塔.Node.Get<Button>()!;
        (细看.Clicked, 细看.Interactable) = (() => 妖灵详细面板.打开(妖灵), 数量 > 0);
        妖灵名称文本.Value = 妖灵.名称;
        妖灵名称文本.Color = 品质字色.返回品质字体颜色(妖灵.品质);
        可锁妖灵数量文本.Value = $"可生效数量:{数量}/{妖灵.数量上限}";
        妖灵介绍文本.Value = 妖灵.介绍;
        // The count is clamped to the cap, so surplus copies add nothing to the attributes shown.
        妖灵属性文本.Value = string.Join('\n', 妖灵.属性列表.Select(属性 => 写属性(属性, Math.Min(数量, 妖灵.数量上限), 妖灵.数量上限)));
        long 价 = 快捷_锁妖塔.锁妖塔价格[妖灵.品质], 有 = 快捷_货币.通用妖灵;
        bool 收满 = 快捷_锁妖塔.收满(妖灵.id);
        通用妖灵文本.Value = $"消耗通用妖灵可合成该妖灵\n{数值显示工具.格式化(有)}/{数值显示工具.格式化(价)}";
        通用妖灵文本.Color = 收满 || 有 >= 价 ? 色板.字 : 色板.朱亮;
        兑换按钮.显示("兑换", !收满, 为何不能: "这一种已经收满");
        兑换按钮.Grey = 有 < 价;
        分解按钮.显示("分解", 数量 > 妖灵.数量上限, 为何不能: "超出上限的才能分解");
    }

    /// <summary>现在加多少；没收满时，再收一只加多少。</summary>
    static string 写属性(锁妖塔属性 属性, int 生效数量, int 上限)
    {
        // With 2 per copy, 3 in effect and a cap of 5, the amounts shown are 6 and then 8; at the
        // cap only the current one remains.
        string 现在 = $"{属性.属性类型}：{加成(生效数量)}";
        return 生效数量 < 上限 ? $"{现在}->{色板.朱.写(加成(生效数量 + 1))}" : 现在;

        string 加成(int 只数) => (属性.属性数值 * 只数 > 0 ? "+" : "") + 数值显示工具.返回属性文本(属性.属性类型, 属性.属性数值 * 只数);
    }
}
