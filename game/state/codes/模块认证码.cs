/*
 * Caches one code and puts off signing: 更新 only marks it stale, and the next read of 值 signs the
 * content as it is then.
 */
namespace 青砚山;

/// <summary>存档里一个模块的认证码：内容改动后只作标记，读到或存盘时才计算。</summary>
sealed class 模块认证码(string 标签, Func<string> 认证内容, string? 初值 = "")
{
    string? _码 = 初值;
    bool _待更新;

    public string? 值
    {
        get
        {
            // Assigning through the property also clears the mark, so many changes between two
            // reads cost one signature.
            if (_待更新) 值 = 加密工具.计算内存数据认证码(标签, 认证内容());
            return _码;
        }
        set
        {
            _码 = value;
            _待更新 = false;
        }
    }

    /// <summary>内容已合法改动，旧码作废。</summary>
    public void 更新() => _待更新 = true;

    /// <summary>
    /// A stale code has nothing valid to compare with, so it counts as matching until it is
    /// recomputed.
    /// </summary>
    public bool 匹配 => _待更新 || 加密工具.验证内存数据认证码(标签, 认证内容(), _码);
}
