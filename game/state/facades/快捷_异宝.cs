/*
 * Gives the loaded save's 异宝 data, or null while there is none.
 */
namespace 青砚山;

/// <summary>收集到的异宝。</summary>
public static partial class 快捷_异宝
{
    public static 异宝数据? 当前数据 => 存档系统.实例?.数据?.异宝;
}
