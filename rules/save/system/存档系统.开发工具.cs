using Ink;

namespace 青砚山;

/// <summary>开发时查看和搬动存档用，游戏里没有入口。</summary>
public partial class 存档系统
{
    public void 导出明文存档()
    {
        if (数据 == null) return;
        string 路径 = 获取存档路径("game_save_debug.json");
        File.WriteAllBytes(路径, 存档Json.写出(数据, 缩进: true));
        Log.Info("明文存档已导出: {0}", 路径);
    }

    public bool 导入明文存档(string 路径)
    {
        if (!可以导入()) return false;
        try
        {
            return 导入Json事务(File.ReadAllText(路径), "明文存档");
        }
        catch (Exception 错误)
        {
            Log.Error("明文存档导入失败: {0}", 错误);
            return false;
        }
    }

    public void 切换加密模式(bool 启用加密)
    {
        if (正在执行立即保存事务)
        {
            告诉玩家.文本提示("当前正在结算，暂时不能切换存档模式");
            return;
        }
        if (启用加密 == 启用加密存档) return;

        完成写入();
        启用加密存档 = 启用加密;
        bool 已保存 = 立即保存();
        if (已保存 && 保存持久化存档模式(启用加密))
        {
            Log.Info("存档加密模式已切换为: {0}", 启用加密);
            return;
        }
        启用加密存档 = !启用加密;
        if (!已保存 || !立即保存()) 标记数据变动();
        告诉玩家.文本提示("切换存档模式失败，已恢复原模式");
    }

    public void 备份当前存档() => 备份主档(存档文件名.加密);
    public void 备份当前明文存档() => 备份主档(存档文件名.明文);

    void 备份主档(存档文件名 组)
    {
        string 主档路径 = 获取存档路径(组.主档);
        if (!File.Exists(主档路径)) return;
        Disk.Copy(主档路径, 替换备份路径(主档路径));
        轮转备份(组);
    }
}
