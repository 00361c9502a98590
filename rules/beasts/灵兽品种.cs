/*
 * Links a breed to its inborn skill by name; an unknown name throws.
 */
namespace 青砚山;

/// <summary>一种灵兽，和它生来就会的技能。名字也是图标的名字。</summary>
public sealed record 灵兽品种(string 名称, string 天生技能名称)
{
    public 灵兽技能基类 天生技能 => 灵兽技能名录.全部.First(技能 => 技能.技能名称 == 天生技能名称);
}
