namespace 青砚山;

public partial class 综合数据管理
{
    /// <summary>一只妖灵值多少通用妖灵；超出上限的折半。</summary>
    public static IReadOnlyDictionary<品质, long> 锁妖塔价格 { get; } = new Dictionary<品质, long>
    {
        [品质.凡品] = 100,
        [品质.玄品] = 300,
        [品质.天品] = 800,
        [品质.仙品] = 2000,
        [品质.帝品] = 8000,
    };
}
