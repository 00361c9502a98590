namespace 青砚山;

/// <summary>主线各大关的最快通关时长和最高通关大关。</summary>
public sealed partial class 游戏数据
{
    const float 最短通关秒数 = 7f;
    const float 未通关秒数 = 3600f;

    public int 最高已通关大关卡
    {
        get
        {
            确保验证通关进度已迁移();
            return Math.Max(0, 已验证最高通关大关卡);
        }
    }

    /// <summary>玩家凭它认出是哪一份存档。</summary>
    public string 简介 => $"通关{最高已通关大关卡}关　登录{成就.累计登录天数}天" + (string.IsNullOrEmpty(通用.上次每日重置日期) ? "" : $"　最后一天 {通用.上次每日重置日期}");

    public float 最高大关卡最快通关时长 => 获取安全最快通关时长(最高已通关大关卡, out float 通关时长) ? 通关时长 : 0f;

    /// <summary>旧档没有记最高大关，从各关时长推出，只推一次。</summary>
    void 确保验证通关进度已迁移()
    {
        if (已迁移验证通关进度) return;
        已验证最高通关大关卡 = Math.Clamp((大关卡最快通关时长 ?? []).Keys.DefaultIfEmpty().Max(), 0, 主线关卡上限);
        已迁移验证通关进度 = true;
        if (已迁移最快通关时长完整性) 更新最快通关时长认证码();
    }

    public bool 获取安全最快通关时长(int 大关卡, out float 通关时长)
    {
        通关时长 = 未通关秒数;
        if (大关卡 <= 0 || 大关卡最快通关时长 is null || !大关卡最快通关时长.TryGetValue(大关卡, out float 时长) || !有效(时长)) return false;
        通关时长 = 时长;
        return true;
    }

    /// <summary>记下一次通关；只有更快的时长才留下。</summary>
    public bool 记录安全最快通关时长(int 大关卡, float 通关时长)
    {
        确保验证通关进度已迁移();
        if (大关卡 is <= 0 or > 主线关卡上限 || !float.IsFinite(通关时长)) return false;

        大关卡最快通关时长 ??= [];
        通关时长 = Math.Max(最短通关秒数, 通关时长);
        if (大关卡最快通关时长.TryGetValue(大关卡, out float 最快) && 有效(最快) && 通关时长 >= 最快) return false;

        大关卡最快通关时长[大关卡] = MathF.Round(通关时长 * 100f, MidpointRounding.ToEven) / 100f;
        已验证最高通关大关卡 = Math.Max(已验证最高通关大关卡, 大关卡);
        更新最快通关时长认证码();
        return true;
    }

    void 清理异常最快通关时长()
    {
        if (大关卡最快通关时长 is null) return;
        foreach (var (大关卡, 时长) in 大关卡最快通关时长)
        {
            if (大关卡 <= 0 || !有效(时长)) 大关卡最快通关时长.Remove(大关卡);
        }
    }

    static bool 有效(float 时长) => float.IsFinite(时长) && 时长 >= 最短通关秒数;
}
