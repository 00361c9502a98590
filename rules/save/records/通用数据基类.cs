using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>存档的通用块：VIP 经验、每日广告次数、每日重置日期、当前与离线关卡。</summary>
public sealed partial class 通用数据基类 : 存档块
{
    public const float 基础分解倍率 = 0.5f;

    public int VIP经验 { get; set; }
    public int 今日广告VIP经验 { get; set; }
    public long 累计广告观看次数 { get; set; }
    public int 今日妖晶广告次数 { get; set; }
    public int 今日圣地门票广告次数 { get; set; }
    public int 今日洗练石广告次数 { get; set; }
    public int 今日神迹加速卷广告次数 { get; set; }
    public int 今日妖族圣地广告次数 { get; set; }
    public int 今日铜币收益广告次数 { get; set; }
    public int 今日异宝碎片收益广告次数 { get; set; }
    public int 今日离线收益广告次数 { get; set; }
    public int 今日实际观看广告次数 { get; set; }
    public bool 妖族圣地四选一已激活 { get; set; }
    public bool 铜币收益双倍已激活 { get; set; }
    public bool 异宝碎片收益双倍已激活 { get; set; }
    public long 妖族圣地探索次数 { get; set; }
    public bool VIP每日奖励已领取 { get; set; }
    public int 已领取通关奖励大关卡 { get; set; }
    /// <summary>北京日期 yyyy-MM-dd，第一次重置前为空。</summary>
    public string 上次每日重置日期 { get; set; } = "";
    public int 当前战斗关卡 { get; set; }
    public int 离线关卡 { get; set; }
    /// <summary>离线收益从这一 Unix 秒起算。</summary>
    public long 离线关卡开始时间戳 { get; set; }

    /// <summary>写进存档供人查看，读档时忽略。</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public float 分解倍率 => 基础分解倍率 + VIP.获取分解返还加成(VIP等级);

    public int VIP等级 => VIP.计算等级(VIP经验);
}
