/*
 * Holds one beast's saved data and the authentication of its skill list. Changing the skills must
 * be followed by 更新技能列表认证码, which signs this beast first and then the collection that includes its
 * code.
 */
namespace 青砚山;

/// <summary>一只灵兽。</summary>
public sealed partial class 灵兽基类
{
    public const int 最大技能数量 = 10;

    readonly 模块认证 技能列表认证;
    /// <summary>
    /// Starts as null, so the first 重新签名 always signs.
    /// </summary>
    string? 签过的内容;

    public 灵兽基类() => 技能列表认证 = new(认证标签.灵兽技能列表, 生成技能列表认证内容);

    public int 灵兽ID { get; set; }
    public string? 灵兽名称 { get; set; }
    public bool 是否出战 { get; set; }
    public bool 是否锁定 { get; set; }
    public List<int> 技能列表 { get; set; } = [];
    public string? 技能列表认证码 { get => 技能列表认证.认证码; set => 技能列表认证.认证码 = value; }
    public bool 已迁移技能列表完整性 { get => 技能列表认证.已建立; set => 技能列表认证.已建立 = value; }

    /// <summary>
    /// ID 7 with skills 3 and 12 gives "7|3,12", so changing the order of skills also changes the
    /// signed content.
    /// </summary>
    string 生成技能列表认证内容() => $"{灵兽ID}|{string.Join(',', 技能列表 ?? [])}";

    internal void 补全()
    {
        技能列表 ??= [];
        // Keeps the first ten skills, and only before authentication exists; cutting a signed list
        // would no longer match its code.
        if (!已迁移技能列表完整性 && 技能列表.Count > 最大技能数量) 技能列表.RemoveRange(最大技能数量, 技能列表.Count - 最大技能数量);
    }

    internal void 作废认证()
    {
        技能列表认证码 = "";
        已迁移技能列表完整性 = false;
    }

    /// <summary>技能没有变就不用再签：养着几万只时，改一只不必等所有的。</summary>
    internal void 重新签名()
    {
        string 内容 = 生成技能列表认证内容();
        if (内容 != 签过的内容) 技能列表认证.更新();
        签过的内容 = 内容;
    }

    /// <summary>新得的灵兽，现在就算好认证码。</summary>
    void 签好()
    {
        确保技能列表完整性已迁移();
        重新签名();
        _ = 技能列表认证码;
    }

    /// <summary>技能改动后调用。灵兽集合的认证内容含有每只灵兽的认证码，也随之更新。</summary>
    public void 更新技能列表认证码()
    {
        重新签名();
        存档系统.实例?.数据?.灵兽.更新集合认证码();
    }

    /// <summary>还没有认证码的旧档，在这里签上。</summary>
    public bool 验证技能列表完整性() => 技能列表认证.确保建立();
    public void 确保技能列表完整性已迁移() => 技能列表认证.确保建立();
}
