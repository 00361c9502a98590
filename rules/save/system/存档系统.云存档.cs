using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Ink;

namespace 青砚山;

/// <summary>整棵树送上云端，或从外面换进来。只属于这台设备的请求状态不随存档走。</summary>
public partial class 存档系统
{
    const string 云存档来源 = "云存档";

    internal static readonly JsonSerializerOptions 中文不转义 = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>树没有改动，两次导出的文本就相同。</summary>
    public string? 导出云存档Json()
    {
        if (!存档可读写 || 数据 == null) return null;
        数据.技能.刷新技能文本缓存();
        写入当前存档域(数据);
        数据.游戏版本 = 游戏版本;

        JsonObject 根 = JsonNode.Parse(存档Json.写出(数据))!.AsObject();
        移除云存档本地请求状态(根);
        return 根.ToJsonString(中文不转义);
    }

    /// <summary>正在结算，或者时间还没有问到，都要等一等。</summary>
    public bool 可以换入 => _时间源已确定 && !正在执行立即保存事务 && 离线结算.实例 is not { 正在结算离线收益中: true };

    public bool 导入云存档Json(string? json数据) => 可以导入() && 导入Json事务(json数据, 云存档来源);

    static bool 可以导入()
    {
        if (离线结算.实例 is not { 正在结算离线收益中: true }) return true;
        告诉玩家.文本提示("离线收益正在结算，暂时不能导入存档");
        return false;
    }

    /// <summary>新树验过、能用、写进磁盘了才算数，否则旧树原样回来。</summary>
    bool 导入Json事务(string? json数据, string 来源, bool 收起旧的 = true)
    {
        if (正在执行立即保存事务)
        {
            告诉玩家.文本提示("当前正在结算，暂时不能导入存档");
            return false;
        }
        if (string.IsNullOrWhiteSpace(json数据))
        {
            Log.Error("{0}导入失败：存档内容为空", 来源);
            return false;
        }
        if (!_时间源已确定)
        {
            Log.Error("{0}导入失败：服务器时间请求尚未完成，请稍后重试", 来源);
            return false;
        }

        游戏数据? 旧树 = 数据;
        bool 导入前需要保存 = 需要保存 || 保存协程 is { Running: true };
        取消延迟保存();
        暂停延迟保存 = true;
        bool 已导入 = 尝试换入(json数据, 来源, 旧树, 收起旧的);
        // 写入时可能发现账号已变：旧账号的树不能再回来。
        if (账号退出锁定) return false;

        暂停延迟保存 = false;
        if (已导入)
        {
            刷新导入后的界面(来源);
            Log.Info("{0}导入成功", 来源);
        }
        else if (导入前需要保存)
        {
            需要保存 = true;
            启动延迟保存();
        }
        return 已导入;
    }

    bool 尝试换入(string json数据, string 来源, 游戏数据? 旧树, bool 收起旧的)
    {
        try
        {
            if (读取候选(json数据, 是云存档: 来源.StartsWith(云存档来源, StringComparison.Ordinal), 旧树, out string? 错误) is not { } 候选)
            {
                Log.Error("{0}导入失败：{1}", 来源, 错误);
                告诉玩家.文本提示(错误!);
                return false;
            }
            if (收起旧的 && 旧树 != null) 收起(旧树);
            数据 = 候选;
            if (!应用导入后运行时状态(广播数据替换: false, 执行每日重置: false)) throw new InvalidDataException("装备数据初始化失败");
            if (!立即保存()) throw new IOException("导入后的本地存档写入未确认成功");
            return true;
        }
        catch (Exception 错误)
        {
            if (账号退出锁定) return false;
            Log.Error("{0}导入失败，恢复旧存档: {1}", 来源, 错误);
            告诉玩家.文本提示(写入失败原因 ?? DiskTrouble.Of(错误));
            数据 = 旧树;
            try
            {
                应用导入后运行时状态(广播数据替换: true, 执行每日重置: false);
            }
            catch (Exception 界面错误)
            {
                Log.Error("{0}导入失败后恢复界面状态失败: {1}", 来源, 界面错误);
            }
            return false;
        }
    }

    void 刷新导入后的界面(string 来源)
    {
        try
        {
            检查每日重置();
            已换另一份存档?.Invoke();
            界面已过时?.Invoke();
            战斗可继续?.Invoke();
            快捷_货币.刷新货币UI();
            通知数据已替换();
        }
        catch (Exception 错误)
        {
            Log.Error("{0}导入已落盘，但刷新界面失败: {1}", 来源, 错误);
        }
    }

    /// <summary>存档恢复中心用：锁定时也能换入云端的存档。</summary>
    public bool 导入恢复云存档Json(string json数据, out string? 错误)
    {
        if (存档可读写)
        {
            错误 = 导入Json事务(json数据, "云存档恢复") ? null : "云存档校验或写入失败";
            return 错误 == null;
        }
        错误 = 加载失败原因;
        if (!账号绑定仍有效 || 存档目录 == null) return false;
        try
        {
            if (读取候选(json数据, 是云存档: true, 旧树: null, out 错误) is not { } 候选) return false;
            数据 = 候选;
            if (!数据.装备.装备初始化()) 错误 = "装备数据初始化失败";
            else
            {
                加载状态 = 存档加载状态.已加载;
                if (!立即保存()) 错误 = "云存档写入本地失败";
            }
        }
        catch (Exception 异常)
        {
            Log.Error("{0}导入失败：{1}", "云存档恢复", 异常);
            错误 = DiskTrouble.Of(异常);
        }
        if (错误 != null)
        {
            锁定(加载失败原因);
            return false;
        }

        加载失败原因 = null;
        try
        {
            恢复运行();
        }
        catch (Exception 异常)
        {
            Log.Error("{0}导入已落盘，但刷新界面失败: {1}", "云存档恢复", 异常);
        }
        return true;
    }

    /// <summary>外来的树过了和读档一样的检查才交出来。</summary>
    游戏数据? 读取候选(string json数据, bool 是云存档, 游戏数据? 旧树, out string? 错误)
    {
        游戏数据? 候选 = null;
        try { 候选 = 存档Json.读入(json数据); }
        catch (JsonException 异常) { Log.Warning("外来的存档读不懂: {0}", 异常.Message); }
        if (候选 != null && 是云存档)
        {
            重置云存档本地请求状态(候选);
            恢复旧云存档缺失VIP字段(JsonNode.Parse(json数据)!.AsObject(), 候选, 旧树);
        }
        错误 = "无法反序列化游戏数据";
        if (候选 == null || !验证账号绑定认证(候选, out 错误) || !存档域匹配(候选, out 错误) || !尝试规范化并校验(候选, out 错误))
        {
            if (更新的版本(Encoding.UTF8.GetBytes(json数据)) is { } 版本) 错误 = new 存档太新(版本).Message;
            return null;
        }

        if (是云存档) 恢复云存档本地请求状态(候选, 旧树);
        候选.永久免广告已同步 = 旧树?.永久免广告已同步 ?? false;
        候选.永久免广告已启用 = 旧树?.永久免广告已启用 ?? false;
        return 候选;
    }

    static void 移除云存档本地请求状态(JsonObject 根)
    {
        根.Remove(nameof(游戏数据.VIP免广告待确认请求Json));
        根.Remove(nameof(游戏数据.VIP免广告下次允许时间戳));
        根.Remove(nameof(游戏数据.VIP免广告阻止客户端));
        (根[nameof(游戏数据.自建CDK)] as JsonObject)?.Remove(nameof(自建CDK存档数据.新档历史奖励待恢复));
    }

    static void 重置云存档本地请求状态(游戏数据 候选)
    {
        候选.VIP免广告待确认请求Json = null;
        候选.VIP免广告下次允许时间戳 = 0;
        候选.VIP免广告阻止客户端 = null;
        if (候选.自建CDK != null) 候选.自建CDK.新档历史奖励待恢复 = false;
    }

    static void 恢复云存档本地请求状态(游戏数据 候选, 游戏数据? 旧树)
    {
        if (旧树 == null) return;
        候选.VIP免广告待确认请求Json = 旧树.VIP免广告待确认请求Json;
        候选.VIP免广告下次允许时间戳 = Math.Max(0, 旧树.VIP免广告下次允许时间戳);
        候选.VIP免广告阻止客户端 = 旧树.VIP免广告阻止客户端;
    }

    /// <summary>这些键出现之前上传的云存档，沿用本机的值。</summary>
    static void 恢复旧云存档缺失VIP字段(JsonObject 云存档, 游戏数据 候选, 游戏数据? 旧树)
    {
        if (候选.通用 is not { } 新 || 旧树?.通用 is not { } 旧) return;
        var 云通用 = 云存档[nameof(游戏数据.通用)] as JsonObject;
        if (缺(云通用, nameof(新.VIP经验))) 新.VIP经验 = Math.Max(0, 旧.VIP经验);
        if (缺(云通用, nameof(新.今日广告VIP经验))) 新.今日广告VIP经验 = Math.Max(0, 旧.今日广告VIP经验);
        if (缺(云通用, nameof(新.累计广告观看次数))) 新.累计广告观看次数 = Math.Max(0, 旧.累计广告观看次数);
        if (缺(云通用, nameof(新.今日实际观看广告次数))) 新.今日实际观看广告次数 = Math.Max(0, 旧.今日实际观看广告次数);
        if (缺(云存档, nameof(候选.已修复VIP升满异常))) 候选.已修复VIP升满异常 = 旧树.已修复VIP升满异常;
        if (缺(云存档, nameof(候选.本地VIP永久免广告已解锁))) 候选.本地VIP永久免广告已解锁 = 旧树.本地VIP永久免广告已解锁;

        static bool 缺(JsonObject? 对象, string 键) => 对象?.ContainsKey(键) != true;
    }
}
