/*
 * Copies the sample save into a temporary environment, keeping its subfolders, and starts the game
 * there, so that whatever the start writes does not touch the sample.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>旁边的「旧档」是玩了半年的一份。表、上限、写法怎样改，它都得读得进：读不进，玩家的就都读不进。</summary>
public class 旧档检查
{
    [Fact]
    public void 从前存下的照样读得进()
    {
        using var 环境 = new 存档环境();
        string 从 = Path.Combine(Resources.Root, "../tests/rules/save/旧档");
        foreach (string 件 in Directory.GetFiles(从, "*", SearchOption.AllDirectories))
        {
            string 新 = Path.Combine(环境.目录, Path.GetRelativePath(从, 件));
            Directory.CreateDirectory(Path.GetDirectoryName(新)!);
            File.Copy(件, 新);
        }
        // The collected log becomes the failure message, to show why loading failed.
        Assert.True(环境.启动().加载状态 == 存档加载状态.已加载, string.Join('\n', 环境.日志));
    }
}
