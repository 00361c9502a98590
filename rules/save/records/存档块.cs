/*
 * Defines the hooks by which each part of a save starts, repairs, checks and signs itself and
 * meets a new day. They do nothing by default, so a block overrides just those it needs.
 */
namespace 青砚山;

/// <summary>
/// 存档里的一块。自己的事自己说，存档系统只是挨个问。
/// 添一块：写一个这样的类，在 <see cref="游戏数据"/> 里给它一个属性。
/// </summary>
public abstract class 存档块
{
    /// <summary>新的一局里，和默认值不一样的。</summary>
    internal virtual void 开局() { }

    /// <summary>缺的补上，不可能的改回。</summary>
    protected virtual void 补全() { }

    /// <summary>核对认证码，还没有的签上。能用返回空，否则返回原因，这份存档就不能再用。</summary>
    protected virtual string? 校验() => null;

    /// <summary>读档时，和新的一局开始时。</summary>
    internal string? 验收()
    {
        // Repair goes first, so 校验 can rely on collections that the text left null.
        补全();
        return 校验();
    }

    /// <summary>没有版本信息的旧档：认证码作废，校验时重新签。</summary>
    internal virtual void 作废认证() { }

    /// <summary>北京时间换了日期。首次：这份存档头一回记下日期。</summary>
    internal virtual void 新的一天(string 今天, bool 首次) { }

    protected virtual void 重新签名() { }

    /// <summary>玩家改了这一块：重新签名，并让存档去写。</summary>
    public void 记下改动()
    {
        // Signed before the save is marked as changed, so the code already fits the new content
        // when it is written.
        重新签名();
        快捷_存档.标记数据变动();
    }

    /// <summary>已有认证码的必须对得上；没有的看结构，无误便签上。两种失败各有原因。</summary>
    protected static string? 查(bool 已迁移, Func<bool> 确保, string 损坏, string 无效) => 确保() ? null : 已迁移 ? 损坏 : 无效;
}
