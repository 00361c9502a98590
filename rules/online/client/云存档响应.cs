/*
 * One record serves the status, read and write answers. Fields an answer leaves out keep their
 * defaults, so false or 0 can also mean that nothing was said about them.
 */
using System.Text.Json.Nodes;

namespace 青砚山;

/// <summary>云端那份存档的情形，和今天还能读写几次。字段名是服务器的。</summary>
public sealed record 云存档响应
{
    public bool exists { get; init; }
    public int server_revision { get; init; }
    public string? updated_at { get; init; }
    public int remaining_cloud_save_ops { get; init; }
    public int max_daily_cloud_save_ops { get; init; }
    public string? reset_at { get; init; }

    /// <summary>只有读取时才有。</summary>
    public JsonObject? save_data { get; init; }

    // 只有写入时才有：写成了没有，是不是照要求覆盖的。
    public bool ok { get; init; }
    public bool forced { get; init; }

    /// <summary>写入的答复不提 exists：写成了当然就有。</summary>
    public bool 云端有 => exists || ok;
}
