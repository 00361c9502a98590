/*
 * Reads and changes the seven currency balances in the save. Each setter writes the balance and
 * then calls 变动, which marks the save as changed and raises 余额已变. The 加 and 扣 methods go through
 * those setters and so need no notice of their own; the 扣 methods first ask 够扣 and change nothing
 * when it refuses.
 */
namespace 青砚山;

/// <summary>七种货币。改动余额会标记存档，并让屏幕上的数字跟着变。</summary>
public static class 快捷_货币
{
    /// <summary>货币名和新的余额。</summary>
    public static event Action<string, long>? 余额已变;
    public static event Action<long>? 铜币已消耗;
    public static event Action<long>? 内力精华已消耗;

    static 货币类 余额 => 快捷_存档.存档.货币;

    /// <summary>
    /// The assignment is an argument, so the new balance is already stored when 变动 runs and
    /// listeners can read it.
    /// </summary>
    public static long 铜币 { get => 余额.铜币; set => 变动(nameof(铜币), 余额.铜币 = value); }
    public static long 妖晶 { get => 余额.妖晶; set => 变动(nameof(妖晶), 余额.妖晶 = value); }
    public static long 通用妖灵 { get => 余额.通用妖灵; set => 变动(nameof(通用妖灵), 余额.通用妖灵 = value); }
    public static long 异宝碎片 { get => 余额.异宝碎片; set => 变动(nameof(异宝碎片), 余额.异宝碎片 = value); }
    public static long 内力精华 { get => 余额.内力精华; set => 变动(nameof(内力精华), 余额.内力精华 = value); }
    public static long 神迹能量 { get => 余额.神迹能量; set => 变动(nameof(神迹能量), 余额.神迹能量 = value); }
    public static long 广告积分 { get => 余额.广告积分; set => 变动(nameof(广告积分), 余额.广告积分 = value); }

    public static void 加铜币(long 数量) => 铜币 = 战斗数值.饱和相加(铜币, 数量);
    public static void 加妖晶(long 数量) => 妖晶 = 战斗数值.饱和相加(妖晶, 数量);
    public static void 加通用妖灵(long 数量) => 通用妖灵 = 战斗数值.饱和相加(通用妖灵, 数量);
    public static void 加异宝碎片(long 数量) => 异宝碎片 = 战斗数值.饱和相加(异宝碎片, 数量);
    public static void 加内力精华(long 数量) => 内力精华 = 战斗数值.饱和相加(内力精华, 数量);
    public static void 加神迹能量(long 数量) => 神迹能量 = 战斗数值.饱和相加(神迹能量, 数量);
    public static void 加广告积分(long 数量) => 广告积分 = 战斗数值.饱和相加(广告积分, 数量);

    public static bool 扣铜币(long 数量)
    {
        if (!够扣(铜币, 数量)) return false;
        铜币 -= 数量;
        铜币已消耗?.Invoke(数量);
        return true;
    }

    /// <summary>不够就告诉玩家。</summary>
    public static bool 够妖晶(long 价格)
    {
        // Only compares and deducts nothing; a price of 0 passes here, while 扣妖晶 refuses it.
        if (妖晶 >= 价格) return true;
        告诉玩家.文本提示("妖晶不足");
        return false;
    }

    public static bool 扣妖晶(long 数量)
    {
        if (!够扣(妖晶, 数量)) return false;
        妖晶 -= 数量;
        return true;
    }

    public static bool 扣异宝碎片(long 数量)
    {
        if (!够扣(异宝碎片, 数量)) return false;
        异宝碎片 -= 数量;
        return true;
    }

    public static bool 扣内力精华(long 数量)
    {
        if (!够扣(内力精华, 数量)) return false;
        内力精华 -= 数量;
        内力精华已消耗?.Invoke(数量);
        return true;
    }

    public static bool 扣广告积分(long 数量)
    {
        if (!够扣(广告积分, 数量)) return false;
        广告积分 -= 数量;
        return true;
    }

    /// <summary>屏幕上七个余额全部重写。</summary>
    public static void 刷新货币UI()
    {
        // Sends the stored balances without marking the save, as nothing has changed; with no save
        // loaded it does nothing.
        if (存档系统.实例?.数据?.货币 is not { } 现有) return;
        余额已变?.Invoke(nameof(铜币), 现有.铜币);
        余额已变?.Invoke(nameof(妖晶), 现有.妖晶);
        余额已变?.Invoke(nameof(通用妖灵), 现有.通用妖灵);
        余额已变?.Invoke(nameof(异宝碎片), 现有.异宝碎片);
        余额已变?.Invoke(nameof(内力精华), 现有.内力精华);
        余额已变?.Invoke(nameof(神迹能量), 现有.神迹能量);
        余额已变?.Invoke(nameof(广告积分), 现有.广告积分);
    }

    /// <summary>
    /// Zero and negative amounts are refused, so a deduction can't raise a balance. With 100 held,
    /// 100 passes and 101 fails.
    /// </summary>
    static bool 够扣(long 现有, long 数量) => 数量 > 0 && 数量 <= 现有;

    static void 变动(string 货币名, long 新余额)
    {
        快捷_存档.标记数据变动();
        余额已变?.Invoke(货币名, 新余额);
    }
}
