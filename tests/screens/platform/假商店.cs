/*
 * Serves as login service and age check in one object, so 经过 shows the order of calls across both.
 * 说 delivers a check result on the calling thread.
 */
namespace 青砚山.检查;

/// <summary>手机上的商店：登录着谁、认证怎么说，由检查来定。</summary>
sealed class 假商店 : 渠道登录服务, 商店合规认证
{
    public Tap账号? 登录着 { get; set; }
    public List<string> 经过 { get; } = [];
    public 商店合规认证 合规 => this;
    public event Action<int, string>? 已回话;

    public Task<Tap账号?> 获取当前账号() => Task.FromResult(登录着);
    /// <summary>
    /// With nobody signed in, the login fails instead of returning null, as when the player closes
    /// the window.
    /// </summary>
    public Task<Tap账号?> 登录() => 登录着 != null ? Task.FromResult<Tap账号?>(登录着) : Task.FromException<Tap账号?>(new InvalidOperationException("玩家关掉了登录窗口"));
    public void 退出登录() => 经过.Add("退出登录");
    public void 开始(string unionId) => 经过.Add("认证" + unionId);
    public void 退出() => 经过.Add("退出认证");

    public void 说(int 结果) => 已回话?.Invoke(结果, "");
}
