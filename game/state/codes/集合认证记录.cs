/*
 * Gives a signed collection its code handling, while subclasses supply the text to sign and a
 * check of structure. 确保集合完整性已迁移 signs content that was never signed if its structure holds, and
 * otherwise demands a match.
 */
namespace 青砚山;

/// <summary>存档中以 集合认证码 保护的一块：改动后调用 更新集合认证码，读档时必须对得上。</summary>
public abstract class 集合认证记录
{
    readonly 模块认证码 _认证码;

    /// <summary>
    /// The abstract method is only handed over here, not called, since the subclass's constructor
    /// has not run yet.
    /// </summary>
    protected 集合认证记录(string 标签, string? 初值 = "") => _认证码 = new(标签, 生成集合认证内容, 初值);

    public string? 集合认证码 { get => _认证码.值; set => _认证码.值 = value; }
    public bool 已迁移集合完整性 { get; set; }

    public abstract string 生成集合认证内容();
    public abstract bool 验证集合结构();

    public virtual void 更新集合认证码() => _认证码.更新();

    /// <summary>
    /// The structure is checked before the code, so content is not signed for comparison while its
    /// structure is wrong.
    /// </summary>
    public bool 验证集合完整性() => 已迁移集合完整性 && 验证集合结构() && _认证码.匹配;

    /// <summary>没有认证码的旧内容，结构无误便签上；已有的则须对得上。</summary>
    public virtual bool 确保集合完整性已迁移()
    {
        if (已迁移集合完整性) return 验证集合完整性();
        if (!验证集合结构()) return false;
        已迁移集合完整性 = true;
        更新集合认证码();
        return true;
    }
}
