/*
 * Keeps tutorial progress as plain values in a save block, without checks.
 */
namespace 青砚山;

/// <summary>新手引导走到哪里。</summary>
public sealed class 新手引导数据 : 存档块
{
    public int 引导版本 { get; set; }
    public int 当前步骤 { get; set; }
    public int 当前任务进度 { get; set; }
    public bool 当前步骤已达成 { get; set; }
    public bool 已完成 { get; set; }
}
