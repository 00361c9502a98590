/*
 * Says what a product costs; the switches in 商店系统 treat any value but the first two as 广告积分.
 */
namespace 青砚山;

/// <summary>商店收什么。</summary>
public enum 商店货币类型
{
    妖晶 = 0,
    内力精华 = 1,
    广告积分 = 2,
}
