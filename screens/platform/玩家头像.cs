/*
 * Lays the account's picture over the default look, following 游戏账户状态 only while shown.
 */
using Ink;

namespace 青砚山;

/// <summary>商店账号的头像，下载来盖在平常的样子上面；没有或下载不了就不盖。</summary>
public sealed class 玩家头像 : Behaviour
{
    const double 超时秒数 = 15;

    string? 地址;

    protected override void OnShown()
    {
        游戏账户状态.数据变更 += 刷新头像;
        刷新头像();
    }

    protected override void OnHidden() => 游戏账户状态.数据变更 -= 刷新头像;

    void 刷新头像()
    {
        Image 图 = Node.Get<Image>()!;
        // A new address drops the old picture at once; the same address keeps it, so showing again
        // needs no second download.
        if (地址 != 游戏账户状态.头像地址) (地址, 图.Sprite) = (游戏账户状态.头像地址, null);
        // Stops a running download, which could otherwise finish late and put the earlier
        // account's picture back.
        StopRoutines();
        if (!string.IsNullOrEmpty(地址) && 图.Sprite == null) Run(加载头像(图, 地址));
    }

    static IEnumerator<Wait> 加载头像(Image 图, string 地址)
    {
        using var 请求 = new HttpRequest(HttpMethod.Get, 地址) { Timeout = 超时秒数, MaxBytes = 外来图片.最大图片字节数 }.Send();
        yield return Wait.Until(() => 请求.Done);
        if (请求.Succeeded) 图.Sprite = 外来图片.尝试创建图片("头像", 请求.Bytes);
        else Log.Warning("头像加载失败: {0}", 请求.Error);
    }
}
