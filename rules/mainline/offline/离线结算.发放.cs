/*
 * Turns computed income into what the player holds. 应用离线收益波动 varies the amounts and 生成装备 expands
 * the equipment counts into pieces over several frames. 发放 then runs inside the save transaction,
 * pays everything, and either counts a quick settlement or restarts the clock.
 */
using Ink;

namespace 青砚山;

/// <summary>离线收益怎样变成玩家手里的东西。</summary>
public partial class 离线结算
{
    const int 每帧件数 = 100;

    /// <summary>上下一成，装备的件数不变。</summary>
    static 奖励数据 应用离线收益波动(奖励数据 一份, Dice 骰子)
    {
        if (一份.奖励类型 == 奖励.装备) return 一份;
        float 倍率 = 骰子.Float(0.9f, 1.1f);
        // Items stay whole and at least 1: one item at 0.9 rounds back to 1. The cast to double
        // keeps large currency amounts from being cut to float precision.
        return 一份 with { 数量 = 一份.奖励类型 == 奖励.物品 ? Math.Max(1, 取偶(倍率 * 一份.数量)) : 战斗数值.量化((double)倍率 * 一份.数量) };
    }

    /// <summary>一天的装备有两万多件，每帧只造一批。</summary>
    static IEnumerator<Wait> 生成装备(int 关卡, List<奖励数据> 收益, Dice 骰子, List<装备实例> 装备)
    {
        装备品质[] 待生成品质 = [.. 收益.Where(一份 => 一份.奖励类型 == 奖励.装备).SelectMany(一份 => Enumerable.Repeat((装备品质)一份.ID, (int)一份.数量))];
        for (int i = 待生成品质.Length - 1; i > 0; i--)
        {
            int j = 骰子.Int(0, i + 1);
            (待生成品质[i], 待生成品质[j]) = (待生成品质[j], 待生成品质[i]);
        }
        foreach (装备品质[] 一批 in 待生成品质.Chunk(每帧件数))
        {
            // Dice.Rules is shared, so the seeded dice replace it only while a batch is built and
            // are taken out before the yield, when other code may draw.
            Dice 平时 = Dice.Rules;
            Dice.Rules = 骰子;
            try
            {
                装备.AddRange(一批.Select(品质 => 装备生成器.生成指定品质掉落装备(关卡, 品质)));
            }
            finally
            {
                Dice.Rules = 平时;
            }
            yield return Wait.NextFrame;
        }
    }

    /// <summary>返回玩家实得：装不下的装备已经折成铜币和强化石。</summary>
    List<奖励数据> 发放(List<奖励数据> 收益, List<装备实例> 装备, long 指定离线结算秒数, long 当前时间)
    {
        List<奖励数据> 所得 = 收益.FindAll(一份 => 一份.奖励类型 != 奖励.装备);
        奖励发放.发放(所得);
        // Merged after 发放 has run, so the proceeds returned here are not passed to it as well.
        所得.合并奖励(奖励发放.发放装备(装备, out 顺手分解));

        if (指定离线结算秒数 > 0) 记一次快速挂机();
        else 重新起算(当前时间);
        快捷_存档.标记数据变动();
        Log.Info("离线收益结算: {0}，分解装备{1}件", string.Join("，", 所得), 顺手分解.分解数量);
        return 所得;
    }

    static void 记一次快速挂机()
    {
        // Checked again because frames have passed since the request was accepted.
        if (剩余快速挂机次数 <= 0) throw new InvalidOperationException("今日两小时离线收益领取状态提交失败");
        快捷_存档.存档.通用.今日离线收益广告次数++;
    }

    List<奖励数据> 重新起算(long 当前时间)
    {
        通用数据基类 通用 = 快捷_存档.存档.通用;
        if (选定离线关卡 > 0) 通用.离线关卡 = 选定离线关卡;
        通用.离线关卡开始时间戳 = 当前时间;
        return [];
    }
}
