/*
 * Supplies the player group and store page, from the remote document when one is enabled and from
 * the 程序设置 defaults for the group otherwise. 确保初始化 fetches the document, and the opening methods
 * call it first so that a failed fetch gets another try. Listeners of 配置状态已更新 hear once after the
 * fetch is started and once when it ends.
 */
using Ink;

namespace 青砚山;

/// <summary>玩家群的号码和链接，商店里的页面。</summary>
public static class 社区配置服务
{
    static 远程文档<社区远程配置> 文档 = null!;
    static bool 已成功请求;

    /// <summary>开始问服务器，或者问完了。</summary>
    public static event Action? 配置状态已更新;

    [BeforeFirstScene]
    static void 重置静态状态()
    {
        文档 = new("/game-config/community/android", "community_config_android_v1", 16 * 1024, "[社区配置]");
        已成功请求 = false;
    }

    static 社区远程配置? 可用配置 => 文档.当前配置 is { enabled: true } 配置 ? 配置 : null;

    /// <summary>
    /// 检查内容 refuses an enabled document with a blank number, so the default serves when no usable
    /// document exists.
    /// </summary>
    static string 当前QQ群号 => 可用配置?.qqGroupNumber ?? 程序设置.默认QQ群号;

    /// <summary>没有群时为空，不必显示。</summary>
    public static string QQ群显示文本 => 当前QQ群号 == "" ? "" : $"QQ群：{当前QQ群号}\n(礼包在群公告)";

    /// <summary>每次运行问到一次为止。</summary>
    public static void 确保初始化()
    {
        // A failed fetch leaves 已成功请求 false, so the next call asks again.
        if (!隐私同意状态.已同意 || 文档.正在请求 || 已成功请求) return;
        协程运行器.运行协程(文档.取回(static _ => true, static 问到了 =>
        {
            已成功请求 = 问到了;
            配置状态已更新?.Invoke();
        }));
        配置状态已更新?.Invoke();
    }

    public static void 复制QQ群号()
    {
        Device.Current.Clipboard = 当前QQ群号;
        告诉玩家.文本提示("已复制QQ群号:" + 当前QQ群号);
    }

    public static void 打开QQ群()
    {
        确保初始化();
        网址.打开(可用配置?.qqGroupUrl ?? 程序设置.默认QQ群链接);
    }

    public static void 打开当前渠道()
    {
        确保初始化();
        // This link has no default: a null one makes 打开 return false, and the message then depends
        // on whether a fetch is running.
        if (!网址.打开(可用配置?.tapTapUrl)) 告诉玩家.文本提示(文档.正在请求 ? "渠道链接加载中，请稍后再试" : "渠道链接暂不可用，请稍后再试");
    }
}
