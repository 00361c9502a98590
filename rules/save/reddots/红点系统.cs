namespace 青砚山;

/// <summary>记在存档里的未读红点：功能头一回开放，背包里新来的装备。</summary>
public static class 红点系统
{
    /// <summary>各功能通过哪一大关之后开放。</summary>
    public static IReadOnlyDictionary<string, int> 功能开放关卡 { get; } = new Dictionary<string, int>
    {
        [红点Key.技能功能] = 5, [红点Key.经脉功能] = 10, [红点Key.妖族圣地功能] = 20, [红点Key.太虚古妖功能] = 100,
        [红点Key.灵兽功能] = 20, [红点Key.灵兽合成功能] = 20, [红点Key.异宝功能] = 50, [红点Key.商店功能] = 0,
        [红点Key.锁妖塔功能] = 20, [红点Key.合成功能] = 150, [红点Key.成就功能] = 0, [红点Key.小游戏功能] = 0,
    };

    /// <summary>功能Key 和实例ID；实例ID 为空时指整个功能。</summary>
    public static event Action<string, string?>? 状态变化;

    static 游戏数据? 数据 => 存档系统.实例?.数据;

    static List<红点记录>? 获取未读列表() => 数据?.红点.未读列表;

    static Predicate<红点记录> 匹配(string 功能Key, string? 实例ID) => 记录 => 记录.功能Key == 功能Key && (实例ID == null || 记录.实例ID == 实例ID);

    public static bool 是否未读(string 功能Key, string? 实例ID) => 获取未读列表()?.Exists(匹配(功能Key, 实例ID)) ?? false;

    public static int 获取未读数量(string 功能Key) => 获取未读列表()?.FindAll(匹配(功能Key, null)).Count ?? 0;

    static bool 标记未读(string 功能Key, string? 实例ID)
    {
        if (string.IsNullOrWhiteSpace(功能Key) || 数据 == null) return false;
        if (是否未读(功能Key, 实例ID)) return false;
        获取未读列表()!.Add(new 红点记录 { 功能Key = 功能Key, 实例ID = 实例ID });
        通知状态变化(功能Key, 实例ID);
        return true;
    }

    /// <summary>一次许多，只通知一次。</summary>
    public static void 批量标记未读(string 功能Key, IReadOnlyCollection<string> 各实例)
    {
        if (数据 == null || 各实例.Count == 0) return;
        获取未读列表()!.AddRange(各实例.Where(实例 => !是否未读(功能Key, 实例)).Select(实例 => new 红点记录 { 功能Key = 功能Key, 实例ID = 实例 }));
        通知状态变化(功能Key, null);
    }

    public static bool 标记已读(string 功能Key, string? 实例ID)
    {
        if (!移除未读但不通知(功能Key, 实例ID)) return false;
        通知状态变化(功能Key, 实例ID);
        return true;
    }

    /// <summary>一次许多，至多通知一次。</summary>
    public static void 批量标记已读(string 功能Key, IEnumerable<string> 各实例)
    {
        bool 变了 = false;
        foreach (string 实例 in 各实例) 变了 |= 移除未读但不通知(功能Key, 实例);
        if (变了) 通知状态变化(功能Key, null);
    }

    static bool 移除未读但不通知(string 功能Key, string? 实例ID) => 获取未读列表()?.RemoveAll(匹配(功能Key, 实例ID)) > 0;

    static void 通知状态变化(string 功能Key, string? 实例ID)
    {
        快捷_存档.标记数据变动();
        状态变化?.Invoke(功能Key, 实例ID);
    }

    public static int 清空(string 功能Key)
    {
        int 数量 = 获取未读数量(功能Key);
        标记已读(功能Key, null);
        return 数量;
    }

    // 功能首次开放

    public static bool 是否功能首次开放未读(string 功能ID) => 是否未读(红点Key.功能首次开放, 功能ID);
    public static void 标记功能已进入(string 功能ID) => 标记已读(红点Key.功能首次开放, 功能ID);

    /// <summary>菜单里的功能有没有哪个头一回开放；技能和经脉有自己的页签。</summary>
    public static bool 是否存在菜单首次开放红点() =>
        功能开放关卡.Any(static 项 => 项.Key is not (红点Key.技能功能 or 红点Key.经脉功能) && 是否功能首次开放未读(项.Key));

    public static void 检测功能首次开放()
    {
        if (数据 is not { } 树) return;
        红点存档数据 红点 = 树.红点;
        string[] 新开放 = [.. 功能开放关卡.Where(项 => 树.最高已通关大关卡 >= 项.Value && !红点.已检测开放功能.Contains(项.Key)).Select(static 项 => 项.Key)];
        红点.已检测开放功能.AddRange(新开放);
        if (!红点.功能开放记录已初始化)
        {
            // 早就在玩的存档：已经开放的功能不再报。
            红点.功能开放记录已初始化 = true;
            快捷_存档.标记数据变动();
            return;
        }
        foreach (string 功能 in 新开放) 标记未读(红点Key.功能首次开放, 功能);
    }

    /// <summary>换上一棵数据树时：补上缺的，去掉重复的和装备已经不在背包里的。</summary>
    public static void 修复存档数据()
    {
        if (数据 is not { } 树) return;
        红点存档数据 红点 = 树.红点;
        红点.已检测开放功能 = [.. (红点.已检测开放功能 ?? []).Where(static 功能 => !string.IsNullOrWhiteSpace(功能)).Distinct()];
        HashSet<string?> 背包 = [.. 树.装备.装备背包.Select(static 件 => 件?.装备ID).Where(static 号 => !string.IsNullOrWhiteSpace(号))];
        红点.未读列表 = [.. (红点.未读列表 ?? [])
            .Where(记录 => !string.IsNullOrWhiteSpace(记录?.功能Key) && (记录.功能Key != 红点Key.新入包装备 || 背包.Contains(记录.实例ID)))
            .DistinctBy(static 记录 => (记录.功能Key, 记录.实例ID))];
    }
}
