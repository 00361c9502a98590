/*
 * Decides from the cached or freshly fetched document whether the running build must, may or need
 * not update. 重置静态状态 creates the document before the first scene, 刷新远程配置 fetches it, and 接受
 * decides whether the answer replaces the current one. The status is worked out on each read, so a
 * listener of 状态已更新 simply reads it again.
 */
using Ink;

namespace 青砚山;

/// <summary>有没有新版，非更新不可还是随玩家的意。</summary>
public static class 游戏更新配置服务
{
    static 远程文档<更新远程配置> 文档 = null!;
    static bool 已成功请求;

    /// <summary>又问过一次服务器，不论问到没有。</summary>
    public static event Action? 状态已更新;

    [BeforeFirstScene]
    static void 重置静态状态()
    {
        文档 = new("/game-config/app-update/android", "app_update_config_android_v1", 32 * 1024, "[游戏更新]");
        已成功请求 = false;
    }

    /// <summary>
    /// With latest 12 and minimum 10, build 12 has no update, build 11 an ordinary one and build 9
    /// a forced one; forceUpdate makes 11 forced too.
    /// </summary>
    public static 游戏更新状态 当前状态 =>
        文档.当前配置 is not { enabled: true } 最新 || 程序设置.构建号 >= 最新.latestVersionCode ? 游戏更新状态.无更新
        : 最新.forceUpdate || 程序设置.构建号 < 最新.minimumSupportedVersionCode ? 游戏更新状态.强制更新
        : 游戏更新状态.普通更新;

    public static int 当前配置修订号 => 文档.当前配置?.configRevision ?? 0;
    public static string 最新版本名称 => 文档.当前配置?.latestVersionName ?? "";
    public static string 更新内容 => 文档.当前配置?.updateContent ?? "";

    /// <summary>这次运行还没有问到过，就去问。</summary>
    public static void 确保初始化()
    {
        if (!已成功请求) 刷新远程配置();
    }

    public static void 刷新远程配置()
    {
        if (!文档.正在请求) 协程运行器.运行协程(文档.取回(接受, 问到了 =>
        {
            // The |= keeps an earlier success when a later refresh fails.
            已成功请求 |= 问到了;
            状态已更新?.Invoke();
        }));
    }

    /// <summary>修订号只进不退；同一号的内容不会变。</summary>
    static bool 接受(更新远程配置 新的)
    {
        if (文档.当前配置 is not { } 现有 || 新的.configRevision > 现有.configRevision) return true;
        if (新的.configRevision < 现有.configRevision) Log.Warning("[游戏更新] 已忽略低于本地缓存修订号的配置");
        else if (新的 != 现有) Log.Error("[游戏更新] 同一修订号配置内容不一致，已保留本地配置");
        return false;
    }

    public static void 前往更新()
    {
        if (当前状态 != 游戏更新状态.无更新 && !网址.打开(文档.当前配置!.tapTapUpdateUrl)) 告诉玩家.文本提示("更新链接暂不可用，请稍后重试");
    }
}
