namespace 青砚山;

/// <summary>名称写进诊断信息。</summary>
public enum 存档加载状态
{
    未开始 = 0,
    已加载 = 1,
    已创建新档 = 2,
    等待选择备份 = 3,
    /// <summary>没有可用的存档，或账号变了：什么也不读不写。</summary>
    失败锁定 = 4,
}
