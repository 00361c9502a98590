/*
 * Turns the data tree into bytes on the calling thread and writes them in a task that no longer
 * needs the tree. 开始写入 finishes any earlier write, builds the bytes and starts the task; 完成写入
 * waits for it and reports to 写入成功 or 写入失败. The two share 正在写入 and the unsaved flag. The chosen
 * save mode is kept in a small file of its own.
 */
using System.Text;
using Ink;

namespace 青砚山;

/// <summary>把数据树写进主档。树在主线程变成文本；加密和写盘不碰树，可以与画面同时进行。</summary>
public partial class 存档系统
{
    const string 存档模式文件名 = "save_mode.dat";

    Task? 正在写入;
    bool 写入前需要保存;

    bool 立即保存内部() => 开始写入(与画面同时: false) && 完成写入();

    /// <summary>前一次写入总是先完成，所以文件的次序不会乱。</summary>
    bool 开始写入(bool 与画面同时)
    {
        if (!账号绑定仍有效) return false;
        // The result is ignored on purpose: a failed earlier write has put its unsaved flag back,
        // and this attempt carries the newer tree anyway.
        完成写入();
        if (数据 == null)
        {
            Log.Error("保存失败：游戏数据为空");
            return false;
        }
        try
        {
            byte[] 内容 = 生成存档文本(数据);
            // Copied now, so a mode switch after this point cannot redirect a write whose bytes
            // are already built.
            var (加密, 目标) = (启用加密存档, 文件);
            正在写入 = new Task(() => 写入主档(内容, 加密, 目标));
        }
        catch (Exception 错误)
        {
            写入失败(错误);
            return false;
        }
        写入前需要保存 = 需要保存;
        // Cleared before the task runs, so a change made during the write sets it again and is not
        // lost.
        需要保存 = false;
        // Either way an exception stays inside the task until 完成写入 asks for the result.
        if (与画面同时 && !Clock.ByHand) 正在写入.Start(TaskScheduler.Default);
        else 正在写入.RunSynchronously(TaskScheduler.Default);
        return true;
    }

    /// <summary>等手上的写入落盘。没有成功，改动就仍算没有保存。</summary>
    bool 完成写入()
    {
        if (正在写入 is not { } 写入) return true;
        正在写入 = null;
        try
        {
            写入.GetAwaiter().GetResult();
            Log.Info(启用加密存档 ? "加密游戏数据已保存: {0}" : "明文游戏数据已保存: {0}", DateTime.Now);
            写入成功();
            return true;
        }
        catch (Exception 错误)
        {
            // With OR, a change made during the write survives even if nothing was unsaved before
            // it.
            需要保存 |= 写入前需要保存;
            写入失败(错误);
            return false;
        }
    }

    /// <summary>明文档给人看，所以缩进；加密档不必，短一半。</summary>
    byte[] 生成存档文本(游戏数据 树)
    {
        树.技能.刷新技能文本缓存();
        树.确保版本信息().数据结构版本 = 当前数据结构版本;
        写入当前存档域(树);
        同步当前模块认证版本(树);
        树.游戏版本 = 游戏版本;
        return 存档Json.写出(树, 缩进: !启用加密存档);
    }

    void 写入主档(byte[] 内容, bool 加密, 存档文件名 目标) =>
        安全写入并备份(目标, 封好(内容, 加密));

    byte[] 封好(byte[] 内容, bool 加密) => 加密 ? 加密存档.封装(内容, 绑定账号指纹!) : 内容;

    void 加载持久化存档模式()
    {
        string 路径 = 获取存档路径(存档模式文件名);
        清理替换残留(路径);
        if (!File.Exists(路径)) return;
        try
        {
            // Text that is neither True nor False leaves the configured mode alone.
            if (bool.TryParse(Encoding.UTF8.GetString(Disk.Read(路径)).Trim(), out bool 加密)) 启用加密存档 = 加密;
        }
        catch (Exception 错误)
        {
            Log.Warning("读取存档模式失败，继续使用Inspector配置: {0}", 错误.Message);
        }
    }

    bool 保存持久化存档模式(bool 启用加密)
    {
        try
        {
            安全写入文件(获取存档路径(存档模式文件名), 启用加密 ? "True"u8 : "False"u8);
            return true;
        }
        catch (Exception 错误)
        {
            Log.Error("保存存档模式失败: {0}", 错误);
            return false;
        }
    }
}
