/*
 * Counts purchases per product, with the array index standing for the product's place in 限购商店系统. A
 * new day clears the daily counts but keeps the permanent ones. Array lengths follow the current
 * product lists, so 规范化数组 has to run after a list changes, or validation fails.
 */
using static 青砚山.内容校验;

namespace 青砚山;

/// <summary>限购商品各买过几次。</summary>
public sealed class 限购商店存档数据() : 数据认证记录(认证标签.限购商店, 损坏: "限购商店记录完整性校验失败", 无效: "限购商店数据无效")
{
    static int 每日商品数 => 限购商店系统.每日商品.Count;
    static int 永久商品数 => 限购商店系统.永久商品.Count;

    public string 每日购买日期 { get; set; } = "";
    public int[] 每日购买次数 { get; set; } = new int[每日商品数];
    public int[] 永久购买次数 { get; set; } = new int[永久商品数];

    public override void 规范化数组()
    {
        每日购买次数 = 每日购买次数.整理(每日商品数);
        永久购买次数 = 永久购买次数.整理(永久商品数);
    }

    /// <summary>零点刚过就买的，已经算在今天，不清掉。</summary>
    internal override void 新的一天(string 今天, bool 首次)
    {
        // Compares dates instead of clearing outright, so a second call on the same day keeps what
        // was bought.
        if (每日购买日期 != 今天) 重置每日数据(今天);
    }

    public void 重置每日数据(string? 北京日期)
    {
        规范化数组();
        每日购买日期 = 北京日期 ?? "";
        Array.Clear(每日购买次数);
        // Stays last, because the code has to cover the new date and the zeroed counts.
        更新数据认证码();
    }

    public override string 生成认证内容() => $"{每日购买日期}|{string.Join(',', 每日购买次数 ?? [])}|{string.Join(',', 永久购买次数 ?? [])}";

    /// <summary>
    /// A null array already fails the length test, so Concat is not reached with one.
    /// </summary>
    public override bool 验证数据结构() =>
        每日购买次数?.Length == 每日商品数 && 永久购买次数?.Length == 永久商品数
        && 是空或有效日期(每日购买日期)
        && 每日购买次数.Concat(永久购买次数).All(次数 => 次数 >= 0);
}
