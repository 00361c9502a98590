/*
 * Fixed description of one product; the shorter constructor is for plain items and sets the reward
 * type to 奖励.物品 with a group size of 1.
 */
namespace 青砚山;

/// <summary>一种商品：收什么、一组卖多少，一组有几个。</summary>
/// <param name="目标ID">物品或技能的编号；技能写零，是「技能品质」里随便一门。</param>
/// <param name="解锁关卡">通过了这一关才卖。</param>
public sealed record 商店商品模板(int 模板ID, 商店货币类型 货币类型, long 单价, 奖励 奖励类型, int 目标ID = 0, 品质 技能品质 = 品质.凡品, int 计价组数量 = 1, int 解锁关卡 = 0)
{
    public 商店商品模板(int 模板ID, 商店货币类型 货币类型, long 单价, int 物品ID, int 解锁关卡 = 0)
        : this(模板ID, 货币类型, 单价, 奖励.物品, 物品ID, 解锁关卡: 解锁关卡) { }

    /// <summary>
    /// Both tests are needed, since 目标ID is 0 by default for other reward types too.
    /// </summary>
    public bool 是随机技能 => 奖励类型 == 奖励.人物技能书 && 目标ID == 0;
}
