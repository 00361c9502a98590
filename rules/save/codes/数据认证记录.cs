/*
 * Base for save blocks whose content is signed as a whole. A derived class supplies the text to
 * sign and the structure rules; 模块认证 holds the code and its state. 校验 goes through 确保数据完整性已迁移, and
 * a derived class must call 更新数据认证码 after changing signed data.
 */
namespace 青砚山;

/// <summary>以 数据认证码 保护的一块：读档时必须对得上。</summary>
public abstract class 数据认证记录 : 存档块
{
    readonly 模块认证 认证;
    readonly string 损坏, 无效;

    /// <param name="损坏">认证码对不上时，不能用的原因。</param>
    /// <param name="无效">还没有认证码，内容又不合规矩时的。</param>
    protected 数据认证记录(string 标签, string 损坏, string 无效)
    {
        // The overridable methods are only stored here and run later, when the derived object is
        // complete.
        认证 = new(标签, 生成认证内容, 验证数据结构);
        (this.损坏, this.无效) = (损坏, 无效);
    }

    public string? 数据认证码 { get => 认证.认证码; set => 认证.认证码 = value; }
    public bool 已迁移数据完整性 { get => 认证.已建立; set => 认证.已建立 = value; }

    public abstract string 生成认证内容();
    public abstract bool 验证数据结构();

    public virtual void 更新数据认证码() => 认证.更新();
    public bool 验证数据完整性() => 认证.有效;

    /// <summary>按商品、副本排的数组，长短和范围改成现在的。</summary>
    public virtual void 规范化数组() { }

    /// <summary>先照存下的样子核对，再改成现在的样子：表加长了，从前的存档照样认得。</summary>
    public bool 确保数据完整性已迁移()
    {
        if (已迁移数据完整性 && !认证.匹配) return false;
        规范化数组();
        // Normalising may have changed the signed text, so the code must be renewed.
        if (已迁移数据完整性) 认证.更新();
        return 认证.确保建立();
    }

    protected override string? 校验() => 查(已迁移数据完整性, 确保数据完整性已迁移, 损坏, 无效);
    internal override void 作废认证() => 已迁移数据完整性 = false;
    protected override void 重新签名() => 更新数据认证码();
}
