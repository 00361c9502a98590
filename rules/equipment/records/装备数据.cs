/*
 * Owns the three worn sets, the backpack and the retention settings, protected by an integrity
 * code. On loading, 校验 fills in missing lists and 装备初始化 later puts the contents in order. 生成集合认证内容
 * supplies the text to sign, and 验证集合结构 checks its shape. Code that changes items ends with 确认改动,
 * which records the change and informs listeners.
 */
using System.Text;
using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>三套装备、装备背包和保留设置。每套六格，依次是武器、衣服、头盔、鞋子、戒指、项链。</summary>
public sealed partial class 装备数据() : 集合认证记录(认证标签.装备, 损坏: "装备集合完整性校验失败", 无效: "装备集合完整性校验失败")
{
    public const int 装备背包容量 = 300;
    public const int 每套件数 = 6;

    /// <summary>得到、失去、穿换或强化了装备。</summary>
    public static event Action? 装备已变;

    public int 当前使用的装备套索引 { get; set; }
    public List<装备实例?> 各部位装备 { get; set; } = [];
    public List<装备实例?> 各部位装备2 { get; set; } = [];
    public List<装备实例?> 各部位装备3 { get; set; } = [];
    public List<装备实例> 装备背包 { get; set; } = [];
    public 装备保留设置 保留设置 { get; set; } = new();

    /// <summary>
    /// Goes negative if a loaded backpack exceeds the capacity; Take then admits nothing.
    /// </summary>
    int 背包空格 => 装备背包容量 - 装备背包.Count;

    /// <summary>不进存档：重新打开游戏时背包若还满着，很快又会说到。</summary>
    [JsonIgnore]
    public 装不下的装备 装不下的 { get; } = new();

    /// <summary>没有认证码的装备等树换上之后再整理、签名。</summary>
    protected override string? 校验()
    {
        // Comes before the nulls are replaced, because the signed text writes null as -1 and an
        // empty list as 0; filling in first would alter that text.
        if (已迁移集合完整性 && base.校验() is { } 错误) return 错误;
        各部位装备 ??= [];
        各部位装备2 ??= [];
        各部位装备3 ??= [];
        装备背包 ??= [];
        保留设置 ??= new();
        保留设置.分解品质 ??= [];
        保留设置.部位词条设置 ??= [];
        当前使用的装备套索引 = Math.Clamp(当前使用的装备套索引, 0, 2);
        return null;
    }

    public override string 生成集合认证内容()
    {
        // The large starting capacity spares the builder repeated growth with a full backpack.
        var 文 = new StringBuilder($"{当前使用的装备套索引}|", 64 * 1024);
        foreach (List<装备实例?> 套 in 各套) 添加(套);
        添加(装备背包);
        return 文.ToString();

        void 添加(IReadOnlyCollection<装备实例?>? 列表)
        {
            文.Append(列表?.Count ?? -1).Append(':');
            foreach (装备实例? 装备 in 列表 ?? [])
            {
                // An empty slot has its own mark, so the position of each worn item is part of the
                // text.
                if (装备 is null) 文.Append("null");
                else 装备.添加完整性认证内容(文);
                文.Append('#');
            }
            文.Append('|');
        }
    }

    public override bool 验证集合结构()
    {
        if (当前使用的装备套索引 is < 0 or > 2 || 装备背包 is not { Count: <= 装备背包容量 }) return false;

        // Shared by the sets and the backpack, so that one ID cannot appear in two places.
        var 已见 = new HashSet<string>();
        foreach (List<装备实例?> 套 in 各套)
        {
            if (套 is not { Count: 每套件数 } || !验证装备列表(套, 已见, 固定槽位: true)) return false;
        }
        return 验证装备列表(装备背包, 已见, 固定槽位: false);
    }

    /// <summary>签名、存盘、说出去；改的这一件正穿着，战斗里的主角也要重新建立。</summary>
    internal void 确认改动(装备实例? 改过的 = null)
    {
        // Recorded before the event, so listeners run after the change has been noted.
        记下改动();
        装备已变?.Invoke();
        // Null counts as not worn, so callers that pass no item cause no attribute refresh here.
        if (正穿着(改过的)) 属性变更通知.标记属性变更();
    }

    /// <summary>每件都有编号且不与 已见 重复；固定槽位 时还要在自己的格子里。空格无妨。</summary>
    static bool 验证装备列表(IReadOnlyList<装备实例?> 列表, HashSet<string> 已见, bool 固定槽位)
    {
        for (int i = 0; i < 列表.Count; i++)
        {
            if (列表[i] is not { } 装备) continue;
            if (string.IsNullOrWhiteSpace(装备.装备ID) || !已见.Add(装备.装备ID)) return false;
            // The backpack skips this test because its order is free.
            if (固定槽位 && 装备类型转列表索引(装备.类型) != i) return false;
        }
        return true;
    }

    /// <summary>
    /// List order differs from the enum's values: 武器 is 4 in the enum but sits at index 0.
    /// </summary>
    public static int 装备类型转列表索引(装备类型 类型) => 类型 switch
    {
        装备类型.武器 => 0,
        装备类型.衣服 => 1,
        装备类型.头盔 => 2,
        装备类型.鞋子 => 3,
        装备类型.戒指 => 4,
        装备类型.项链 => 5,
        _ => (int)类型,
    };
}
