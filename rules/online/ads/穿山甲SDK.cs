/*
 * Boundary to the ad network: 配置 comes first and once, 启动 may be repeated until 已就绪, and only then
 * are videos loaded.
 */
namespace 青砚山;

/// <summary>手机上的广告网络；桌面上没有。任务失败时的异常说明原因。</summary>
public interface 穿山甲SDK
{
    public static 穿山甲SDK? 当前 { get; set; }

    bool 已就绪 { get; }
    string 版本 { get; }

    /// <summary>一次运行只能配置一次。网络状态、位置、应用列表、设备号、存储和通知，一概不许它碰。</summary>
    void 配置(广告远程配置 配置);
    Task 启动();

    /// <summary>竖屏的一段，看完奖励一份「游戏奖励」。</summary>
    Task<激励视频> 加载激励视频(string 广告位Id, string 用户Id);
}
