/*
 * Accepts a link when it is an absolute https address with a host, and hands the parsed, escaped
 * form to the device to open.
 */
using System.Diagnostics.CodeAnalysis;
using Ink;

namespace 青砚山;

/// <summary>别处来的网址：只有 https 的才交给浏览器。</summary>
public static class 网址
{
    public static bool 是Https链接([NotNullWhen(true)] string? 文本) =>
        Uri.TryCreate(文本, UriKind.Absolute, out Uri? 地址) && 地址.Scheme == Uri.UriSchemeHttps && 地址.Host != "";

    public static bool 打开(string? 链接)
    {
        if (!是Https链接(链接)) return false;
        Device.Current.Open(new Uri(链接).AbsoluteUri);
        return true;
    }
}
