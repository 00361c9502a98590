/*
 * Runs as a process of its own: turn 0 starts the game, and turns 1 to 7 save with the coin count
 * set to the turn, so the surviving amount tells which save was last.
 */
using System.Diagnostics;
using Ink;

namespace 青砚山.检查;

/// <summary>新开一局，再存七次盘；在说好的那一次、那一步之前杀掉自己。</summary>
static class 存盘程序
{
    public const int 末次 = 7;

    public static void 运行(string 目录, int 第几次, int 步数)
    {
        var 环境 = new 存档环境(目录);
        存档系统? 存档 = null;
        for (int 次 = 0; 次 <= 末次; 次++)
        {
            Disk.BeforeStep = 次 == 第几次 ? _ => 走一步(ref 步数) : null;
            if (存档 == null)
            {
                存档 = 环境.启动();
                continue;
            }
            存档.数据!.货币.铜币 = 次;
            存档.立即保存();
        }
        Environment.Exit(0);
    }

    static void 走一步(ref int 余下)
    {
        if (余下-- > 0) return;
        Process.GetCurrentProcess().Kill();
        // Keeps this thread from taking the disk step while the kill takes effect.
        Thread.Sleep(Timeout.Infinite);
    }
}
