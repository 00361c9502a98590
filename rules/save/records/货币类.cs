namespace 青砚山;

/// <summary>七种货币的余额，都不为负。</summary>
public sealed class 货币类 : 存档块
{
    public long 铜币 { get; set; }
    public long 妖晶 { get; set; }
    public long 通用妖灵 { get; set; }
    public long 异宝碎片 { get; set; }
    public long 内力精华 { get; set; }
    public long 神迹能量 { get; set; }
    public long 广告积分 { get; set; }

    protected override string? 校验() =>
        new[] { 铜币, 妖晶, 通用妖灵, 异宝碎片, 内力精华, 神迹能量, 广告积分 }.Min() < 0 ? "货币字段存在负数" : null;
}
