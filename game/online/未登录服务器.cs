/*
 * Answers server requests without any network. Those that need an account fail with one shared
 * message, while 同步账号 and 注销 finish without an error.
 */
using Ink;

namespace 青砚山;

/// <summary>没有联网服务时的回答：先登录。</summary>
sealed class 未登录服务器 : 游戏服务器
{
    const string 请先登录 = "请先完成 Tap 登录";

    public int PlayerId => 0;

    public IEnumerator<Wait> 确保登录(Action<string?> 错误) => 回答(() => 错误(请先登录));
    public IEnumerator<Wait> 获取状态(Action<云存档响应?, string?> 回调) => 回答(() => 回调(null, 请先登录));
    public IEnumerator<Wait> 读取存档(Action<云存档响应?, string?> 回调) => 回答(() => 回调(null, 请先登录));
    public IEnumerator<Wait> 覆盖写入存档(string 存档Json, Action<云存档响应?, string?> 回调) => 回答(() => 回调(null, 请先登录));
    public void 确认已导入版本(int 版本) { }
    public IEnumerator<Wait> 兑换(string 兑换码, Action<bool, string> 回调) => 回答(() => 回调(false, 请先登录));
    public IEnumerator<Wait> 同步账号() => 回答(() => { });
    /// <summary>
    /// Null is the success answer, so a caller signing off is not held up by the missing login.
    /// </summary>
    public IEnumerator<Wait> 注销(Action<string?> 错误) => 回答(() => 错误(null));

    static IEnumerator<Wait> 回答(Action 回话)
    {
        // The frame's wait keeps the callback out of the coroutine's first step, so callers see an
        // answer that comes later, as from a network.
        yield return Wait.NextFrame;
        回话();
    }
}
