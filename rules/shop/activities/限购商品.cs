namespace 青砚山;

/// <summary>限购商店的一种商品：一份是什么，卖多少妖晶，能买几次。</summary>
public sealed record 限购商品(奖励数据 内容, long 原价, long 现价, int 限购次数)
{
    /// <summary>几折。</summary>
    public long 折扣 => 现价 * 10 / 原价;
}
