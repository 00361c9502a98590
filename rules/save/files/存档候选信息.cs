namespace 青砚山;

/// <summary>读档时查看过的一个文件。</summary>
public sealed record 存档候选信息(string 文件名, bool 存在, bool 有效, string? 错误, long 文件大小, string 修改时间, 游戏数据? 数据)
{
    /// <summary>不是备份，是换进别的存档时收起的进度。</summary>
    public bool 是收起的 => 存档文件名.两种.Any(组 => 文件名 == 组.收起的);
}
