/*
 * Derives display names from tier, slot and enhancements done, storing nothing.
 */
namespace 青砚山;

public sealed partial class 装备实例
{
    public string 装备名称 => 装备名录.获取装备名称(当前等级, 类型);

    /// <summary>强化过的带上次数。</summary>
    public string 全名 => 已强化次数 > 0 ? $"{装备名称}+{已强化次数}" : 装备名称;
}
