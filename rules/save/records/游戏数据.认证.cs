using System.Text;

namespace 青砚山;

/// <summary>根上三个模块的认证：携带技能、登录奖励、最快通关。</summary>
public sealed partial class 游戏数据
{
    public string 生成携带技能认证内容() =>
        $"{string.Join(',', 携带的普通技能ID ?? [])}|{string.Join(',', 携带的特殊技能ID ?? [])}";

    public void 更新携带技能认证码() => 携带技能认证.更新();
    /// <summary>还没有认证码的旧档，在这里签上。</summary>
    bool 验证携带技能完整性() => 携带技能认证.确保建立();
    public void 确保携带技能完整性已迁移() => 携带技能认证.确保建立();

    public string 生成登录奖励认证内容() =>
        $"{通用?.上次每日重置日期}|{成就?.累计登录天数 ?? 0}|{标志(登录奖励已领取)}|{标志(登录奖励广告已领取)}";

    static string 标志(bool[]? 各天) => string.Concat((各天 ?? []).Select(已领取 => 已领取.数位()));

    bool 验证登录奖励结构() => 登录奖励已领取?.Length == 登录奖励天数 && 登录奖励广告已领取?.Length == 登录奖励天数;
    public void 更新登录奖励认证码() => 登录奖励认证.更新();
    public bool 验证登录奖励完整性() => 登录奖励认证.有效;
    bool 确保登录奖励完整性已迁移() => 登录奖励认证.确保建立();

    public string 生成最快通关时长认证内容()
    {
        if (大关卡最快通关时长 is null) return $"{已验证最高通关大关卡}|null";
        var 文 = new StringBuilder($"{已验证最高通关大关卡}|");
        foreach (var (大关卡, 时长) in 大关卡最快通关时长.OrderBy(项 => 项.Key)) 文.Append($"{大关卡}:{时长.位型()};");
        return 文.ToString();
    }

    public void 更新最快通关时长认证码() => 最快通关认证.更新();
    bool 验证最快通关时长完整性() => 最快通关认证.有效;
    void 确保最快通关时长完整性已迁移() => 最快通关认证.确保建立();
}
