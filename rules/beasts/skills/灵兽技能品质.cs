/*
 * Numbers the beast skill grades from 0 to 2.
 */
namespace 青砚山;

/// <summary>灵兽技能的三等，名字里叫初、高、超。</summary>
public enum 灵兽技能品质
{
    低级 = 0,
    高级 = 1,
    超级 = 2,
}
