/*
 * Describes the second channel's SDK, whose login calls return nothing and answer through 已回话. 当前
 * may be null, so callers must test it.
 */
namespace 青砚山;

/// <summary>好游快爆的登录和防沉迷；桌面上没有。</summary>
public interface 好游快爆SDK
{
    public static 好游快爆SDK? 当前 { get; set; }

    快爆用户? 当前用户 { get; }

    /// <summary>可能在任何线程上来。</summary>
    event Action<快爆回话>? 已回话;

    void 初始化(string 游戏ID);
    void 登录();
    void 注销();
    void 切换账号();

    /// <summary>0、8、16 或 18。</summary>
    Task<int> 读取年龄段();
    void 释放();
}
