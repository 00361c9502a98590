namespace 青砚山;

/// <summary>读档时查看过的一个文件。</summary>
public sealed record 存档候选信息(string 文件名, bool 存在, bool 有效, string? 错误, long 文件大小, string 修改时间, 游戏数据? 数据);
