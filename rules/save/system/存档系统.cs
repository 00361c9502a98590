using Ink;

namespace 青砚山;

/// <summary>
/// 存档系统拥有唯一的一棵数据树：启动时读入或新建，此后的保存、事务、备份、每日重置和导入都经过它。
/// </summary>
public sealed partial class 存档系统 : Behaviour
{
    internal const int 当前数据结构版本 = 1;
    const double 神迹升级检查间隔 = 1;

    bool _存档加载完成;
    double _下次神迹升级检查时间;

    public static 存档系统? 实例 { get; private set; }

    /// <summary>打不开，要玩家来救。</summary>
    public static event Action<存档系统>? 需要恢复;
    /// <summary>读好了，游戏走到第一帧。</summary>
    public static event Action<游戏数据>? 已开局;

    /// <summary>读档之前、失败之后和账号变化之后为空。</summary>
    public 游戏数据? 数据 { get; internal set; }
    public 存档加载状态 加载状态 { get; private set; }
    public string? 加载失败原因 { get; private set; }
    /// <summary>存档没有坏，是这一版的游戏太旧。</summary>
    public bool 要先更新游戏 { get; private set; }
    public string? 存档目录 { get; private set; }
    public string? 绑定账号指纹 { get; private set; }
    public static string 游戏版本 => App.Version;

    /// <summary>最后一次改动之后静候的秒数。</summary>
    public double 保存延迟 { get; set; } = 1;
    /// <summary>改动不断时，从第一次改动起最多等的秒数。</summary>
    public double 最长保存间隔 { get; set; } = 5;
    public double 战斗中最长保存间隔 { get; set; } = 2;
    public bool 启用加密存档 { get; set; } = true;

    存档文件名 文件 => 启用加密存档 ? 存档文件名.加密 : 存档文件名.明文;

    string 获取存档路径(string 文件名) => Path.Combine(存档目录!, 文件名);

    protected override void OnCreated()
    {
        if (实例 != null)
        {
            Node.Destroy();
            return;
        }
        if (!账号存档上下文.尝试确保当前账号(out string? 错误))
        {
            Log.Error("存档系统初始化失败：{0}", 错误);
            锁定并求助(错误);
            return;
        }

        实例 = this;
        绑定账号指纹 = 账号存档上下文.账号指纹;
        Scene.Keep(Node);
        时间戳.自动获取时间戳(启动时间已返回);
        打开存档();
        Log.Info("存档目录: {0} | 加密模式: {1} | 账号: {2}", 存档目录, 启用加密存档, 绑定账号指纹?[..12]);
    }

    /// <summary>锁住以后还可以再来一遍。</summary>
    void 打开存档()
    {
        要先更新游戏 = false;
        try
        {
            存档目录 = 渠道存储.获取存档目录();
            Directory.CreateDirectory(存档目录);
            加载持久化存档模式();
            初始化();
        }
        catch (存档太新 缘由)
        {
            要先更新游戏 = true;
            锁定并求助(缘由.Message);
        }
        catch (Exception 异常)
        {
            Log.Error("存档系统初始化失败: {0}", 异常);
            写入失败原因 = DiskTrouble.Of(异常);
            锁定并求助(DiskTrouble.IsHeld(异常) ? "存档暂时读不出来" : "存档目录初始化失败");
        }
    }

    void 初始化()
    {
        if (!载入配置表())
        {
            锁定并求助("配置表读取失败，存档未读取");
            return;
        }
        if (!加载()) return;

        _存档加载完成 = true;
        应用导入后运行时状态(广播数据替换: false, 执行每日重置: false);
        存档数据已替换?.Invoke();
        if (_时间源已确定) 执行启动每日重置一次();
    }

    /// <summary>存档要对着这些表校验：少一张，好存档也会被当成坏的。</summary>
    public static bool 载入配置表()
    {
        技能表.技能载入();
        锁妖塔表.锁妖塔载入();
        物品表.物品载入();
        丹药表.丹药配置载入();
        return 锁妖塔表.全部.Count > 0 && 物品表.全部.Count > 0 && 丹药表.全部.Count > 0;
    }

    void 锁定并求助(string? 原因)
    {
        锁定(原因);
        需要恢复?.Invoke(this);
    }

    void 锁定(string? 原因)
    {
        加载状态 = 存档加载状态.失败锁定;
        加载失败原因 = 原因;
        数据 = null;
    }

    protected override void OnFirstFrame()
    {
        if (数据 is { } 树) 已开局?.Invoke(树);
    }

    protected override void OnUpdate()
    {
        if (!_存档加载完成) return;
        if (Clock.RealNow >= _下次神迹升级检查时间)
        {
            _下次神迹升级检查时间 = Clock.RealNow + 神迹升级检查间隔;
            推进神迹升级();
        }
        定时检查每日重置();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) 退出前保存();
    }

    protected override void OnQuit() => 退出前保存();

    protected override void OnDestroyed()
    {
        if (实例 != this) return;
        恢复并同步保存活动事务();
        完成写入();
        实例 = null;
    }
}
