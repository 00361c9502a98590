/*
 * Sets out what the game asks of its server, mostly as coroutines that do nothing until they are
 * driven and hand their result to a callback. Callers go through the shared 当前, which can be
 * replaced as a whole.
 */
using Ink;

namespace 青砚山;

/// <summary>游戏服务器替账号做的事。每件是一段协程，做完回一次话；没有错误就是成了。</summary>
public interface 游戏服务器
{
    public static 游戏服务器 当前 { get; set; } = new 在线游戏服务器();

    /// <summary>服务器上的玩家编号，没有登录是零。</summary>
    int PlayerId { get; }

    /// <summary>
    /// The callback gets null on success, otherwise the text of the error.
    /// </summary>
    IEnumerator<Wait> 确保登录(Action<string?> 错误);

    // 云存档
    IEnumerator<Wait> 获取状态(Action<云存档响应?, string?> 回调);
    IEnumerator<Wait> 读取存档(Action<云存档响应?, string?> 回调);
    IEnumerator<Wait> 覆盖写入存档(string 存档Json, Action<云存档响应?, string?> 回调);
    void 确认已导入版本(int 版本);

    /// <summary>回话是成没成，和要告诉玩家的话。</summary>
    IEnumerator<Wait> 兑换(string 兑换码, Action<bool, string> 回调);

    /// <summary>把账号名下还没领的礼包和权益领回来。</summary>
    IEnumerator<Wait> 同步账号();

    IEnumerator<Wait> 注销(Action<string?> 错误);
}
