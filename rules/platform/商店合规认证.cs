/*
 * Starts and ends the compliance check, whose results arrive through 已回话.
 */
namespace 青砚山;

/// <summary>商店的实名和防沉迷认证。它自己会弹窗，同一个账号也可能回话不止一次。</summary>
public interface 商店合规认证
{
    /// <summary>结果码和说明，都在主线程上来。</summary>
    event Action<int, string>? 已回话;

    void 开始(string unionId);
    void 退出();
}
