/*
 * Swaps new content into place through two side names, .tmp for the incoming file and
 * .replace_backup for the displaced one. A save writes the first, swaps it in, rotates the second
 * into the backups and then clears leftovers. At load, 收拾中断的写入 reads the same two names to finish
 * or undo a write that was cut off. Cleanup problems are logged and not thrown, as are I/O and
 * access errors in rotation, because the main file is already settled by then.
 */
using System.Text.Json;
using Ink;

namespace 青砚山;

/// <summary>
/// 换文件的规矩：新内容先完整写在一旁并落到设备上，再一步换上去；旧主档换下后进入备份。
/// 断电停在任何一步，磁盘上都还有完整的旧档或新档。
/// </summary>
public partial class 存档系统
{
    static string 临时路径(string 目标路径) => 目标路径 + ".tmp";
    static string 替换备份路径(string 目标路径) => 目标路径 + ".replace_backup";

    /// <summary>换下的旧主档成为一号备份。</summary>
    void 安全写入并备份(存档文件名 组, ReadOnlySpan<byte> 内容)
    {
        string 主档路径 = 获取存档路径(组.主档);
        try
        {
            Disk.Write(临时路径(主档路径), 内容);
            安全替换已写入临时文件(临时路径(主档路径), 主档路径);
            尝试轮转备份(组);
        }
        finally
        {
            // Runs after a failure too, and then puts the old main file back if the swap stopped
            // between its two renames.
            清理替换残留(主档路径);
        }
    }

    /// <summary>
    /// Makes no backup: once the target is in place, the cleanup deletes the displaced file.
    /// </summary>
    static void 安全写入文件(string 目标路径, ReadOnlySpan<byte> 内容)
    {
        try
        {
            Disk.Write(临时路径(目标路径), 内容);
            安全替换已写入临时文件(临时路径(目标路径), 目标路径);
        }
        finally
        {
            清理替换残留(目标路径);
        }
    }

    /// <summary>旧文件留在替换备份里，由调用者处置。</summary>
    static void 安全替换已写入临时文件(string 临时路径, string 目标路径)
    {
        if (!File.Exists(目标路径))
        {
            Disk.Move(临时路径, 目标路径);
            return;
        }
        string 旧档路径 = 替换备份路径(目标路径);
        // Removes an older leftover, so that what lies under this name afterwards is the file
        // displaced by this swap.
        Disk.Delete(旧档路径);
        try
        {
            Disk.Replace(临时路径, 目标路径, 旧档路径);
        }
        catch (Exception 错误) when (错误 is IOException or PlatformNotSupportedException)
        {
            // If the incoming file is still there, the swap is finished by renames. If it is gone
            // and the target exists, the replacement did take effect. If both are gone, the error
            // goes on to the caller.
            if (File.Exists(临时路径)) 安全移动替换(临时路径, 目标路径, 旧档路径);
            else if (!File.Exists(目标路径)) throw;
        }
    }

    /// <summary>没有一步替换的平台用两次改名。先前的替换可能已把目标改了名，那就只剩第二次。</summary>
    static void 安全移动替换(string 临时路径, string 目标路径, string 旧档路径)
    {
        if (File.Exists(目标路径)) Disk.Move(目标路径, 旧档路径);
        Disk.Move(临时路径, 目标路径);
    }

    /// <summary>目标在，残留才可以删；目标不在，先把旧档放回去。</summary>
    static void 清理替换残留(string 目标路径)
    {
        清理(() =>
        {
            if (!File.Exists(目标路径) && File.Exists(替换备份路径(目标路径))) Disk.Move(替换备份路径(目标路径), 目标路径);
            // With no target and nothing to restore, the .tmp file may be the only copy left, so
            // it is not deleted.
            if (!File.Exists(目标路径)) return;
            Disk.Delete(临时路径(目标路径));
            Disk.Delete(替换备份路径(目标路径));
        });
    }

    /// <summary>清理不成不算失败：残留在下次写入时再清。</summary>
    static void 清理(Action 操作)
    {
        try
        {
            操作();
        }
        catch (Exception 错误)
        {
            Log.Warning("清理存档写入残留失败: {0}", 错误.Message);
        }
    }

    void 尝试轮转备份(存档文件名 组)
    {
        try
        {
            轮转备份(组);
        }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            Log.Warning("主存档已保存，但备份轮转失败: {0}", 错误.Message);
        }
    }

    /// <summary>从第一个空号起，往前每个备份后移一号，再把换下的旧主档放到一号；满了就挤掉最旧的。全是改名，中途断电也只会空出一号。</summary>
    void 轮转备份(存档文件名 组)
    {
        string 旧主档路径 = 替换备份路径(获取存档路径(组.主档));
        if (!File.Exists(旧主档路径)) return;

        // With backups 1 and 2 present and 3 missing, 空号 is 3: 2 becomes 3, 1 becomes 2, and the
        // old main file becomes 1. With all five present the search stops at 5, so 4 takes the
        // place of 5.
        int 空号 = 1;
        while (空号 < 存档文件名.最大备份数 && File.Exists(获取存档路径(组.备份(空号)))) 空号++;
        // Goes from high to low so that each name has been vacated before the next file moves into
        // it.
        for (int 序号 = 空号; 序号 > 1; 序号--) Disk.Move(获取存档路径(组.备份(序号 - 1)), 获取存档路径(组.备份(序号)));
        Disk.Move(旧主档路径, 获取存档路径(组.备份(1)));
    }

    /// <summary>上次写到一半断了电：主档不在就从残留里找回，主档在就把换下的旧档补进备份。</summary>
    void 收拾中断的写入()
    {
        string 主档路径 = 获取存档路径(文件.主档);
        string 旧主档路径 = 替换备份路径(主档路径);
        if (File.Exists(主档路径))
        {
            // 还没换下就断了的，两个名字是同一个文件，不能当成备份。
            if (File.Exists(旧主档路径) && Disk.Read(主档路径).AsSpan().SequenceEqual(Disk.Read(旧主档路径))) Disk.Delete(旧主档路径);
            else 尝试轮转备份(文件);
            return;
        }
        // The old main file is preferred, since it was once a finished save; the .tmp file is used
        // only when it parses as JSON to the end.
        if (File.Exists(旧主档路径)) Disk.Move(旧主档路径, 主档路径);
        else if (内容完整(临时路径(主档路径))) Disk.Move(临时路径(主档路径), 主档路径);
    }

    /// <summary>写了一半的 JSON 读不到结尾。</summary>
    static bool 内容完整(string 路径)
    {
        if (!File.Exists(路径)) return false;
        try
        {
            using var 文档 = JsonDocument.Parse(Disk.Read(路径));
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>两种模式的主档、备份和残留，有一个就不算新玩家。第一次写入没写完的临时文件不算。</summary>
    bool 存在存档文件() =>
        存档文件名.两种.Any(组 =>
            组.主档和备份.Any(名 => File.Exists(获取存档路径(名)))
            || File.Exists(替换备份路径(获取存档路径(组.主档)))
            || 内容完整(临时路径(获取存档路径(组.主档))));
}
