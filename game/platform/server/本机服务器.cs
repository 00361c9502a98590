/*
 * Holds the base address that marks a request as one for the in-process server.
 */
using Ink;

namespace 青砚山;

/// <summary>住在程序里的游戏服务器。</summary>
public static class 本机服务器
{
    public const string 地址 = "https://qingyanshan.localhost";
}
