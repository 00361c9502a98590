/*
 * Shows a kill's drops as copied nodes: items through 掉落光柱序列帧, currency through 货币掉落动画. 展示 starts
 * both when somebody watches, otherwise it just refreshes the currency display. Two slot sets keep
 * landing spots apart; a slot is taken here and given back by the callback that runs when its node
 * is destroyed. Coins also wait in 待收集货币 until OnUpdate sends them off together, and the balance
 * on screen is redrawn as they arrive.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>打倒敌人掉了什么，迸出来给人看。东西早已收进存档，这里只管好看；货币飞到了，货币栏上的数字才变。</summary>
public sealed class 掉落展示 : Behaviour
{
    const int 每边槽位 = 19, 物品间距 = 128, 货币间距 = 42;
    const float 收集间隔 = 3, 逐枚间隔 = 0.08f, 物品后退 = 24, 货币后行 = -56, 货币前行 = -104;

    static readonly SKColorF 凡品色 = SKColors.White, 仙品色 = new(1, 0.72f, 0.15f);

    // 接连打倒几个，各人掉的也不叠在一起：物品站后排，货币在它们脚前错开两行
    readonly HashSet<int> 已占用掉落槽位 = [], 货币槽位 = [];
    /// <summary>
    /// By item id; a repeat finds its standing node here and raises the count without taking a new
    /// slot.
    /// </summary>
    readonly Dictionary<int, 掉落光柱序列帧> 立着的 = [];
    readonly List<货币掉落动画> 待收集货币 = [];
    /// <summary>
    /// Set when a coin enters an empty list, so coins from later kills join the running 3 s wait
    /// instead of prolonging it.
    /// </summary>
    double 收集于;

    public 掉落光柱序列帧 物品样子 { get; set; } = null!;
    public 货币掉落动画 货币样子 { get; set; } = null!;

    /// <summary>身上是迸出来的地方，脚下是落地的地方。</summary>
    public void 展示(主线掉落 本场, Vector2 身上, Vector2 脚下)
    {
        if (!战斗画面.有人看)
        {
            快捷_货币.刷新货币UI();
            return;
        }
        展示本次掉落(本场, 身上, 脚下);
        展示本次货币掉落(本场, 身上, 脚下);
    }

    void 展示本次掉落(主线掉落 本场, Vector2 身上, Vector2 脚下)
    {
        List<(Sprite? 图标, string 品质)> 各件 = [.. 本场.最近掉落物品ID.Select(快捷_物品.获取物品配置).OfType<物品类>().Select(static 物 => (游戏图标.获取物品图标(物.id), 物.品质.ToString()))];
        if (本场.最近掉落装备 is { } 装备) 各件.Add((游戏图标.获取装备图标(装备), 装备.品质.ToString()));

        // Flight is this total minus the item's delay, so the items of one kill land together:
        // with five, 0.87 s in all, the last leaving at 0.32 s and flying 0.55 s.
        float 总飞行 = Math.Max(0.75f, 0.55f + ((各件.Count - 1) * 0.08f));
        for (int i = 0; i < 各件.Count; i++)
        {
            float 偏 = i - ((各件.Count - 1) / 2f), 延迟 = i * 0.08f;
            int 槽 = 获取空闲掉落槽位(已占用掉落槽位);
            Vector2 落点 = 脚下 + new Vector2(槽 * 物品间距, 物品后退 + 随便(8));
            抛物线 路 = new(身上, 落点, (偏 * 180) + 随便(55), 440 + (2 * ((Math.Abs(偏) * 70) + Math.Abs(随便(90)))));
            展示单个掉落(各件[i].图标, 各件[i].品质, 槽, 路, 延迟, 总飞行 - 延迟);
        }
    }

    /// <summary>落地后一直立在那里；同样的再掉，只加数目。</summary>
    public void 展示持久物品(物品类 物品, Vector2 身上, Vector2 脚下)
    {
        if (立着的.TryGetValue(物品.id, out 掉落光柱序列帧? 已有))
        {
            已有.再来一个();
            return;
        }
        int 槽 = 获取空闲掉落槽位(已占用掉落槽位);
        抛物线 路 = new(身上, 脚下 + new Vector2(槽 * 物品间距, 物品后退), 0, 440);
        立着的[物品.id] = 展示单个掉落(游戏图标.获取物品图标(物品.id), 物品.品质.ToString(), 槽, 路, 0, 0.75f, 落地后保持显示: true);
    }

    掉落光柱序列帧 展示单个掉落(Sprite? 图标, string 品质, int 槽位, 抛物线 路, float 延迟, float 飞行秒数, bool 落地后保持显示 = false)
    {
        掉落光柱序列帧 物 = 物品样子.Node.Copy(Node).Get<掉落光柱序列帧>()!;
        物.销毁回调 = () => 已占用掉落槽位.Remove(槽位);
        物.初始化(图标, 品质, 获取掉落品质颜色(品质), 路, 延迟, 飞行秒数, 落地后保持显示);
        return 物;
    }

    /// <summary>离正中最近的空位：零、负一、一、负二、二……</summary>
    static int 获取空闲掉落槽位(HashSet<int> 已占用)
    {
        // Runs 0, -1, 1, -2, 2 and so on, and Add both tests and reserves. With -19 to 19 full it
        // stops at 19 and shares that spot.
        int 槽 = 0;
        while (!已占用.Add(槽) && 槽 < 每边槽位) 槽 = 槽 < 0 ? -槽 : -槽 - 1;
        return 槽;
    }

    static SKColorF 获取掉落品质颜色(string 品质) => 品质 switch
    {
        "玄品" => new(0.2f, 0.55f, 1),
        "天品" or "套装" => new(0.68f, 0.3f, 1),
        "仙品" => 仙品色,
        "帝品" => new(1, 0.18f, 0.15f),
        _ => 凡品色,
    };

    // 货币

    void 展示本次货币掉落(主线掉落 本场, Vector2 身上, Vector2 脚下)
    {
        (string 货币, long 数量, int 枚数, SKColorF 颜色, string 目标)[] 各种 =
        [
            .. new (string, long, int, SKColorF, string)[]
            {
                ("铜币", 本场.最近掉落铜币, 3, new(1, 0.76f, 0.2f), "中层/货币/铜币/图标"),
                ("异宝碎片", 本场.最近掉落异宝碎片, 1, 仙品色, "中层/货币/异宝碎片/图标"),
                ("内力精华", 本场.最近掉落内力精华, 1, new(0.2f, 0.65f, 1), "中层/货币/内力精华/图标"),
                ("神迹能量", 本场.最近掉落神迹能量, 1, new(0.25f, 0.85f, 1), "中层/按钮/神迹按钮"),
            }.Where(static 种 => 种.Item2 > 0),
        ];
        int 第几枚 = 0;
        foreach (var 种 in 各种)
        {
            Node? 目标 = UI管理器.UI场景?.Find(种.目标);
            for (int i = 0; i < 种.枚数; i++, 第几枚++)
            {
                int 槽 = 获取空闲掉落槽位(货币槽位);
                float 横 = 槽 * 货币间距, 延迟 = 第几枚 * 0.03f;
                // Odd slots, negative ones too, take the 货币后行 row and even ones 货币前行, so
                // neighbours stand in different rows.
                抛物线 路 = new(身上, 脚下 + new Vector2(横, 槽 % 2 == 0 ? 货币前行 : 货币后行), 横 * 0.8f, 620 + 随便(160));
                货币掉落动画 枚 = 货币样子.Node.Copy(Node).Get<货币掉落动画>()!;
                枚.初始化(种.货币, 种.颜色, 目标, 路, 延迟, 0.85f, 到达回调: () =>
                {
                    货币槽位.Remove(槽);
                    刷新货币显示(种.货币, 目标);
                });
                if (待收集货币.Count == 0) 收集于 = Clock.UnscaledNow + 收集间隔;
                待收集货币.Add(枚);
            }
        }
    }

    protected override void OnUpdate()
    {
        if (待收集货币.Count == 0 || Clock.UnscaledNow < 收集于) return;
        // A staggered wait: a sixth coin leaves 0.4 s after the first.
        for (int i = 0; i < 待收集货币.Count; i++) 待收集货币[i].收走(i * 逐枚间隔);
        待收集货币.Clear();
    }

    static void 刷新货币显示(string 货币, Node? 目标)
    {
        // Shows the saved total, not the coin's share, so the first of three 铜币 coins already
        // brings the whole sum.
        if (存档系统.实例?.数据?.货币 is not { } 余额) return;
        UI管理器.显示余额(货币, 货币 switch
        {
            "铜币" => 余额.铜币,
            "异宝碎片" => 余额.异宝碎片,
            "内力精华" => 余额.内力精华,
            _ => 余额.神迹能量,
        });
        if (目标.IsAlive()) 目标.GetOrAdd<跳动>().跳(0.2f, 1.22f);
    }

    static float 随便(float 幅度) => Dice.Looks.Float(-幅度, 幅度);
}
