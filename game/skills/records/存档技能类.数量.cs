/*
 * Keeps a skill's count from leaving 0 to int.MaxValue as it changes, and repairs loaded values.
 */
namespace 青砚山;

public sealed partial class 存档技能类
{
    /// <summary>
    /// The sum is made in long, so the maximum plus 5 stays the maximum instead of wrapping; a
    /// negative increase counts as 0.
    /// </summary>
    public void 增加技能数量(int 增量) => 技能数量 = (int)Math.Min(int.MaxValue, (long)技能数量 + Math.Max(0, 增量));

    /// <summary>
    /// Taking 8 from 5 leaves 0 without any report, so a caller that needs the full amount must
    /// check first.
    /// </summary>
    public void 减少技能数量(int 减量) => 技能数量 = Math.Max(0, 技能数量 - Math.Max(0, 减量));

    public void 修正无效存档数据()
    {
        技能等级 = Math.Max(1, 技能等级);
        技能数量 = Math.Max(0, 技能数量);
    }
}
