/*
 * Lists the answers to an encounter, as taken by 处理怪物事件.
 */
namespace 青砚山;

/// <summary>遇上猎妖人怎么办。</summary>
public enum 怪物事件操作
{
    迎战 = 0,
    逃跑 = 1,
    贿赂 = 2,
    机智的逃跑 = 3,
}
