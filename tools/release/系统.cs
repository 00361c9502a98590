/*
 * Lists the release targets, pairing a file-name label with the .NET runtime identifier whose
 * prefix alone decides the platform tests.
 */
namespace 青砚山.发行;

/// <summary>玩家用的一种电脑。</summary>
/// <param name="名称">写在发行包的文件名里。</param>
/// <param name="标识">.NET 怎样称呼它。</param>
public sealed record 系统(string 名称, string 标识)
{
    public static IReadOnlyList<系统> 全部 { get; } = [new("windows", "win-x64"), new("macos-arm64", "osx-arm64"), new("macos-x64", "osx-x64"), new("linux", "linux-x64")];

    public bool 是Windows => 标识.StartsWith("win-");
    public bool 是Mac => 标识.StartsWith("osx-");
}
