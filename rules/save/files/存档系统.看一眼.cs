using System.Text.Json;

namespace 青砚山;

public partial class 存档系统
{
    /// <summary>文件夹里第一份读得出来的存档。没有验过，只给玩家认一认，不能用来玩。</summary>
    internal static 游戏数据? 看一眼(string 文件夹, string 指纹)
    {
        foreach (string 文件 in Directory.GetFiles(文件夹, "game_save*.dat").Order(StringComparer.Ordinal))
        {
            try
            {
                byte[]? 内容 = File.ReadAllBytes(文件);
                if (!Path.GetFileName(文件).StartsWith(存档文件名.明文.名字, StringComparison.Ordinal)) 内容 = 加密存档.解封(内容, 指纹, out _);
                if (内容 == null || 存档Json.读入(内容) is not { 货币: not null } 树) continue;
                树.补上缺的块();
                return 树;
            }
            catch (Exception 错误) when (错误 is JsonException or IOException or UnauthorizedAccessException) { }
        }
        return null;
    }
}
