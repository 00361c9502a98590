/*
 * Defines the header shared by the remote documents and checks it before the derived record's own
 * content.
 */
namespace 青砚山;

/// <summary>远程文档共有的头。字段名是服务器的。</summary>
public abstract record 远程配置
{
    public int schemaVersion { get; init; }
    public int configRevision { get; init; }
    public string? platform { get; init; }
    public string? packageName { get; init; }
    public string? updatedAt { get; init; }

    /// <summary>其余各项哪里不对；都对就是空。</summary>
    protected abstract string? 检查内容();

    /// <summary>
    /// Null means valid. 检查内容 is reached only with schema 1, a positive revision and this game's
    /// package, so derived checks need not repeat that.
    /// </summary>
    public string? 检查() =>
        schemaVersion != 1 || configRevision <= 0 ? "配置版本无效"
        : platform != "android" || packageName != 程序设置.包名 ? "平台或包名不匹配"
        : 检查内容();
}
