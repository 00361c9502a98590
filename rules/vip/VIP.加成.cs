namespace 青砚山;

/// <summary>现在的 VIP 等级带来什么。</summary>
public static partial class VIP
{
    public static int VIP等级 => 存档系统.实例?.数据?.通用.VIP等级 ?? 1;

    public static float 获取铜币加成() => 按等级(0, 0.1f, 0.2f, 0.5f, 0.8f, 1, 1.5f);
    public static float 获取异宝碎片加成() => 获取铜币加成();
    public static float 获取破碎消耗减免() => 按等级(0, 0.1f, 0.2f, 0.3f, 0.3f, 0.3f, 0.3f);
    public static float 获取内力精华收益加成() => 按等级(0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f);
    public static float 获取小怪命魂掉落概率加成() => 按等级(0, 0, 0.1f, 0.1f, 0.2f, 0.2f, 0.2f);
    public static float 获取神秘空间概率加成() => 按等级(0, 0, 0.1f, 0.1f, 0.2f, 0.2f, 0.3f);
    /// <summary>每段妖晶广告多给多少。</summary>
    public static int 获取每日广告妖晶() => VIP等级 switch { >= 7 => 150, 6 => 100, >= 4 => 50, 3 => 30, 2 => 20, _ => 0 };

    public static int 获取圣地门票广告数量() => VIP等级 switch { >= 7 => 3, 6 => 2, >= 4 => 1, _ => 0 };
    public static int 获取Boss命魂额外掉落数量() => VIP等级 >= 6 ? 1 : 0;

    /// <summary>离线收益最多攒这么久。</summary>
    public static long 获取最大离线秒数() => VIP等级 switch { 1 => 4, 2 => 8, 3 => 10, _ => 12 } * 3600;

    /// <summary>洗练多一条候选。</summary>
    public static bool 可洗练三条 => VIP等级 >= 4;

    static float 按等级(params ReadOnlySpan<float> 各级) => 各级[Math.Clamp(VIP等级, 1, 最大VIP等级) - 1];
}
