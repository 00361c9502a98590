/*
 * Describes a card and the effect it has on a run. The two extra constructors put the number into
 * the text and wrap the effect: one passes 数目 along, the other also returns true for effects that
 * report no result.
 */
namespace 青砚山;

/// <summary>一张牌。图案是牌面图片的名字，同一路的牌共用一张。</summary>
/// <param name="数目">几件、几次或百分之几；同一路的牌，越大越好。</param>
/// <param name="应用">没能生效就是假。</param>
public sealed record 卡牌效果定义(int 卡牌ID, float 权重, string 图案, int 数目, string 描述, Func<妖族圣地副本系统, bool> 应用)
{
    /// <summary>这两张一选就走，选之前要问清楚。</summary>
    public const int 下一秘境 = 32, 传送阵 = 33;

    /// <param name="写着">数目写在 {0} 处。</param>
    public 卡牌效果定义(int 卡牌ID, float 权重, string 图案, int 数目, string 写着, Func<妖族圣地副本系统, int, bool> 应用)
        : this(卡牌ID, 权重, 图案, 数目, string.Format(写着, 数目), 趟 => 应用(趟, 数目)) { }

    /// <summary>只改这一趟的牌，总能生效。</summary>
    public 卡牌效果定义(int 卡牌ID, float 权重, string 图案, int 数目, string 写着, Action<妖族圣地副本系统, int> 应用)
        : this(卡牌ID, 权重, 图案, 数目, 写着, (趟, 数) =>
        {
            应用(趟, 数);
            return true;
        }) { }
}
