/*
 * Stands in for the HYKB SDK, recording calls and raising its events from a pool thread; 说 waits
 * until the listeners have returned.
 */
namespace 青砚山.检查;

/// <summary>手机上的好游快爆：谁登录着、年龄段怎么答，由检查来定。</summary>
sealed class 假快爆 : 好游快爆SDK
{
    public 快爆用户? 当前用户 { get; set; }
    public Func<int> 年龄段 { get; set; } = static () => 18;
    public List<string> 经过 { get; } = [];
    public event Action<快爆回话>? 已回话;

    public void 初始化(string 游戏ID) => 说(new(快爆事.初始化成功));
    public void 登录() => 经过.Add("登录");
    public void 注销() => 经过.Add("注销");
    public void 切换账号() => 经过.Add("切换账号");
    public Task<int> 读取年龄段() => Task.FromResult(年龄段());
    public void 释放() => 经过.Add("释放");

    /// <summary>
    /// 当前用户 is assigned while the message is being built, so listeners already find the new user
    /// there.
    /// </summary>
    public void 登录着(string 用户ID) => 说(new(快爆事.登录成功, 用户: 当前用户 = new(用户ID, "昵称" + 用户ID, "令牌" + 用户ID)));

    /// <summary>总是从别的线程来。</summary>
    public void 说(快爆回话 一句) => Task.Run(() => 已回话?.Invoke(一句)).Wait();
}
