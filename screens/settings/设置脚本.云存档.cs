/*
 * Handles the panel's cloud saves: reading the cloud copy into the game, writing the local one up,
 * and swapping back overwritten progress. Reads and writes are confirmed first, then pass through
 * 操作云存档, which locks both buttons, logs in and runs the given step. Replies reach 更新云存档状态显示, which
 * keeps the latest in 云端 for the confirm texts. Swapping back works on local progress, so it needs
 * no login.
 */
using System.Globalization;
using Ink;

namespace 青砚山;

public sealed partial class 设置脚本
{
    public Button 读取存档按钮 { get; set; } = null!;
    public Button 写入存档按钮 { get; set; } = null!;
    public Button 换回进度按钮 { get; set; } = null!;
    public Text 云存档标题 { get; set; } = null!;
    public Text 玩家ID文本 { get; set; } = null!;
    public Text 当前可读写次数文本 { get; set; } = null!;
    public Text 云存档状态文本 { get; set; } = null!;
    public Text 下次刷新时间文本 { get; set; } = null!;
    public Text 云存档提示文本 { get; set; } = null!;

    /// <summary>上次问到的。</summary>
    云存档响应? 云端;

    void 接上云存档()
    {
        if (程序设置.游戏服务器 == 本机服务器.地址) 云存档标题.Value = "云存档（存在这台电脑上）";
        // The note is put together at the press, from the latest reply: used-up chances come
        // first, then an empty cloud, then the comparison of both sides.
        读取存档按钮.Clicked = () => UI管理器.显示确认弹窗("读取云存档会用云端数据覆盖本地当前进度，并消耗 1 次机会。确定继续？",
            () => 操作云存档("正在读取云存档...", 读取云存档协程), 标题: "读取存档", 附言: 次数用完了 ?? (云端 is { 云端有: false } ? "云端还没有存档，读不到什么" : 两边(云端的, 本机的)));
        写入存档按钮.Clicked = () => UI管理器.显示确认弹窗("写入云存档会用本机存档覆盖云端存档，并消耗 1 次机会。确定继续？",
            () => 操作云存档("正在写入云存档...", 写入云存档协程), 附言: 次数用完了 ?? 两边(本机的, 云端的));
        换回进度按钮.Clicked = () => UI管理器.显示确认弹窗("换回上次被覆盖的本机进度？换下的会收起来，还能再换。", () => Run(换回进度协程()),
            标题: "换回进度", 附言: $"换上原来的：{认一认(存档系统.实例?.收起的进度)}\n换下现在的：{认一认(存档系统.实例?.数据)}");
        // Asks for the state as the panel opens, under the same lock as reading and writing.
        操作云存档("正在获取云存档状态...", 刷新云存档状态协程);
    }

    static string 本机的 => "本机的：" + 认一认(存档系统.实例?.数据);

    /// <summary>
    /// Null progress leaves both numbers blank instead of throwing.
    /// </summary>
    static string 认一认(游戏数据? 进度) => $"通关{进度?.最高已通关大关卡}关　登录{进度?.成就.累计登录天数}天";

    /// <summary>
    /// Null means no reply has arrived yet, which is kept apart from a cloud known to be empty. The
    /// level is added only when one is known for this version.
    /// </summary>
    string 云端的 => "云端的：" + 云端 switch
    {
        null => "还没有问到",
        { 云端有: false } => "还是空的",
        _ => $"版本 {云端.server_revision}　{格式化时间(云端.updated_at)}" + (云存档Api客户端.写入时的关卡(云端.server_revision) is { } 关卡 ? $"　通关{关卡}关" : ""),
    };

    /// <summary>
    /// Null means nothing stands in the way. Zero chances with a reset time an hour ago gives null,
    /// since the count is out of date. An unreadable reset time compares as false, so the chances
    /// still count as used up.
    /// </summary>
    string? 次数用完了 => 云端 is { remaining_cloud_save_ops: <= 0 } && !(读时刻(云端.reset_at) <= DateTimeOffset.UtcNow)
        ? $"今天的次数用完了，{格式化时间(云端.reset_at)} 以后再来" : null;

    static string 两边(string 换上, string 盖掉) => $"换上{换上}\n盖掉{盖掉}";

    /// <summary>一次只做一件：锁住按钮，先登录，再走这一步。</summary>
    void 操作云存档(string 进行中, Func<IEnumerator<Wait>> 步骤)
    {
        // The read button doubles as the lock for both operations; a call made while one is
        // running is dropped.
        if (读取存档按钮.Interactable) Run(全程());

        IEnumerator<Wait> 全程()
        {
            读取存档按钮.Interactable = 写入存档按钮.Interactable = false;
            云存档提示文本.Value = 进行中;
            string? 登录错误 = null;
            yield return Wait.For(云存档Api客户端.确保登录(错误 => 登录错误 = 错误));
            玩家ID文本.Value = 云存档Api客户端.PlayerId is > 0 and var 编号 ? $"玩家ID：{编号}" : "玩家ID：未登录";
            // After a failed login the step is skipped and the error takes the place of the
            // progress text. The buttons are unlocked either way.
            if (登录错误 == null) yield return Wait.For(步骤());
            else 云存档提示文本.Value = 登录错误;
            读取存档按钮.Interactable = 写入存档按钮.Interactable = true;
        }
    }

    IEnumerator<Wait> 刷新云存档状态协程() => 云存档Api客户端.获取状态((响应, 错误) =>
    {
        // A null reply changes nothing here, so after an error the last known state stays on show.
        更新云存档状态显示(响应);
        云存档提示文本.Value = 错误 ?? "读取会覆盖本地进度，写入会覆盖云端存档";
    });

    /// <summary>正在结算的自己会完，等它一等：问过服务器才发现换不了，就白费了一次机会。</summary>
    static Wait 等结算完() => Wait.Until(static () => 存档系统.实例 is not { 可以换入: false });

    /// <summary>战斗照打，玩家已经答应用云端的换掉本机的。</summary>
    IEnumerator<Wait> 读取云存档协程()
    {
        yield return 等结算完();
        云存档响应? 响应 = null;
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.读取存档((答, 原因) => (响应, 错误) = (答, 原因)));
        // Waits again because a settlement may have begun during the download. The import follows
        // with no further yield in between.
        yield return 等结算完();
        云存档提示文本.Value = 错误 ?? 导入(响应);
    }

    string 导入(云存档响应? 响应)
    {
        // Comes before the checks, so the remaining chances are shown even when the import then
        // fails.
        更新云存档状态显示(响应);
        if (响应 is not { exists: true, save_data: { } 内容 }) return "云端暂无存档";
        if (存档系统.实例?.导入云存档Json(内容.ToJsonString()) != true) return "读取失败：存档数据无法导入";
        云存档Api客户端.确认已导入版本(响应.server_revision);
        // The controls still show the old save's settings until they are filled again.
        初始化UI组件值();
        UI管理器.文本提示("云存档读取成功");
        return "读取云存档成功";
    }

    IEnumerator<Wait> 换回进度协程()
    {
        yield return 等结算完();
        // Comparing with true makes a missing save system count as not swapped.
        bool 换了 = 存档系统.实例?.换回收起的进度() == true;
        初始化UI组件值();
        UI管理器.文本提示(换了 ? "原来的进度换回来了" : "没有换成，现在的进度没有动");
    }

    IEnumerator<Wait> 写入云存档协程()
    {
        yield return 等结算完();
        // The local save is written before it is exported. If any of the three conditions fails,
        // the upload is never requested.
        if (存档系统.实例 is not { } 存档 || !存档.强制保存并确认() || 存档.导出云存档Json() is not { } 内容)
        {
            云存档提示文本.Value = "本地存档保存失败，已取消写入云端";
            yield break;
        }
        yield return Wait.For(云存档Api客户端.覆盖写入存档(内容, (响应, 错误) =>
        {
            更新云存档状态显示(响应);
            云存档提示文本.Value = 错误 ?? "写入云存档成功";
            if (错误 == null) UI管理器.文本提示("云存档写入成功");
        }));
    }

    void 更新云存档状态显示(云存档响应? 响应)
    {
        if (响应 == null) return;
        云端 = 响应;
        // Writing needs a chance left; reading needs that and a cloud save. With 2 chances and an
        // empty cloud, only the read button is grey.
        写入存档按钮.Grey = 响应.remaining_cloud_save_ops <= 0;
        读取存档按钮.Grey = 写入存档按钮.Grey || !响应.云端有;
        当前可读写次数文本.Value = $"当前可读写次数：{响应.remaining_cloud_save_ops}/{响应.max_daily_cloud_save_ops}";
        云存档状态文本.Value = 响应.云端有 ? $"云端状态：版本 {响应.server_revision}  更新时间：{格式化时间(响应.updated_at)}" : "云端状态：无云存档";
        下次刷新时间文本.Value = "次数刷新：" + 格式化时间(响应.reset_at);
    }

    /// <summary>
    /// Text without an offset is taken as UTC, so 16:00 is shown as 00:00 the next day at UTC+8.
    /// Null, empty or unreadable text gives null.
    /// </summary>
    static DateTimeOffset? 读时刻(string? 时间文本) =>
        DateTimeOffset.TryParse(时间文本, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset 时刻) ? 时刻 : null;

    /// <summary>写成玩家这里的时间；读不懂的照原样。</summary>
    static string 格式化时间(string? 时间文本) =>
        string.IsNullOrEmpty(时间文本) ? "--" : 读时刻(时间文本)?.ToLocalTime().ToString("MM-dd HH:mm", CultureInfo.InvariantCulture) ?? 时间文本;
}
