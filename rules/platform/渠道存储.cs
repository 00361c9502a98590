/*
 * Works out folders and preference keys for this channel and save domain. 存档域 comes to tap.prod.v1
 * and is also hashed into account fingerprints, so changing it moves the save paths and the
 * preference keys together. 获取存档目录 needs 账号存档上下文 to be established first.
 */
using Ink;

namespace 青砚山;

/// <summary>存档域与账号各有自己的目录，不同账号的存档从不共用文件。</summary>
public static class 渠道存储
{
    public const string 渠道标识 = "tap";
    const string 存档环境标识 = "prod";
    public const string 存档域 = 渠道标识 + "." + 存档环境标识 + ".v1";

    static string 获取存档域目录() => Path.Combine(Folders.Data, "saves", 存档域);

    public static string 获取账号总目录() => Path.Combine(获取存档域目录(), "accounts");

    /// <summary>
    /// Throws instead of falling back to a common folder, where different accounts' saves would
    /// mix.
    /// </summary>
    public static string 获取存档目录() => 账号存档上下文.已建立
        ? Path.Combine(获取账号总目录(), 账号存档上下文.账号指纹)
        : throw new InvalidOperationException("账号存档上下文尚未建立");

    /// <summary>与账号无关的值在偏好里的键。</summary>
    public static string 获取偏好键(string 业务键) => $"{存档域}.{业务键}";

    /// <summary>服务器凭它认出这台设备：第一次问时随机生成，此后不变。</summary>
    public static string 设备标识
    {
        get
        {
            string 键 = 获取偏好键("device.id");
            if (!Preferences.Has(键))
            {
                Preferences.Set(键, Guid.NewGuid().ToString());
                // Saved at once, so the next run finds the same id.
                Preferences.Save();
            }
            return Preferences.Text(键);
        }
    }
}
