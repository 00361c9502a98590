/*
 * Holds the state of one run and derives from it, in 情形, what the player faces. The methods for
 * cards, loot, exploring and leaving change these fields, and the next state follows from them
 * without a state variable to keep in step. 实例 is the run being played; a sweep works on an object
 * of its own that is not put there.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>一趟妖族圣地：走到哪里，袋里有什么，眼前有什么等着答复。只在内存里：关了游戏或者换了存档，这一趟连同储物袋就没有了。</summary>
public sealed partial class 妖族圣地副本系统
{
    /// <summary>正在走的一趟；不在圣地时为空。</summary>
    public static 妖族圣地副本系统? 实例 { get; private set; }

    public required 妖族圣地难度 圣地 { get; init; }
    public int 当前层数 { get; private set; } = 1;
    public int 当前层剩余探索次数 { get; internal set; } = 每层基础探索次数;
    public bool 当前层存在撤离点 { get; private set; }
    public bool 当前层存在下一层入口 { get; private set; }
    public bool 本次副本已进入神秘空间 { get; private set; }

    /// <summary>进来时就定下：每次选择多一项。</summary>
    public bool 四选一 { get; init; }
    public int 卡牌刷新次数 { get; internal set; }

    public List<副本奖励> 临时背包 { get; private set; } = [];
    public int 背包格子上限 { get; internal set; }
    public int 死亡额外可带出数量 { get; internal set; }

    public float 副本内物理伤害加成 { get; internal set; }
    public float 副本内法术伤害加成 { get; internal set; }
    public float 怪物物理防御降低百分比 { get; private set; }
    public float 怪物法术防御降低百分比 { get; private set; }

    // 眼前的事，同时至多一件

    public List<卡牌效果定义> 当前卡牌选项 { get; internal set; } = [];
    public 怪物事件数据? 当前怪物事件 { get; private set; }
    public List<神秘空间事件> 当前神秘空间选项 { get; private set; } = [];
    public List<副本奖励> 宝箱 { get; private set; } = [];
    /// <summary>走到守护者面前了：从此跑不了路，打倒它才出得去。</summary>
    public bool 终关页面已显示 { get; private set; }
    public bool 正在终关挑战 { get; private set; }
    public bool 守护者已倒下 { get; private set; }

    public bool 在最后一层 => 当前层数 >= 圣地.总层数;
    /// <summary>再探索这一次，就只剩守护者，撤离点也没有用了。</summary>
    public bool 只剩一看 => 在最后一层 && 当前层剩余探索次数 == 1;
    public int 可选数量 => 四选一 ? 4 : 3;

    /// <summary>
    /// The order decides: loot comes before cards, cards before a fight, and the guardian's fall
    /// counts after the chest is empty. With two pieces left and 守护者已倒下 set the answer is 开匣, then
    /// 凯旋 once they are gone.
    /// </summary>
    public 副本情形 情形 =>
        宝箱.Count > 0 ? 副本情形.开匣
        : 当前卡牌选项.Count > 0 ? 副本情形.选牌
        : 当前神秘空间选项.Count > 0 ? 副本情形.神秘空间
        : 当前怪物事件 is { } 怪 ? 怪.正在战斗 ? 副本情形.交战 : 副本情形.遇敌
        : 守护者已倒下 ? 副本情形.凯旋
        : 当前层剩余探索次数 > 0 ? 副本情形.探索
        : 在最后一层 ? 副本情形.终关 : 副本情形.层尽;

    /// <summary>
    /// 终关 is left out, so 撤离 is closed once the guardian alone remains.
    /// </summary>
    bool 空闲 => 情形 is 副本情形.探索 or 副本情形.层尽;

    [BeforeFirstScene]
    static void 重置()
    {
        结束();
        存档系统.已换另一份存档 += 结束;
    }

    static void 结束() => 实例 = null;
}
