/*
 * Checks when a skill fires as its owner steps on it, how its description and values depend on
 * level, and how a character's slots are filled. 试招 stands in for a real skill and only counts its
 * releases, which lets the test tell a release from a mere preparation.
 */
namespace 青砚山.检查;

public class 技能触发检查
{
    /// <summary>
    /// The unlocks are given with level 10 before level 5, so the description has to sort them
    /// itself.
    /// </summary>
    sealed class 试招(int 技能ID, bool 二次触发 = false) : 技能基类(技能ID, (10, "打击次数+1"), (5, "倍率+50%"))
    {
        public int 释放次数;
        public override bool 是否二次触发生效 => 二次触发;
        public override string 获取基础描述(int 等级) => $"造成{等级}点伤害。";
        public override void 释放技能(战斗角色 角色, 战斗角色 目标, int 技能等级) => 释放次数++;
    }

    /// <summary>放：释放；备：准备；空：还在数次数。</summary>
    [Theory]
    [InlineData(1001, 1, false, "放放放放")]
    [InlineData(2001, 19, false, "放空放空放")]
    [InlineData(2001, 20, false, "放放放")]
    [InlineData(3001, 14, false, "放空空放空空放")]
    [InlineData(3001, 15, false, "放空放")]
    [InlineData(3009, 1, true, "备放空空备放空空备放")]
    [InlineData(3009, 20, true, "备放备放")]
    [InlineData(4001, -1, false, "放空空空放")]
    [InlineData(4001, 10, false, "放空空放")]
    [InlineData(4001, 25, false, "放放")]
    public void 踩几次释放一次(int 技能ID, int 等级, bool 二次触发, string 经过)
    {
        var 招 = new 试招(技能ID, 二次触发);
        var 技能 = new 战斗技能实例(招, 等级);
        var 双方 = new 战斗角色("甲");
        // Both 放 and 备 must return true, but only 放 may raise the release count. The forecast is
        // taken before the step and has to match the progress after it.
        foreach (char 一踩 in 经过)
        {
            (int 原次数, float 预计) = (招.释放次数, 技能.预计算踩格后进度());
            Assert.Equal(一踩 != '空', 技能.尝试触发(双方, 双方));
            Assert.Equal(一踩 == '放', 招.释放次数 > 原次数);
            if (技能.最大冷却 > 0) Assert.Equal(技能.获取当前进度(), 预计);
        }
    }

    [Fact]
    public void 完整描述把解锁和间隔按等级排好() => Assert.Equal(
        """
        造成15点伤害。

        【已解锁】
        倍率+50%

        【已解锁】
        打击次数+1
        技能间隔-1

        【已解锁】
        技能间隔-1

        【20级解锁】
        技能间隔-1

        """, new 试招(4001).获取完整技能描述(15));

    [Fact]
    public void 五以内的数字写成汉字() =>
        Assert.Equal("0 一 五 6", string.Join(' ', new[] { 0, 1, 5, 6 }.Select(技能基类.获取中文数字)));

    /// <summary>
    /// Level 10 gives 1.8 + 9 × 0.3 + 0.5 = 5. Level 20 adds 10 × 0.5 and 1 to reach 11, and level
    /// 30 stays there.
    /// </summary>
    [Theory]
    [InlineData(0, 1.8f)]
    [InlineData(9, 4.2f)]
    [InlineData(10, 5)]
    [InlineData(20, 11)]
    [InlineData(30, 11)]
    public void 数值按等级成长(int 等级, float 倍率) => Assert.Equal(倍率, new 技能成长(1.8, 0.3, 0.5, (10, 0.5), (20, 1))[等级]);

    [Fact]
    public void 主角带上拥有的技能_没有的留成空格()
    {
        技能表.技能载入();
        var 主角 = new 战斗角色("主角");
        // The third entry lands in slot 3 but the fifth in slot 6, as slot 5 is not filled from
        // this array. 1002 and 1077 are not owned, so their slots stay null.
        主角.初始化战斗技能(new() { 已拥有 = [new(1001, 7, 0), new(2001, 3, 0)] }, [0, 0, 2001, 0, 1001, 1002, 0, 0], [1077]);

        Assert.Equal((1001, 7), (主角.获取格子技能(6)!.技能配置.技能ID, 主角.获取格子技能(6)!.技能等级));
        Assert.Equal(2001, 主角.获取格子技能(3)!.技能配置.技能ID);
        Assert.All([-1, 0, 1, 5, 7, 9, 10], 格 => Assert.Null(主角.获取格子技能(格)));
        // Eight ordinary entries less the two filled ones; the unowned 1002 counts as free.
        Assert.Equal(6, 主角.获取普通技能空位数量());
    }
}
