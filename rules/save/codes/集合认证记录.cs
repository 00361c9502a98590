namespace 青砚山;

/// <summary>存档中以 集合认证码 保护的一块：改动后调用 更新集合认证码，读档时必须对得上。</summary>
public abstract class 集合认证记录
{
    readonly 模块认证 认证;

    protected 集合认证记录(string 标签, string? 初值 = "") => 认证 = new(标签, 生成集合认证内容, 验证集合结构, 初值);

    public string? 集合认证码 { get => 认证.认证码; set => 认证.认证码 = value; }
    public bool 已迁移集合完整性 { get => 认证.已建立; set => 认证.已建立 = value; }

    public abstract string 生成集合认证内容();
    public abstract bool 验证集合结构();

    /// <summary>改过几次：界面每帧看一眼，变了才重画。</summary>
    public int 改动次数 { get; private set; }

    public virtual void 更新集合认证码()
    {
        改动次数++;
        认证.更新();
    }

    /// <summary>玩家改了这一块：重新签名，并让存档去写。</summary>
    public void 记下改动()
    {
        更新集合认证码();
        快捷_存档.标记数据变动();
    }

    public bool 验证集合完整性() => 认证.有效;
    public virtual bool 确保集合完整性已迁移() => 认证.确保建立();
}
