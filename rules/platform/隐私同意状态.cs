/*
 * Records consent as the policy version that was accepted, so it lapses when 当前政策版本 is raised.
 */
using Ink;

namespace 青砚山;

/// <summary>玩家同意了隐私政策没有，记在这台机器上。可选的联网服务先问它。</summary>
public static class 隐私同意状态
{
    /// <summary>说明的内容有了大的变化就加一，再问一次玩家。</summary>
    const int 当前政策版本 = 1;

    static readonly string 键 = 渠道存储.获取偏好键("privacy.accepted");

    public static bool 已同意
    {
        // Needs an exact match: once the version is 2, a stored 1 no longer counts.
        get => Preferences.Int(键) == 当前政策版本;
        set
        {
            if (value) Preferences.Set(键, 当前政策版本);
            else Preferences.Delete(键);
            Preferences.Save();
        }
    }
}
