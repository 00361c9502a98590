/*
 * Casts one skill at a time from a hero at a dummy and checks the results that hang on the state
 * of the fight: damage, shield, layers, bonuses. The constructor loads the skill table before any
 * lookup, and 掉血 turns a cast into the life the dummy lost. The dummy has a million life and no
 * defence of its own, so tests that want other conditions set them first. 战场 takes the place of
 * the battle and records what a skill asks of it. xUnit builds a new instance for each case, so
 * buffs and wounds don't carry over.
 */
using static 青砚山.Buff效果类型;
using static 青砚山.伤害类型;

namespace 青砚山.检查;

/// <summary>要看当时情形的招式：血量、护盾、速度、层数，和正在打的这一场。</summary>
public class 招式特例检查
{
    sealed class 战场 : 战斗现场
    {
        public bool 当前敌人是否Boss { get; set; }
        public bool 仙品溢出连斩进行中 { get; set; }
        public long 溢出;
        public int 瞬移格数;
        /// <summary>
        /// Only the starting overflow is kept; the other three arguments are dropped, so these
        /// tests can't notice a change in them.
        /// </summary>
        public void 启动仙品溢出连斩(long 初始溢出伤害, float 每次降低比例, float 最低伤害系数, int 最大连斩次数) => 溢出 = 初始溢出伤害;
        public void 瞬移并触发经过格子固定(int 格子数) => 瞬移格数 = 格子数;
    }

    readonly 战场 现场 = new();
    readonly 战斗角色 角色;
    readonly 战斗角色 木桩 = new("木桩") { 最大生命 = 1_000_000, 当前生命 = 1_000_000 };

    public 招式特例检查()
    {
        技能表.技能载入();
        角色 = new("主角") { 物理攻击 = 1000, 法术攻击 = 1000, 最大生命 = 10_000, 当前生命 = 10_000, 现场 = 现场 };
    }

    void 释放(int 技能ID, int 等级) => 技能表.查找(技能ID)!.释放技能(角色, 木桩, 等级);

    /// <summary>
    /// Measures life only. Damage soaked up by the dummy's shield doesn't count, and a cast on a
    /// dummy with no life left gives 0.
    /// </summary>
    long 掉血(int 技能ID, int 等级)
    {
        long 原有 = 木桩.当前生命;
        释放(技能ID, 等级);
        return 原有 - 木桩.当前生命;
    }

    /// <summary>
    /// The hit is worth 1500. Against 700 life and 100 shield, 1500 - 100 - 700 leaves 700 to pass
    /// on; against 1500 life nothing is left. A boss or an already dead target passes on nothing.
    /// </summary>
    [Theory]
    [InlineData(700, 100, false, 700)]
    [InlineData(700, 100, true, 0)]
    [InlineData(1500, 0, false, 0)]
    [InlineData(2000, 0, false, 0)]
    [InlineData(0, 0, false, 0)]
    public void 神尊断浪把打死小怪多出的伤害留给下一个(long 生命, long 护盾, bool 首领, long 溢出)
    {
        (木桩.当前生命, 木桩.护盾, 现场.当前敌人是否Boss) = (生命, 护盾, 首领);
        释放(4001, 1);
        // The null shows that the skill took its hook off the hero again, so later hits don't
        // start another chain.
        Assert.Equal((溢出, null), (现场.溢出, 角色.造成伤害后));

        // While a chain is running the same skill must do no damage at all, even to a target with
        // 100 life.
        现场.仙品溢出连斩进行中 = true;
        木桩.当前生命 = 100;
        Assert.Equal(0, 掉血(4001, 1));
    }

    [Theory]
    [InlineData(1, 0.999f, 1, 0.14f)]
    [InlineData(20, 0, 1, 1.2f)]
    public void 天地游龙跳过的格子都有加成(int 等级, float 骰, int 至少, float 加成)
    {
        using var _ = new 剧本骰(骰);
        释放(4011, 等级);
        // At level 1 the jump is exactly one cell even on a roll of 0.999; at level 20 one to
        // three are allowed.
        Assert.InRange(现场.瞬移格数, 至少, 等级 == 1 ? 1 : 3);
        Assert.Equal((加成, 加成), ((float)角色.返回当前属性(属性.物理伤害加成百分比), (float)角色.返回当前属性(属性.法术伤害加成百分比)));
        // Each buff lasts for as many triggers as cells jumped.
        Assert.All(角色.Buff系统.Buff列表, buff => Assert.Equal(现场.瞬移格数, buff.剩余触发次数));

        角色.Buff系统.清空();
        // With no battle there are no cells to jump, so the cast must leave no buff behind.
        角色.现场 = null;
        释放(4011, 等级);
        Assert.Empty(角色.Buff系统.Buff列表);
    }

    [Fact]
    public void 神速头一次只加速_以后还打一下()
    {
        // The flag is used up by one cast: the first deals 0, the second 1000.
        角色.跳过下一次神速立即攻击 = true;
        Assert.Equal([0, 1000], new[] { 掉血(1077, 5), 掉血(1077, 5) });
        木桩.当前生命 = 0;
        释放(1077, 5);
        // Three casts, the last on a dead target, still leave a single buff, so recasting doesn't
        // stack it.
        Assert.Equal((125, 2), (角色.获取效果总加成(速度加成), 角色.Buff系统.Buff列表.Single().剩余触发次数));
    }

    [Theory]
    [InlineData(3007, 物理伤害, 1800)]
    [InlineData(3013, 法术伤害, 1800)]
    public void 偷天换日借来的穿透用完就还(int 技能ID, 伤害类型 类型, long 防御)
    {
        (木桩.物理防御, 木桩.法术防御) = (防御, 防御);
        (角色.物理穿透, 角色.法术穿透) = (100, 200);
        (角色.物理穿透百分比, 角色.法术穿透百分比, 角色.魔化物理穿透百分比, 角色.魔化法术穿透百分比) = (0.25f, 0.25f, 0.5f, 0.5f);
        角色.添加Buff(new() { BuffID = "野球拳", 效果类型 = 物理穿透百分比加成, 浮点数值 = 0.5f });
        角色.添加Buff(new() { BuffID = "凝露刺", 效果类型 = 法术穿透百分比加成, 浮点数值 = 0.5f });

        // 穿透 300 × (1 + 0.75 × 2) × (1 + 0.5 × 2)
        float 倍率 = 类型 == 物理伤害 ? 3 : 12;
        Assert.Equal((long)(倍率 * 700), 掉血(技能ID, 1));

        // A throw in the middle of the cast shows that the borrowed penetration is given back even
        // when the hit fails.
        木桩.受到伤害前 = () => throw new InvalidOperationException();
        Assert.Throws<InvalidOperationException>(() => 释放(技能ID, 1));
        Assert.Equal((100, 200), (角色.物理穿透, 角色.法术穿透));
    }

    /// <summary>
    /// Skill 3002 spends half the shield: 30,000 leaves 15,000 and adds 66,000 damage to the bare
    /// 22,000. At 80,000 it still spends half, but the gain stops at 110,000. Skill 4004 spends 70%
    /// and does nothing without a shield; 4010 spends it all.
    /// </summary>
    [Theory]
    [InlineData(3002, 10, 0, 22_000, 0)]
    [InlineData(3002, 10, 30_000, 88_000, 15_000)]
    [InlineData(3002, 10, 80_000, 132_000, 40_000)]
    [InlineData(4004, 10, 0, 0, 0)]
    [InlineData(4004, 10, 1000, 4000, 300)]
    [InlineData(4010, 15, 3000, 84_000, 0)]
    public void 护盾变成伤害(int 技能ID, int 等级, long 护盾, long 伤害, long 剩下)
    {
        角色.护盾 = 护盾;
        // Tuple items are evaluated left to right, so the cast happens before the shield is read.
        // Swapping the two would compare the old shield.
        Assert.Equal((伤害, 剩下), (掉血(技能ID, 等级), 角色.护盾));
    }

    [Fact]
    public void 剩一点血也能放飓土狂沙()
    {
        // One life is the lowest a living hero can have; the cast deals no damage here but still
        // puts 15 layers of each kind on the dummy.
        角色.当前生命 = 1;
        Assert.Equal(0, 掉血(4010, 1));
        Assert.Equal((1, 15, 15), (角色.当前生命, 木桩.获取Buff层数(灼烧层数), 木桩.获取Buff层数(中毒层数)));
    }

    /// <summary>
    /// A shield of 1000 gives 600 life, and a shield of 1 still gives 1 instead of rounding down to
    /// nothing. What the life gains, the shield loses.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(1000, 600)]
    public void 化险为夷把护盾换成生命(long 护盾, long 换来)
    {
        (角色.护盾, 角色.当前生命) = (护盾, 5000);
        释放(2025, 20);
        Assert.Equal((护盾 - 换来, 5000 + 换来), (角色.护盾, 角色.当前生命));
    }

    /// <summary>
    /// Both skills turn on a share of 10,000 life. For 3006, 2999 earns the bonus and exactly 3000
    /// doesn't; for 3018, 6100 earns 1.3 and exactly 6000 earns nothing.
    /// </summary>
    [Theory]
    [InlineData(3006, 5, 3000, 0)]
    [InlineData(3006, 5, 2999, 0.5f)]
    [InlineData(3018, 1, 6100, 1.3f)]
    [InlineData(3018, 1, 6000, 0)]
    [InlineData(3018, 1, 2000, 0.1f)]
    public void 血量决定加成(int 技能ID, int 等级, long 生命, float 加成)
    {
        角色.当前生命 = 生命;
        float 看到 = 0;
        // A buff may be gone once the hit has landed, so the sum is taken just before the damage
        // and again afterwards, and the larger counts.
        角色.造成伤害前 = () => 看到 = 角色.Buff系统.Buff列表.Sum(buff => buff.浮点数值);
        释放(技能ID, 等级);
        Assert.Equal(加成, Math.Max(看到, 角色.Buff系统.Buff列表.Sum(buff => buff.浮点数值)));
    }

    /// <summary>
    /// Level 9 keeps 60% of the burn (45 to 27, 5 to 3) and level 10 keeps 80%. With 45 layers the
    /// damage is 2% higher, 22,000 becoming 22,440; 5 layers add nothing.
    /// </summary>
    [Theory]
    [InlineData(9, 45, 22_440, 27)]
    [InlineData(10, 45, 23_460, 36)]
    [InlineData(9, 5, 22_000, 3)]
    public void 凰火焚天靠灼烧更重_再烧掉一些(int 等级, int 层数, long 伤害, int 剩下)
    {
        木桩.添加Buff(战斗Buff实例.灼烧(层数));
        Assert.Equal((伤害, 剩下), (掉血(3012, 等级), 木桩.获取Buff层数(灼烧层数)));
    }

    [Theory]
    [InlineData(3008, 物理伤害加成百分比, 9, 74, 0)]
    [InlineData(3008, 物理伤害加成百分比, 10, 150, 0.15f)]
    [InlineData(3014, 法术伤害加成百分比, 10, 150, 0.15f)]
    public void 横江断浪和万劫长风按怪物速度分段(int 技能ID, Buff效果类型 效果, int 等级, float 速度, float 加成)
    {
        木桩.速度 = 速度;
        释放(技能ID, 等级);
        Assert.Equal(加成, 角色.获取效果总加成(效果), 4);
    }

    [Theory]
    [InlineData(2001, 4, 0, 3600)]
    [InlineData(2001, 5, 0.149f, 6000)]
    [InlineData(2001, 15, 0.299f, 18_000)]
    [InlineData(2002, 10, 0.149f, 24_000)]
    [InlineData(2013, 5, 0.149f, 18_000)]
    [InlineData(2013, 20, 0.299f, 54_000)]
    public void 有的招式自带暴击(int 技能ID, int 等级, float 骰, long 伤害)
    {
        // The script holds one number, so every roll during the cast gets it. 0.149 and 0.299 lie
        // just under 0.15 and 0.30.
        using var _ = new 剧本骰(骰);
        Assert.Equal(伤害, 掉血(技能ID, 等级));
    }

    [Theory]
    [InlineData(1, 11_250)]
    [InlineData(20, 330_120)]
    public void 万道崩灭必定暴击_暴击率越高越重(int 等级, long 伤害)
    {
        // A roll of 0.999 would miss an ordinary 20% chance, so the expected damage needs a crit
        // that doesn't depend on the roll.
        using var _ = new 剧本骰(0.999f);
        (角色.物理暴击, 木桩.物理防御) = (0.2f, 500);
        Assert.Equal(伤害, 掉血(4002, 等级));
    }

    /// <summary>
    /// Both kinds start at 100 layers. 3016 takes one layer of burn and leaves the poison alone;
    /// 3017 takes two of poison and leaves the burn.
    /// </summary>
    [Theory]
    [InlineData(3016, 1, 99, 100)]
    [InlineData(3017, 1, 100, 98)]
    [InlineData(4006, 1, 158, 100)]
    [InlineData(4006, 20, 216, 100)]
    public void 说立刻触发的当场就烧就毒(int 技能ID, int 等级, int 灼烧, int 中毒)
    {
        木桩.添加Buff(战斗Buff实例.灼烧(100));
        木桩.添加Buff(战斗Buff实例.中毒(100));
        释放(技能ID, 等级);
        Assert.Equal((灼烧, 中毒), (木桩.获取Buff层数(灼烧层数), 木桩.获取Buff层数(中毒层数)));
    }

    [Fact]
    public void 纵云梯一次次加快怪物()
    {
        for (int 次 = 0; 次 < 3; 次++) 释放(2024, 20);
        Assert.Equal(25 + 3 * 25, 木桩.返回当前属性(属性.速度));
    }

    [Fact]
    public void 普化雷霆叠到顶就不再叠_升级后接着叠()
    {
        // 25 casts at level 9 stop at 20 layers. One cast at level 10 raises the cap and adds to
        // the old layers instead of starting over.
        for (int 次 = 0; 次 < 25; 次++) 释放(3004, 9);
        Assert.Equal(20, 角色.获取Buff层数(基础物理攻击叠乘层数));
        释放(3004, 10);
        Assert.Equal((21, 0.035f), (角色.获取Buff层数(基础物理攻击叠乘层数), 角色.获取效果总加成(基础物理攻击每层叠乘倍率)));
    }

    [Fact]
    public void 归歌每次普攻损血_连携完了就停()
    {
        释放(4005, 1);
        for (int 次 = 0; 次 < 4; 次++) 角色.普通攻击(木桩, 物理伤害, 允许套装追击: true);
        // Life falls by a tenth three times, 10,000 to 9000 to 8100 to 7290, so one of the four
        // attacks costs nothing. The null hook below shows that the effect has removed itself.
        Assert.Equal((7290, 1_000_000 - 3200 - 5400 - 7600 - 2000), (角色.当前生命, 木桩.当前生命));
        Assert.Null(角色.普通攻击后);
    }

    [Fact]
    public void 黑极领域越放攻击越低()
    {
        for (int 次 = 0; 次 < 5; 次++) 释放(4012, 1);
        // Each cast takes a tenth of the attack that is left: 1000 × 0.9 five times is 590.49,
        // read as 590.
        Assert.Equal((590, 590), (角色.返回当前核心属性(属性.物理攻击), 角色.返回当前核心属性(属性.法术攻击)));
        Assert.Equal(903_921, 木桩.当前生命);
    }

    [Fact]
    public void 灭世神雷的一部分留给后面的法术()
    {
        Assert.Equal(11_000, 掉血(4007, 1));
        // The first two spells gain 3300, which is 30% of the 11,000 just dealt; the third is back
        // to its plain 6300.
        Assert.Equal([9600, 9600, 6300], new[] { 掉血(1009, 1), 掉血(1009, 1), 掉血(1009, 1) });
    }

    [Fact]
    public void 普化雷霆灭把物攻换成法攻再生盾()
    {
        释放(4008, 20);
        // 3% of physical attack moves across, 30 of 1000, and the shield is 2.4 times the new
        // magic attack: 1030 × 2.4 = 2472.
        Assert.Equal((970, 1030, 2472), (角色.物理攻击, 角色.法术攻击, 角色.护盾));
        角色.物理攻击 = 0;
        释放(4008, 20);
        // With no physical attack left to move, magic attack stays put, and the second cast
        // doesn't pile a second shield on the first.
        Assert.Equal((1030, 2472), (角色.法术攻击, 角色.护盾));
    }

    [Fact]
    public void 太古玄寒看怪物冻没冻住()
    {
        Assert.Equal((5500, 60), (掉血(4009, 1), 木桩.获取Buff层数(中毒层数)));
        木桩.添加Buff(战斗Buff实例.冻结(3));
        // Freezing doubles 5500 to 11,000, and the poison stays at the 60 layers from the first
        // cast.
        Assert.Equal((11_000, 60), (掉血(4009, 1), 木桩.获取Buff层数(中毒层数)));
    }

    [Fact]
    public void 连击在目标倒下时停手()
    {
        木桩.当前生命 = 5000;
        int 次数 = 0;
        角色.造成伤害后 = _ => 次数++;
        释放(1002, 20);
        释放(2014, 20);
        // Two hits over both casts: once the target is down the remaining strikes are dropped, and
        // the second skill leaves no poison on it.
        Assert.Equal((2, 0), (次数, 木桩.获取Buff层数(中毒层数)));
    }

    [Fact]
    public void 大日奔雷掌至少给自己留一点血()
    {
        // Each cast costs 30% of current life: 10,000 to 7000 to 4900.
        foreach (long 剩下 in new[] { 7000L, 4900 })
        {
            释放(2002, 1);
            Assert.Equal(剩下, 角色.当前生命);
        }
        角色.当前生命 = 1;
        释放(2002, 1);
        Assert.Equal(1, 角色.当前生命);
    }

    [Fact]
    public void 溢出的吸血和治疗变成护盾()
    {
        角色.当前生命 = 9900;
        释放(3001, 20);
        // 100 of the healing fills the life bar and the other 1400 becomes shield. At full life
        // the next skill's 2000 goes wholly to shield.
        Assert.Equal((10_000, 1400), (角色.当前生命, 角色.护盾));
        释放(3011, 20);
        Assert.Equal(3400, 角色.护盾);
    }
}
