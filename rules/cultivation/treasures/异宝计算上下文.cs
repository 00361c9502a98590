/*
 * A set of progress figures for treasure bonuses, with the test for quality conditions.
 */
namespace 青砚山;

/// <summary>玩家走到了哪一步：好些异宝按它加成。</summary>
public sealed record 异宝计算上下文
{
    public int 拥有异宝数 { get; init; }
    public int 已解锁技能数 { get; init; }
    /// <summary>各门技能满了几个十级，加在一起。</summary>
    public int 技能十级层数 { get; init; }
    public int 已突破关卡数 { get; init; }
    public int 上阵灵兽技能数 { get; init; }
    public IReadOnlyList<品质> 技能全满的品质 { get; init; } = [];

    /// <summary>
    /// Condition numbers run one ahead of quality numbers, so condition 3 asks for quality 2; 无
    /// never holds.
    /// </summary>
    public bool 满足条件(异宝条件类型 条件类型) => 条件类型 != 异宝条件类型.无 && 技能全满的品质.Contains((品质)((int)条件类型 - 1));
}
