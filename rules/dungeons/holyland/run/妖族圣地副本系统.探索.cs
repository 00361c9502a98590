/*
 * Drives the run through its layers. 探索 spends one look, draws an event by weight and leaves the
 * outcome in the fields that 情形 reads, so cards, fights and loot must be dealt with before the
 * next look. 走进下一秘境 resets the layer or, on the last one, leads to the guardian.
 */
using Ink;
using static 青砚山.妖族圣地副本配置;

namespace 青砚山;

/// <summary>一层层往下走，每层探索几次，每次遇上一件事。</summary>
public sealed partial class 妖族圣地副本系统
{
    /// <summary>花一次探索；遇上的事留在眼前，等玩家答复。</summary>
    public 妖族圣地事件类型 探索()
    {
        if (情形 != 副本情形.探索) throw new InvalidOperationException("当前层探索次数已耗尽。");
        // Taken off before the draw, because 抽取事件 reads the count after this look: on the last
        // look of the last layer it sees 0 and leaves out 撤离点.
        当前层剩余探索次数--;
        妖族圣地事件类型 事件 = 抽取事件();
        switch (事件)
        {
            case 妖族圣地事件类型.卡牌: 抽牌(); break;
            case 妖族圣地事件类型.怪物: 当前怪物事件 = new(权重随机工具.抽取一个(怪物类型权重)); break;
            case 妖族圣地事件类型.秘境宝箱: 发放秘境宝箱奖励(Dice.Rules.Int(1, 4)); break;
            case 妖族圣地事件类型.下一层入口: 当前层存在下一层入口 = true; break;
            case 妖族圣地事件类型.撤离点: 当前层存在撤离点 = true; break;
            case 妖族圣地事件类型.神秘空间: 进入神秘空间(); break;
        }
        return 事件;
    }

    /// <summary>已经有的不再遇上；最后一次探索之后只剩守护者，那时的撤离点也就没有用。</summary>
    妖族圣地事件类型 抽取事件() => 权重随机工具.抽取一个([.. 事件权重.Where(项 => 项.值 switch
    {
        妖族圣地事件类型.撤离点 => !当前层存在撤离点 && (!在最后一层 || 当前层剩余探索次数 > 0),
        妖族圣地事件类型.下一层入口 => !当前层存在下一层入口 && !在最后一层,
        妖族圣地事件类型.神秘空间 => !本次副本已进入神秘空间,
        _ => true,
    }).Select(项 => 项.值 == 妖族圣地事件类型.神秘空间 ? 项 with { 权重 = 项.权重 + VIP.获取神秘空间概率加成() + ((圣地.难度 - 1) * 0.05f) } : 项)]);

    /// <summary>探索完了，入口自己打开。</summary>
    public bool 可以进入下一层 => 情形 == 副本情形.层尽 || (当前层存在下一层入口 && 空闲);

    public bool 进入下一层()
    {
        if (!可以进入下一层) return false;
        走进下一秘境();
        return true;
    }

    /// <summary>最后一层再往下，就是守护者。</summary>
    internal void 走进下一秘境()
    {
        // Unlike 进入下一层, this does not ask 情形, so it also works while a hand of cards is laid out.
        if (在最后一层)
        {
            当前层剩余探索次数 = 0;
            终关页面已显示 = true;
            return;
        }
        当前层数++;
        当前层剩余探索次数 = 每层基础探索次数;
        当前层存在撤离点 = 当前层存在下一层入口 = false;
        Log.Info("已进入第 {0} 层。", 当前层数);
    }
}
