/*
 * Checks the bonuses, upgrades and group breakthroughs of meridians, and what they cost in souls.
 * Every ten levels a whole group must break through before any of its members can go on. Tests set
 * levels with 设组等级 and souls with 放命魂, act through 经脉升级系统 and compare what is left. Failed saves
 * must leave souls, levels and breakthroughs as they were.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 经脉检查 : IDisposable
{
    readonly 存档环境 环境 = new();

    public 经脉检查() => 环境.启动();

    public void Dispose() => 环境.Dispose();

    static 经脉升级配置 经脉(int 编号) => 经脉升级系统.获取经脉配置(编号)!;

    static void 放命魂(int 每色)
    {
        for (int 命魂 = 物品编号.白色命魂; 命魂 <= 物品编号.红色命魂; 命魂++) 快捷_物品.添加物品(命魂, 每色);
    }

    static void 设组等级(int 组, int 等级)
    {
        经脉数据 数据 = 快捷_存档.存档.经脉;
        // Replaces the entries of this group only and keeps the others; the code is then made
        // again to match.
        数据.已拥有 = [.. 数据.已拥有.Where(项 => 经脉升级系统.获取经脉组索引(项.ID) != 组), .. 经脉升级系统.获取组内经脉(组).Select(项 => new 存档经脉类 { ID = 项.ID, 等级 = 等级 })];
        数据.更新集合认证码();
    }

    static int[] 各等级(int 组) => [.. 经脉升级系统.获取组内经脉(组).Select(项 => 经脉升级系统.获取经脉等级(项.ID))];

    [Theory]
    [InlineData(1, 10, 0, 100, "100")]
    [InlineData(1, 11, 1, 420, "420")]
    [InlineData(1, 100, 10, 22000, "22000")]
    [InlineData(12, 100, 10, 330000, "330000")]
    [InlineData(3, 20, 2, 1.2, "120%")]
    [InlineData(11, 11, 0, 0.06, "6%")]
    public void 等级和突破一起加属性(int 编号, int 等级, int 突破, double 加成, string 写法)
    {
        float 得 = 经脉(编号).计算累计属性加成(等级, 突破);
        // The tolerance grows with the value, since the result is a float: 420 allows 0.0042.
        Assert.Equal(加成, 得, 加成 * 1e-5);
        Assert.Equal(写法, 经脉(编号).格式化属性值(得));
    }

    [Fact]
    public void 打通的经脉算进主角属性()
    {
        设组等级(0, 10);
        快捷_存档.存档.经脉.第一组已突破次数 = 1;

        Dictionary<属性列表, double> 来源 = 战斗角色.获取养成属性来源汇总()["经脉"];
        Assert.Equal(8, 来源.Count);
        Assert.Equal(400, 来源[属性列表.物理攻击]);
    }

    [Fact]
    public void 满十级要等整组突破()
    {
        设组等级(0, 10);
        // Level 21 is past two stages of ten, so two breakthroughs are expected although none was
        // recorded.
        设组等级(1, 21);
        // One member at 9 holds back the whole group, even though the other seven are full.
        快捷_存档.存档.经脉.已拥有.Find(项 => 项.ID == 8)!.等级 = 9;
        放命魂(130);

        Assert.False(经脉升级系统.尝试升级经脉(经脉(1), out string 提示));
        Assert.Equal("当前阶段尚未突破，需要先完成第 1 次整组突破", 提示);
        Assert.False(经脉升级系统.尝试突破组(0, out 提示));
        Assert.Equal("需要组内所有经脉达到当前阶段上限", 提示);

        // 阳跷脉不用白、蓝两色；突破六色都要。
        Assert.True(经脉升级系统.尝试升级经脉(经脉(8), out 提示));
        Assert.Equal("阳跷脉升级成功，当前等级 10", 提示);
        // The upgrade takes 10 green souls and no white ones; the breakthrough then takes 100 of
        // each, leaving 30 and 20.
        Assert.Equal((130, 120), (快捷_物品.获取物品数量(物品编号.白色命魂), 快捷_物品.获取物品数量(物品编号.绿色命魂)));
        Assert.True(经脉升级系统.尝试突破组(0, out _));
        Assert.Equal((30, 20), (快捷_物品.获取物品数量(物品编号.白色命魂), 快捷_物品.获取物品数量(物品编号.绿色命魂)));
        Assert.True(经脉升级系统.尝试升级经脉(经脉(1), out _));
        Assert.Equal(11, 经脉升级系统.获取经脉等级(1));

        // 没有记下的突破，从等级看得出来。
        Assert.Equal((1, 2), (经脉升级系统.获取组已突破次数(0), 经脉升级系统.获取组已突破次数(1)));
        存档核对.完好();
    }

    /// <summary>
    /// Selecting 5 raises it first, then the first of those still at 3. Meridian 11 is not in this
    /// group, so 1 and 2 rise in list order.
    /// </summary>
    [Theory]
    [InlineData(5, 4, 3, 3, 3, 4, 3, 3, 3)]
    [InlineData(11, 4, 4, 3, 3, 3, 3, 3, 3)]
    public void 一键先升最低的_一样低先升选中的(int 选中, params int[] 结果)
    {
        设组等级(0, 3);
        放命魂(8);
        Assert.True(经脉升级系统.尝试自动升级组(0, 选中, out string 提示));
        Assert.Equal("一键升级完成，共提升 2 级", 提示);
        Assert.Equal(结果, 各等级(0));
        // Each level costs four souls in each of four colours, 16 in all, so 16 of the 48 remain.
        Assert.Equal(6 * 8 - 2 * 4 * 4, Enumerable.Range(物品编号.白色命魂, 6).Sum(快捷_物品.获取物品数量));
        存档核对.完好();
    }

    [Theory]
    [InlineData(20, 1, 9999, "命魂不足，无法继续升级")]
    [InlineData(20, 2, 20, "命魂不足，无法继续升级")]
    [InlineData(100, 10, 9999, "当前经脉组已全部满级")]
    public void 一键升不了时说明原因(int 等级, int 突破, int 命魂, string 原因)
    {
        设组等级(0, 等级);
        快捷_存档.存档.经脉.第一组已突破次数 = 突破;
        放命魂(命魂);
        Assert.False(经脉升级系统.尝试自动升级组(0, 1, out string 提示));
        Assert.Equal(原因, 提示);
    }

    [Fact]
    public void 存不下就什么也没变()
    {
        设组等级(0, 10);
        放命魂(100);
        // Lets both operations reach the save and fail there, which tests the rollback and not the
        // checks before it.
        Disk.BeforeStep = _ => throw new IOException("磁盘已满");
        Assert.False(经脉升级系统.尝试突破组(0, out _));
        Assert.False(经脉升级系统.尝试自动升级组(1, 11, out _));
        Disk.BeforeStep = null;

        Assert.Equal((100, 0, 0), (快捷_物品.获取物品数量(物品编号.白色命魂), 经脉升级系统.获取组已突破次数(0), 各等级(1).Max()));
        // Being ready to break through at once shows that levels and souls are both back.
        Assert.True(经脉升级系统.组可以立即突破(0));
        存档核对.完好();
    }
}
