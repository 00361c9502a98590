/*
 * Forms the root of the save tree, with a property for each block and, directly on it, carried
 * skills, fastest clears, login rewards and the account and version marks. Three 模块认证 objects
 * guard the first three of these, and the matching code and flag properties pass through to them
 * so that JSON stores both as ordinary keys. Renaming a property changes its key, and text under
 * the old key is then ignored on reading.
 */
namespace 青砚山;

/// <summary>一局游戏存下来的全部状态。键名就是属性名，次序就是存档里的次序。</summary>
public sealed partial class 游戏数据 : 存档块
{
    public const int 主线关卡上限 = 500;
    public const int 普通技能格数 = 8;
    public const int 特殊技能格数 = 2;
    public const int 登录奖励天数 = 7;

    readonly 模块认证 携带技能认证;
    readonly 模块认证 最快通关认证;
    readonly 模块认证 登录奖励认证;

    /// <summary>
    /// Runs before the serializer sets any property, so the forwarding setters already have their
    /// 模块认证 objects.
    /// </summary>
    public 游戏数据()
    {
        // The content builder is passed as a method and not as its result, so the content can be
        // built from the values held when a code is made or checked.
        携带技能认证 = new(认证标签.携带技能, 生成携带技能认证内容);
        最快通关认证 = new(认证标签.最快通关, 生成最快通关时长认证内容);
        登录奖励认证 = new(认证标签.登录奖励, 生成登录奖励认证内容, 验证登录奖励结构);
    }

    /// <summary>没有版本信息的就是旧档，所以新建时留空，由 确保版本信息 补上。</summary>
    public 存档版本信息? 版本信息 { get; set; }
    public 通用数据基类 通用 { get; set; } = new();
    /// <summary>
    /// Serves as the sign of a usable save too: both read paths refuse a tree in which this is
    /// null.
    /// </summary>
    public 货币类 货币 { get; set; } = new();
    public 神迹数据 神迹 { get; set; } = new();
    public 商店存档数据 商店 { get; set; } = new();
    public 经脉数据 经脉 { get; set; } = new();
    public 装备数据 装备 { get; set; } = new();
    public 红点存档数据 红点 { get; set; } = new();
    public 锁妖塔数据 锁妖塔 { get; set; } = new();
    public 异宝数据 异宝 { get; set; } = new();
    public 物品数据 物品 { get; set; } = new();
    public 丹药数据 丹药 { get; set; } = new();
    public 技能数据 技能 { get; set; } = new();
    public 灵兽数据 灵兽 { get; set; } = new();
    public 设置数据 设置 { get; set; } = new();
    public 灵兽技能数据 灵兽技能书 { get; set; } = new();
    public 太虚古妖存档数据 太虚古妖 { get; set; } = new();
    public 试炼之地存档数据 试炼之地 { get; set; } = new();
    public 成就存档数据 成就 { get; set; } = new();
    public 兑换码补发数据 兑换码补发 { get; set; } = new();
    public 自建CDK存档数据 自建CDK { get; set; } = new();
    public 活动签到存档数据 活动签到 { get; set; } = new();
    public 每日特权存档数据 每日特权 { get; set; } = new();
    public 限购商店存档数据 限购商店 { get; set; } = new();
    public 小游戏积分商店存档数据 小游戏积分商店 { get; set; } = new();
    public 新手引导数据 新手引导 { get; set; } = new();

    /// <summary>战斗环上八个普通格和两个特殊格里的技能，0 为空格。</summary>
    public int[] 携带的普通技能ID { get; set; } = new int[普通技能格数];
    /// <summary>
    /// An array in the text replaces this one and may have another length, so 补全 passes it through
    /// 规范化固定数组 with the slot count.
    /// </summary>
    public int[] 携带的特殊技能ID { get; set; } = new int[特殊技能格数];
    public string? 携带技能认证码 { get => 携带技能认证.认证码; set => 携带技能认证.认证码 = value; }
    public bool 已迁移携带技能完整性 { get => 携带技能认证.已建立; set => 携带技能认证.已建立 = value; }

    /// <summary>主线大关到最快通关秒数。</summary>
    public Dictionary<int, float> 大关卡最快通关时长 { get; set; } = [];
    public string? 最快通关时长认证码 { get => 最快通关认证.认证码; set => 最快通关认证.认证码 = value; }
    /// <summary>
    /// While false, 补全 cleans abnormal times and 校验 does not check the code; once true, the code
    /// must match or the save is refused.
    /// </summary>
    public bool 已迁移最快通关时长完整性 { get => 最快通关认证.已建立; set => 最快通关认证.已建立 = value; }
    public int 已验证最高通关大关卡 { get; set; }
    public bool 已迁移验证通关进度 { get; set; }

    public string? 游戏版本 { get; set; }
    public bool 已修复VIP升满异常 { get; set; }
    public bool 已补偿快速挂机次数语义迁移 { get; set; }

    public string? 存档域 { get; set; }
    public string? 账号指纹 { get; set; }
    public string? 账号绑定认证码 { get; set; }

    public bool 永久免广告已同步 { get; set; }
    public bool 永久免广告已启用 { get; set; }
    public bool 本地VIP永久免广告已解锁 { get; set; }
    public string? VIP免广告待确认请求Json { get; set; }
    public long VIP免广告下次允许时间戳 { get; set; }
    public string? VIP免广告阻止客户端 { get; set; }

    public bool[] 登录奖励已领取 { get; set; } = new bool[登录奖励天数];
    public bool[] 登录奖励广告已领取 { get; set; } = new bool[登录奖励天数];
    public string? 登录奖励认证码 { get => 登录奖励认证.认证码; set => 登录奖励认证.认证码 = value; }
    public bool 已迁移登录奖励完整性 { get => 登录奖励认证.已建立; set => 登录奖励认证.已建立 = value; }

    public 存档版本信息 确保版本信息()
    {
        版本信息 ??= new();
        // An explicit null in the text overrides the default of the initialiser, so this level
        // needs its own check.
        版本信息.认证版本 ??= new();
        // A negative number counts as a save without a version: -3 becomes 0.
        版本信息.数据结构版本 = Math.Max(0, 版本信息.数据结构版本);
        return 版本信息;
    }
}
