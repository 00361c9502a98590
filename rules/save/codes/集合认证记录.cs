/*
 * Base for save blocks that hold a signed collection. Derived classes supply the text and the
 * structure rules, and call 更新集合认证码 after each change, which marks the code as stale and raises
 * the counter that the interface watches.
 */
namespace 青砚山;

/// <summary>以 集合认证码 保护的一块：读档时必须对得上。</summary>
public abstract class 集合认证记录 : 存档块
{
    readonly 模块认证 认证;
    readonly string 损坏, 无效;

    /// <param name="损坏">认证码对不上时，不能用的原因。</param>
    /// <param name="无效">还没有认证码，内容又不合规矩时的。</param>
    protected 集合认证记录(string 标签, string 损坏, string 无效, string? 初值 = "")
    {
        认证 = new(标签, 生成集合认证内容, 验证集合结构, 初值);
        (this.损坏, this.无效) = (损坏, 无效);
    }

    public string? 集合认证码 { get => 认证.认证码; set => 认证.认证码 = value; }
    public bool 已迁移集合完整性 { get => 认证.已建立; set => 认证.已建立 = value; }

    public abstract string 生成集合认证内容();
    public abstract bool 验证集合结构();

    /// <summary>改过几次：界面每帧看一眼，变了才重画。</summary>
    public int 改动次数 { get; private set; }

    public virtual void 更新集合认证码()
    {
        // Re-signing through 重新签名 also counts as a change, so the interface may redraw although
        // the content is the same.
        改动次数++;
        认证.更新();
    }

    public bool 验证集合完整性() => 认证.有效;
    public virtual bool 确保集合完整性已迁移() => 认证.确保建立();

    protected override string? 校验() => 查(已迁移集合完整性, 确保集合完整性已迁移, 损坏, 无效);
    internal override void 作废认证() => 已迁移集合完整性 = false;
    protected override void 重新签名() => 更新集合认证码();
}
