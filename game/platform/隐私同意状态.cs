/*
 * Records consent by whether a preference key exists, not by its value, which is why withdrawing
 * it deletes the key.
 */
using Ink;

namespace 青砚山;

/// <summary>玩家同意了隐私政策没有，记在这台机器上。可选的联网服务先问它。</summary>
public static class 隐私同意状态
{
    static readonly string 键 = 渠道存储.获取偏好键("privacy.accepted");

    public static bool 已同意
    {
        get => Preferences.Has(键);
        set
        {
            if (value) Preferences.Set(键, 1);
            else Preferences.Delete(键);
            Preferences.Save();
        }
    }
}
