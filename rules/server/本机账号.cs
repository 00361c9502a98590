/*
 * Plain settable state that the local server keeps for one account: identity, cloud save, daily
 * counters, grants, guessing game and purchases. The one piece of logic is 走到, which has to run
 * before 已用次数 or 今天读过的版本 is read, or the previous day's values still count.
 */
using System.Text.Json.Nodes;

namespace 青砚山;

/// <summary>本机服务器替一个账号记着的。</summary>
sealed class 本机账号
{
    public int 玩家ID { get; set; }
    public string? unionId { get; set; }
    public string? 名字 { get; set; }
    /// <summary>令牌只记它的哈希。</summary>
    public string? 令牌哈希 { get; set; }

    public JsonObject? 云存档 { get; set; }
    public int 云存档版本 { get; set; }
    public string? 更新时间 { get; set; }
    /// <summary>认出重复送来的写入。</summary>
    public string? 最后写入编号 { get; set; }
    public DateOnly 次数日期 { get; set; }
    public int 已用次数 { get; set; }
    public int 今天读过的版本 { get; set; }

    public List<本机发放> 各次发放 { get; set; } = [];
    public bool 永久免广告 { get; set; }

    public 本机猜词 猜词 { get; set; } = new();
    public List<本机购买> 各次购买 { get; set; } = [];

    /// <summary>换了一天，次数重新数起。</summary>
    public void 走到(DateOnly 今天)
    {
        // Date and both counters change in one step. Any different date resets them, an earlier
        // one included, while the same date leaves them alone.
        if (次数日期 != 今天) (次数日期, 已用次数, 今天读过的版本) = (今天, 0, 0);
    }
}
