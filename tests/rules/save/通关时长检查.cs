/*
 * Checks how best clear times are recorded and read back, and how the highest cleared stage
 * follows from them.
 */
namespace 青砚山.检查;

public class 通关时长检查
{
    [Theory]
    [InlineData(3, 6.5f, true, 7f)]
    [InlineData(3, 12.345f, true, 12.34f)] // 单精度相乘后恰是一半，取偶
    [InlineData(5, 20f, false, 20f)]
    [InlineData(5, 19.99f, true, 19.99f)]
    [InlineData(6, 90f, true, 90f)]
    [InlineData(0, 9f, false, 3600f)]
    [InlineData(501, 9f, false, 3600f)]
    [InlineData(4, float.NaN, false, 3600f)]
    public void 只记更快的(int 大关卡, float 时长, bool 记下, float 最快)
    {
        // The stored 0.1 for stage 6 does not count as a time to beat, since 90 replaces it, yet
        // stage 6 still counts as cleared.
        var 树 = new 游戏数据 { 大关卡最快通关时长 = new() { [5] = 20f, [6] = 0.1f } };

        Assert.Equal(记下, 树.记录安全最快通关时长(大关卡, 时长));
        树.获取安全最快通关时长(大关卡, out float 现在);
        Assert.Equal(最快, 现在);
        Assert.Equal(6, 树.最高已通关大关卡);
    }

    [Fact]
    public void 新纪录抬高最高通关大关()
    {
        var 树 = new 游戏数据();
        Assert.Equal((0, 0f), (树.最高已通关大关卡, 树.最高大关卡最快通关时长));

        树.记录安全最快通关时长(9, 30);
        // A faster time on a lower stage must not displace stage 9.
        树.记录安全最快通关时长(4, 20);
        Assert.Equal((9, 30f), (树.最高已通关大关卡, 树.最高大关卡最快通关时长));
    }
}
