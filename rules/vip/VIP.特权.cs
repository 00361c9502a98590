/*
 * Builds the privilege text shown for each VIP level by running a list of small line writers with
 * that level. The numbers come from the bonus getters, but which lines appear is chosen by hand,
 * so a bonus that starts at another level also needs its list changed.
 */
namespace 青砚山;

/// <summary>每一级有哪些特权，说给玩家听。数目是「加成」里的，这里只说有哪几条。</summary>
public static partial class VIP
{
    /// <summary>
    /// Index 0 is level 1. Built once, with explicit levels, so it does not depend on the player's
    /// own.
    /// </summary>
    public static IReadOnlyList<string> VIP特权信息 { get; } =
    [
        说(1, 离线),
        说(2, 铜币, 异宝碎片, 离线, 内力精华, 分解, 破碎, 妖晶广告),
        说(3, 铜币, 异宝碎片, 离线, 分解, 内力精华, 破碎, 神秘房间, 小怪命魂, 妖晶广告),
        说(4, 铜币, 异宝碎片, 离线, 分解, 内力精华, 破碎, 门票广告, 洗练, 妖晶广告),
        说(5, 铜币, 异宝碎片, 离线, 分解, 内力精华, 破碎, 神秘房间, 小怪命魂, 门票广告, 洗练, 妖晶广告),
        说(6, 铜币, 异宝碎片, 离线, 分解, 内力精华, 破碎, 神秘房间, 小怪命魂, 门票广告, BOSS命魂, 洗练, 妖晶广告),
        说(7, 免广告, 铜币, 异宝碎片, 离线, 分解, 内力精华, 破碎, 神秘房间, 小怪命魂, 门票广告, BOSS命魂, 洗练, 妖晶广告),
    ];

    /// <summary>
    /// Level 1 with only 离线 gives one line; more writers are joined by line breaks.
    /// </summary>
    static string 说(int 等级, params IEnumerable<Func<int, string>> 各条) => string.Join('\n', 各条.Select(条 => 条(等级)));

    static string 免广告(int _) => "<color=#FF0000>免广告特权</color>";
    static string 铜币(int 等级) => $"铜币收益+{获取铜币加成(等级):P0}";
    static string 异宝碎片(int 等级) => $"异宝碎片收益+{获取异宝碎片加成(等级):P0}";
    /// <summary>
    /// Integer division turns seconds back into hours: 28800 / 3600 = 8 at level 2.
    /// </summary>
    static string 离线(int 等级) => $"离线时间{获取最大离线秒数(等级) / 3600}小时";
    static string 内力精华(int 等级) => $"内力精华获取+{获取内力精华收益加成(等级):P0}";
    /// <summary>
    /// Shows the extra share first, then base plus extra in brackets.
    /// </summary>
    static string 分解(int 等级) => $"技能分解碎片返还+{获取分解返还加成(等级):P0}（{通用数据基类.基础分解倍率 + 获取分解返还加成(等级):P0}）";
    static string 破碎(int 等级) => $"异宝破碎的消耗降低{获取破碎消耗减免(等级):P0}";
    static string 神秘房间(int 等级) => $"妖族圣地进入神秘房间的概率+{获取神秘空间概率加成(等级)}%";
    static string 小怪命魂(int 等级) => $"小怪掉落命魂的概率+{获取小怪命魂掉落概率加成(等级):P0}";
    static string 门票广告(int 等级) => $"圣地门票广告+{获取圣地门票广告数量(等级)}张";
    static string BOSS命魂(int 等级) => $"BOSS掉落的命魂数量+{获取Boss命魂额外掉落数量(等级)}";
    static string 洗练(int _) => "开放洗练3选1";
    static string 妖晶广告(int 等级) => $"每个妖晶广告+{获取每日广告妖晶(等级)}妖晶";
}
