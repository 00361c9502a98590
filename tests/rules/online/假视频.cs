/*
 * Counts advert requests and keeps the latest callback, so a test decides when and how the video
 * ends.
 */
namespace 青砚山.检查;

/// <summary>由检查来说看完了没有。</summary>
sealed class 假视频 : I广告服务
{
    public int 放过 { get; private set; }
    public Action<bool> 放完 { get; private set; } = _ => { };

    public void 请求广告(Action<bool> 放完) => (放过, this.放完) = (放过 + 1, 放完);
}
