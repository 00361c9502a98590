/*
 * Static shortcuts to 存档系统.实例; without an instance, marking does nothing and forced saving reports
 * false.
 */
namespace 青砚山;

/// <summary>各功能读写存档的入口。</summary>
public static class 快捷_存档
{
    /// <summary>现在这棵数据树；只在主场景运行时有。</summary>
    public static 游戏数据 存档 => 存档系统.实例!.数据!;

    /// <summary>没有数据树时是零。</summary>
    public static int 最高已通关大关卡 => 存档系统.实例?.数据?.最高已通关大关卡 ?? 0;

    public static void 标记数据变动() => 存档系统.实例?.标记数据变动();

    public static bool 强制保存() => 存档系统.实例?.强制保存() ?? false;
}
