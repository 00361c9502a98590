/*
 * Supplies the package name, build number and device identifier, the last kept in the preferences
 * so that it outlives the process.
 */
using Ink;

namespace 青砚山;

/// <summary>服务器凭它认出这是哪个游戏的哪一版、在哪台设备上。</summary>
public static class 安装包
{
    public static string 包名 { get; set; } = "com.tarnu.qingyanshan";
    public static int 构建号 { get; set; } = 2;

    /// <summary>第一次问时随机生成，此后不变。</summary>
    public static string 设备标识
    {
        get
        {
            string 键 = 渠道存储.获取偏好键("device.id");
            if (!Preferences.Has(键))
            {
                Preferences.Set(键, Guid.NewGuid().ToString());
                // Saved at once: if the process died before a later save, the next run would make
                // a different identifier.
                Preferences.Save();
            }
            return Preferences.Text(键);
        }
    }
}
