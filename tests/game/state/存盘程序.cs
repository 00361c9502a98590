/*
 * Prints a copper count only after its save returned true, so the last number read was already
 * stored.
 */
namespace 青砚山.检查;

/// <summary>不停地存盘，每存好一次报一次数。</summary>
static class 存盘程序
{
    public static void 运行(string 目录)
    {
        var 存档 = new 存档环境(目录).启动();
        while (true)
        {
            存档.数据!.货币.铜币++;
            if (存档.立即保存()) Console.WriteLine(存档.数据.货币.铜币);
        }
    }
}
