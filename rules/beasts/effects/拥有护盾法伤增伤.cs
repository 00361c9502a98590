/*
 * Switches the bonus on before a hit and off after it; |= keeps it on if the shield vanishes in
 * between.
 */
namespace 青砚山;

/// <summary>带着护盾出手，这一击的法术伤害更高。</summary>
public sealed record 拥有护盾法伤增伤(float 增伤比例) : 技能效果接口
{
    public void 应用效果(战斗角色 我方)
    {
        var 加成 = new 临时加成(增伤比例, 数值 => 我方.法术伤害加成百分比 += 数值);
        我方.造成伤害前 += () => 加成.生效 |= 我方.护盾 > 0;
        我方.造成伤害后 += _ => 加成.生效 = false;
    }
}
