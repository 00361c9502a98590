namespace 青砚山;

public sealed partial class 游戏数据
{
    /// <summary>服务器给的，或者自己升满 VIP 得来的。</summary>
    public bool 永久免广告 => 本地VIP永久免广告已解锁 || (永久免广告已同步 && 永久免广告已启用);
}
