/*
 * Lists the outcomes that 抽取事件 draws and 探索 acts on.
 */
namespace 青砚山;

/// <summary>探索一次会遇上什么。</summary>
public enum 妖族圣地事件类型
{
    卡牌 = 0,
    怪物 = 1,
    秘境宝箱 = 2,
    撤离点 = 3,
    下一层入口 = 4,
    神秘空间 = 5,
}
