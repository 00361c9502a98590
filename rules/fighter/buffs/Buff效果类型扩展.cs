/*
 * Sorts buff effects by whether they stack in 整数数值 and whether they harm the bearer; the harmful
 * test includes an enum range, so members placed between 中毒层数 and 致残 join it.
 */
namespace 青砚山;

public static class Buff效果类型扩展
{
    extension(Buff效果类型 类型)
    {
        public bool 是整数效果 => 类型 is Buff效果类型.物理攻击固定加成 or Buff效果类型.法术攻击固定加成
            or Buff效果类型.基础物理攻击叠乘层数
            or Buff效果类型.每经过一格附加中毒层数 or Buff效果类型.每经过一格附加灼烧层数
            or Buff效果类型.中毒层数 or Buff效果类型.灼烧层数;

        public bool 是减益效果 => 类型 is Buff效果类型.冻结
            or Buff效果类型.攻击降低百分比 or Buff效果类型.受物理伤害增加额外乘区
            or >= Buff效果类型.中毒层数 and <= Buff效果类型.致残;
    }
}
