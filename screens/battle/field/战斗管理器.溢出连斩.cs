/*
 * Turns surplus damage into a chain of strikes across successive enemies. 启动仙品溢出连斩 stores the
 * chain in 正在连斩, and OnFixedStep then deals one strike per step while both sides stand, or waits
 * while the enemy is falling. As long as the chain exists, 人物移动 keeps the hero from walking.
 */
using Ink;

namespace 青砚山;

/// <summary>一刀砍倒敌人，多出来的力气接着砍后面的，一个比一个轻。</summary>
public sealed partial class 战斗管理器
{
    const double 最久等待秒数 = 15;

    连斩? 正在连斩;

    sealed class 连斩
    {
        public required long 溢出伤害 { get; init; }
        public required float 每次降低 { get; init; }
        public required float 最低系数 { get; init; }
        public float 系数 { get; set; } = 1;
        public int 剩余次数 { get; set; }
        public double 等待秒数 { get; set; }

        public long 下一刀()
        {
            // The factor drops before the strike, so the first is already weaker: with surplus
            // 1000, drop 0.2 and floor 0.5, the strikes are 800, 600, 500 and 500 before 量化.
            系数 = Math.Max(最低系数, 系数 - 每次降低);
            (剩余次数, 等待秒数) = (剩余次数 - 1, 0);
            return 战斗数值.量化(溢出伤害 * (double)系数);
        }
    }

    public bool 仙品溢出连斩进行中 => 正在连斩 != null;

    public void 启动仙品溢出连斩(long 初始溢出伤害, float 每次降低比例, float 最低伤害系数, int 最大连斩次数)
    {
        if (初始溢出伤害 < 1 || 正在连斩 != null) return;
        正在连斩 = new()
        {
            溢出伤害 = 初始溢出伤害,
            每次降低 = Math.Clamp(每次降低比例, 0, 1),
            最低系数 = Math.Clamp(最低伤害系数, 0, 1),
            剩余次数 = Math.Max(1, 最大连斩次数),
        };
    }

    void 中断仙品溢出连斩() => 正在连斩 = null;

    protected override void OnFixedStep()
    {
        if (正在连斩 is not { } 斩) return;
        if (交战中) 砍下一刀(斩);
        else if (战斗已结束 || (斩.等待秒数 += Clock.FixedDelta) >= 最久等待秒数) 正在连斩 = null;
    }

    void 砍下一刀(连斩 斩)
    {
        战斗角色 主角 = 角色脚本.数据, 目标 = 敌人脚本.数据;
        long 伤害 = 斩.下一刀();
        long 溢出 = 目标.受到无视防御减伤伤害(伤害, 伤害类型.物理伤害, new(伤害, 伤害类型.物理伤害, 战斗伤害反馈来源.技能, 技能名称: "神尊断浪·极"));
        主角.造成伤害后?.Invoke(伤害);
        // The chain goes on only after a kill that leaves surplus. That new surplus is just a
        // test; the next strike is again worked out from the starting 溢出伤害.
        if (目标.当前生命 > 0 || 溢出 < 1 || 斩.剩余次数 < 1) 正在连斩 = null;
    }
}
