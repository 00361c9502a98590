/*
 * Names the states of a run, which 妖族圣地副本系统.情形 derives from the run's fields whenever it is read.
 */
namespace 青砚山;

/// <summary>这一趟眼前是什么：玩家能做什么、界面显示什么，都从这里来。</summary>
public enum 副本情形
{
    探索,
    选牌,
    遇敌,
    交战,
    开匣,
    神秘空间,
    /// <summary>这一层探索完了，该往下走。</summary>
    层尽,
    /// <summary>最后一层探索完了，只剩守护者。</summary>
    终关,
    /// <summary>守护者已倒下，匣也收好了，只等结算。</summary>
    凯旋,
}
