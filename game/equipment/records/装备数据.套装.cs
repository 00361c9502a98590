/*
 * Picks the equipment list for a set index.
 */
namespace 青砚山;

public sealed partial class 装备数据
{
    /// <summary>
    /// Falls back to the first set when the chosen one is null.
    /// </summary>
    public List<装备实例?> 获取当前套装备() => 获取套装备(当前使用的装备套索引) ?? 各部位装备;

    /// <summary>0 以外只有 1 和 2，别的都作 0。</summary>
    public List<装备实例?>? 获取套装备(int 套索引) => 套索引 switch
    {
        1 => 各部位装备2,
        2 => 各部位装备3,
        _ => 各部位装备,
    };

    public void 确保装备保留设置() => (保留设置 ??= new()).确保默认值();
}
