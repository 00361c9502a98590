/*
 * Watches one enemy's poison, burn, freeze and weakening in the late update and compares them with
 * 上次. A changed label value goes through 更新; a rise also brings an effect out of the body. While
 * unwatched it returns early and 上次 stays, so the next watched frame shows the difference in one
 * go.
 */
using Ink;

namespace 青砚山;

/// <summary>敌人血条下面：中毒、灼烧几层，有没有冻住。变了就跳一下；加重了，敌人身上也看得见。</summary>
public sealed class 战斗状态条显示 : Behaviour
{
    (int 中毒, int 灼烧, bool 冻结, int 诅咒) 上次;

    public 敌人 敌人 { get; set; } = null!;
    public Text 中毒 { get; set; } = null!;
    public Text 灼烧 { get; set; } = null!;
    public Text 冻结 { get; set; } = null!;

    protected override void OnLateUpdate()
    {
        if (!Screen.Watched) return;
        战斗Buff系统 状态 = 敌人.数据.Buff系统;
        var 现在 = (中毒: 状态.获取层数(Buff效果类型.中毒层数), 灼烧: 状态.获取层数(Buff效果类型.灼烧层数), 冻结: 状态.获取效果总加成(Buff效果类型.冻结) > 0, 诅咒: 诅咒次数(状态));
        if (现在.中毒 != 上次.中毒) 更新(中毒, 现在.中毒 > 0, "毒 " + 数值显示工具.格式化(现在.中毒));
        if (现在.灼烧 != 上次.灼烧) 更新(灼烧, 现在.灼烧 > 0, "灼 " + 数值显示工具.格式化(现在.灼烧));
        if (现在.冻结 != 上次.冻结)
        {
            更新(冻结, 现在.冻结, "冻");
            敌人.结冰(现在.冻结);
        }
        if (现在.中毒 > 上次.中毒) 敌人.冒出("PoisonSmoke");
        if (现在.灼烧 > 上次.灼烧) 敌人.冒出("FireHit");
        if (现在.冻结 && !上次.冻结) 敌人.冒出("SnowBurst");
        // A falling sum stays silent, as when triggers are used up; going from 2 to 5 shows the
        // curse.
        if (现在.诅咒 > 上次.诅咒) 敌人.冒出("加身/诅咒");
        上次 = 现在;
    }

    /// <summary>致残、虚弱、迟缓还要跟着他多久。</summary>
    static int 诅咒次数(战斗Buff系统 状态)
    {
        int 次数 = 0;
        // 速度加成 counts just when negative, that is, as a slowdown.
        foreach (战斗Buff实例 减益 in 状态.Buff列表)
            if (减益.效果类型 is Buff效果类型.致残 or Buff效果类型.虚弱 || 减益 is { 效果类型: Buff效果类型.速度加成, 浮点数值: < 0 }) 次数 += 减益.剩余触发次数;
        return 次数;
    }

    static void 更新(Text 文本, bool 有, string 文)
    {
        Node 项 = 文本.Node.Parent!;
        项.Active = 有;
        if (!有) return;
        文本.Value = 文;
        项.Size = new(文本.PreferredSize(float.PositiveInfinity).X + 44, 项.Size.Y);
        项.GetOrAdd<跳动>().跳(0.18f, 1.14f);
    }
}
