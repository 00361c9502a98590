/*
 * Tracks the authentication code of one module. 更新 only marks the code as stale, and the getter
 * computes it when needed, so many changes in a row cost one signature.
 */
namespace 青砚山;

/// <summary>存档里一个模块的认证：改动只作标记，认证码到读取或存盘时才计算。</summary>
/// <param name="结构">内容必须满足的规则；没有规则的模块不给。</param>
sealed class 模块认证(string 标签, Func<string> 认证内容, Func<bool>? 结构 = null, string? 初值 = "")
{
    bool 待更新;

    /// <summary>没有建立的是新记录或旧档，认证码从现有内容得来。</summary>
    public bool 已建立 { get; set; }

    public string? 认证码
    {
        get
        {
            if (待更新) 认证码 = 加密工具.计算内存数据认证码(标签, 认证内容());
            return field;
        }
        set
        {
            field = value;
            // Assigning a code, as when a save is read, cancels the pending mark.
            待更新 = false;
        }
    } = 初值;

    /// <summary>内容已合法改动，旧码作废。</summary>
    public void 更新() => 待更新 = true;

    /// <summary>
    /// While an update is pending, the stored code belongs to the earlier content and is not
    /// compared.
    /// </summary>
    public bool 匹配 => 待更新 || 加密工具.验证内存数据认证码(标签, 认证内容(), 认证码);

    public bool 有效 => 已建立 && 结构无误 && 匹配;

    bool 结构无误 => 结构?.Invoke() ?? true;

    /// <summary>已建立的须对得上；没有建立的，结构无误便签上。</summary>
    public bool 确保建立()
    {
        if (已建立) return 有效;
        if (!结构无误) return false;
        已建立 = true;
        更新();
        return true;
    }
}
