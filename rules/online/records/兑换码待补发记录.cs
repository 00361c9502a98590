/*
 * Holds the rewards owed for one redeemed code, signed over ID, account, code and rewards, so
 * editing a reward afterwards makes the signature check fail.
 */
namespace 青砚山;

/// <summary>一次没能发完的礼包码兑换。</summary>
public sealed class 兑换码待补发记录
{
    public string? 记录ID { get; set; }
    public string? 账号ID { get; set; }
    public string? 礼包码 { get; set; }
    public List<兑换码待补发奖励> 奖励列表 { get; set; } = [];
    public string? 认证码 { get; set; }

    /// <summary>内容定下后签一次，此后不再改动。</summary>
    public void 签名() => 认证码 = 加密工具.计算内存数据认证码(认证标签.兑换码待补发, 兑换码补发数据.生成记录认证内容(this));

    public bool 签名有效 => 加密工具.验证内存数据认证码(认证标签.兑换码待补发, 兑换码补发数据.生成记录认证内容(this), 认证码);
}
