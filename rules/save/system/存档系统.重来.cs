/*
 * Recovers from a save that could not be opened, either by opening it again or by moving its files
 * into a timestamped folder and starting over. 另开新局 reuses 再试一次 once the files are out of the way;
 * if that fails, it moves them back and reopens.
 */
using Ink;

namespace 青砚山;

/// <summary>存档打不开的时候，玩家还能做的：处理好磁盘再试，或者把坏掉的收起来，从头开始。</summary>
public partial class 存档系统
{
    /// <summary>已经能玩了就返回 true。</summary>
    public bool 再试一次()
    {
        if (存档可读写) return true;
        if (!账号绑定仍有效) return false;
        // Cleared before opening, so a reason left by the previous attempt is not mistaken for
        // this one's.
        写入失败原因 = null;
        打开存档();
        if (!存档可读写) return false;
        恢复运行();
        已开局?.Invoke(数据!);
        return true;
    }

    /// <summary>原来的文件收进旁边的文件夹；新的一局开不成，就原样放回。</summary>
    public bool 另开新局()
    {
        if (存档可读写 || !账号绑定仍有效 || 存档目录 == null) return false;
        string 收起 = 获取存档路径($"broken_{DateTime.Now:yyyyMMdd_HHmmss}");
        try
        {
            搬存档(存档目录, 收起);
            if (再试一次()) return true;
        }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            Log.Error("坏掉的存档收不起来: {0}", 错误);
            写入失败原因 = DiskTrouble.Of(错误);
        }
        // Reached when the move threw part-way as well as when the retry failed, so whichever
        // files did move are brought back before reopening.
        清理(() => 搬存档(收起, 存档目录));
        打开存档();
        return false;
    }

    /// <summary>收起的进度没有坏，留着还能换回来。</summary>
    void 搬存档(string 从, string 到)
    {
        Directory.CreateDirectory(到);
        foreach (string 名 in Directory.GetFiles(从, "game_save*").Select(Path.GetFileName).Where(名 => 名 != 文件.收起的)!) Disk.Move(Path.Combine(从, 名), Path.Combine(到, 名));
    }
}
