/*
 * Keeps one copy of progress displaced by an import, under a name the normal load order does not
 * include, and swaps it with the live tree on request.
 */
using System.Text;
using Ink;

namespace 青砚山;

/// <summary>换进别的存档，会盖掉本机的进度。盖掉的那一份收在一旁：读档从不看它，玩家后悔了可以换回来。</summary>
public partial class 存档系统
{
    /// <summary>没有收着的，或者读不出来，就为空。</summary>
    public 游戏数据? 收起的进度 => File.Exists(获取存档路径(文件.收起的)) ? 看(获取存档路径(文件.收起的), 文件, 绑定账号指纹!) : null;

    /// <summary>只收一份，留走得更远的：连着读两次云端，收着的还是第一次盖掉的。</summary>
    void 收起(游戏数据 进度)
    {
        // Stage is compared first and kills second: (12, 50) replaces a kept (11, 900), but (12,
        // 40) does not replace (12, 50). A tie is replaced by the newer one.
        if (收起的进度 is not { } 原来的 || 走了多远(进度).CompareTo(走了多远(原来的)) >= 0) Disk.Renew(获取存档路径(文件.收起的), 封好(生成存档文本(进度), 启用加密存档));
    }

    /// <summary>停在同一关的，看打过多少怪。</summary>
    static (int, long) 走了多远(游戏数据 进度) => (进度.最高已通关大关卡, 进度.成就.累计击败小怪);

    /// <summary>和现在的进度对换。现在的先写在一旁，写得下才换；断了电，它也还在备份里。</summary>
    public bool 换回收起的进度()
    {
        if (数据 is not { } 现在的 || 收起的进度 is not { } 原来的 || !可以导入()) return false;
        string 收着的 = 获取存档路径(文件.收起的), 换下的 = 临时路径(收着的);
        bool 换了 = false;
        try
        {
            Disk.Write(换下的, 封好(生成存档文本(现在的), 启用加密存档));
            换了 = 导入Json事务(Encoding.UTF8.GetString(存档Json.写出(原来的)), "收起的进度", 收起旧的: false);
            // The kept file is overwritten only after the import has succeeded. If this move
            // throws, 换了 is already true, so the swap still counts and the side file is left in
            // place.
            if (换了) Disk.Move(换下的, 收着的);
        }
        catch (Exception 错误)
        {
            Log.Warning("换下的进度没能收起: {0}", 错误.Message);
        }
        if (!换了) 清理(() => Disk.Delete(换下的));
        return 换了;
    }
}
