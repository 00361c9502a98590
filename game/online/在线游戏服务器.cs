/*
 * Forwards the game's server requests to the static clients. Overwriting the save and redeeming a
 * code go through 做完, which runs them on the shared runner; the other coroutines are driven by
 * whoever asked for them.
 */
using Ink;

namespace 青砚山;

/// <summary>界面要服务器做的事，分给各个客户端。送出去的不因为界面关掉而中断。</summary>
sealed class 在线游戏服务器 : 游戏服务器
{
    public int PlayerId => 云存档Api客户端.PlayerId;

    public IEnumerator<Wait> 确保登录(Action<string?> 错误) => 云存档Api客户端.确保登录(错误);
    public IEnumerator<Wait> 获取状态(Action<云存档响应?, string?> 回调) => 云存档Api客户端.获取状态(回调);
    public IEnumerator<Wait> 读取存档(Action<云存档响应?, string?> 回调) => 云存档Api客户端.读取存档(回调);
    public IEnumerator<Wait> 覆盖写入存档(string 存档Json, Action<云存档响应?, string?> 回调) => 做完(云存档Api客户端.覆盖写入存档(存档Json, 回调));
    public void 确认已导入版本(int 版本) => 云存档Api客户端.确认已导入版本(版本);
    public IEnumerator<Wait> 兑换(string 兑换码, Action<bool, string> 回调) => 做完(自建CDK客户端.兑换(兑换码, 回调));

    public IEnumerator<Wait> 同步账号()
    {
        // Pending gifts are fetched first, and the entitlement sync starts only when that step has
        // ended.
        yield return Wait.For(自建CDK客户端.同步待领取());
        yield return Wait.For(账号权益客户端.同步());
    }

    public IEnumerator<Wait> 注销(Action<string?> 错误) => 云存档Api客户端.注销(错误);

    static IEnumerator<Wait> 做完(IEnumerator<Wait> 步骤)
    {
        // The work is a routine of its own and the caller merely waits for it, so stopping the
        // caller does not stop the request.
        yield return Wait.For(协程运行器.运行协程(步骤));
    }
}
