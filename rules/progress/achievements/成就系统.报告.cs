/*
 * Takes reports of what the player did, updates the lifetime totals and checks the achievements
 * that depend on them. Reports that change a total go through 记下, which marks the save as changed
 * before checking. Equipment reports have no total and call 检查成就 directly. 听存档 hooks the class up
 * to save rebuilds and finished transactions before the first scene.
 */
using Ink;
using static 青砚山.成就条件类型;

namespace 青砚山;

/// <summary>做成了什么，先记进一生的累计，再看有没有成就因此可领。</summary>
public static partial class 成就系统
{
    /// <summary>
    /// One equipment change can affect any of these four conditions, so 报告装备变化 checks them
    /// together.
    /// </summary>
    static readonly 成就条件类型[] 装备成就 = [拥有单件装备品质, 穿戴整套装备品质, 穿戴单件强化等级, 穿戴整套强化等级];

    [BeforeFirstScene]
    static void 听存档()
    {
        可领取.Clear();
        待查.Clear();
        存档系统.正在重建 += 重建运行时状态;
        存档系统.事务已结束 += 查事务里攒下的;
    }

    public static void 报告击败小怪()
    {
        记录.累计击败小怪++;
        记下(累计击败小怪);
    }

    public static void 报告击败Boss()
    {
        记录.累计击败Boss++;
        记下(累计击败Boss);
    }

    public static void 报告洗练成功()
    {
        记录.累计洗练次数++;
        记下(累计洗练次数);
    }

    public static void 报告附魔成功()
    {
        记录.累计附魔次数++;
        记下(累计附魔次数);
    }

    public static void 报告铜币消耗(long 数量)
    {
        记录.累计消耗铜币 = 战斗数值.饱和相加(记录.累计消耗铜币, 数量);
        记下(累计消耗铜币);
    }

    public static void 报告消耗内力精华(long 数量)
    {
        记录.累计消耗内力精华 = 战斗数值.饱和相加(记录.累计消耗内力精华, 数量);
        记下(消耗内力精华);
    }

    public static void 报告合成物品(int 产出ID)
    {
        // Checks only when 记录已合成物品 returns true, as the condition counts different items and not
        // crafts.
        if (记录.记录已合成物品(产出ID)) 检查成就(合成不同物品种类);
    }

    public static void 报告装备变化() => Array.ForEach(装备成就, 检查成就);

    public static void 报告灵兽获得或技能变化(params IReadOnlyCollection<灵兽基类> 各兽)
    {
        // One super-quality skill on any of the beasts is enough; an id without skill data
        // compares as false. The flag is not set back here when a later report has none.
        if (各兽.SelectMany(static 兽 => 兽.技能列表).Any(static 技能ID => 灵兽技能名录.根据ID获得技能数据(技能ID)?.技能品质 == 灵兽技能品质.超级))
        {
            记录.已获得过超级灵兽技能 = true;
            记下(首次获得超级灵兽技能);
        }
        // These two run whether or not a super skill was found, since an ordinary skill change can
        // satisfy them.
        检查成就(灵兽拥有技能数);
        检查成就(拥有高级灵兽技能数量);
    }

    static void 记下(成就条件类型 种类)
    {
        快捷_存档.标记数据变动();
        检查成就(种类);
    }
}
