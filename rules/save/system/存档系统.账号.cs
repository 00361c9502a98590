using System.Diagnostics.CodeAnalysis;
using Ink;

namespace 青砚山;

/// <summary>存档只属于一个渠道账号。账号一变，立刻停止读写并退出，两个账号的进度从不混在一起。</summary>
public partial class 存档系统
{
    bool 账号退出锁定;

    /// <summary>每次标记改动都要看，发现账号变了就此退出。</summary>
    public bool 账号绑定仍有效
    {
        get
        {
            if (账号退出锁定 || string.IsNullOrEmpty(绑定账号指纹)) return false;
            if (绑定账号指纹 == 账号存档上下文.账号指纹 && 账号存档上下文.当前账号匹配) return true;
            检测到账号变化并退出("登录账号已发生变化，当前游戏将退出以保护存档");
            return false;
        }
    }

    public void 检测到账号变化并退出(string? 原因)
    {
        if (账号退出锁定) return;
        账号退出锁定 = true;
        取消延迟保存();
        需要保存 = false;
        暂停延迟保存 = true;
        if (当前立即保存事务 is { } 事务) 事务.已结束 = true;
        当前立即保存事务 = null;

        if (string.IsNullOrWhiteSpace(原因)) 原因 = "登录账号已发生变化，当前存档已停止读写";
        锁定(原因);
        Log.Error(原因);
        告诉玩家.文本提示(原因);
        协程运行器.稍后退出游戏();
    }

    /// <summary>退出登录之前把进度写好；写不成就不该退出。</summary>
    public bool 准备账号退出(out string? 错误)
    {
        错误 = null;
        if (账号退出锁定) return true;
        恢复并同步保存活动事务();
        带走之前?.Invoke();
        取消延迟保存();
        if (数据 == null || !存档可读写 || 立即保存内部()) return true;
        错误 = "当前进度保存失败，已取消退出账号，请稍后重试";
        if (需要保存) 启动延迟保存();
        return false;
    }

    static string 账号绑定内容(游戏数据 树) => $"{树.存档域}|{树.账号指纹}";

    static void 写入当前存档域(游戏数据 树)
    {
        树.存档域 = 渠道存储.存档域;
        树.账号指纹 = 账号存档上下文.账号指纹;
        树.账号绑定认证码 = 加密工具.计算内存数据认证码(认证标签.账号绑定, 账号绑定内容(树));
    }

    static bool 验证账号绑定认证(游戏数据 树, [NotNullWhen(false)] out string? 错误)
    {
        错误 = 加密工具.验证内存数据认证码(认证标签.账号绑定, 账号绑定内容(树), 树.账号绑定认证码) ? null
            : string.IsNullOrEmpty(树.账号绑定认证码) ? "该存档缺少账号绑定认证，不能用于正式账号存档"
            : "账号绑定认证校验失败";
        return 错误 == null;
    }

    static bool 存档域匹配(游戏数据 树, [NotNullWhen(false)] out string? 错误)
    {
        const string 仅接受 = "当前环境仅接受 " + 渠道存储.存档域;
        错误 = 树.存档域 switch
        {
            null or "" => "该存档缺少存档域标识，" + 仅接受,
            not 渠道存储.存档域 => $"该存档属于 {树.存档域}，{仅接受}",
            _ when 树.账号指纹 == 账号存档上下文.账号指纹 => null,
            _ when string.IsNullOrEmpty(树.账号指纹) => "该存档未绑定渠道账号，不能用于当前账号",
            _ => "该存档属于其他渠道账号，不能用于当前账号",
        };
        return 错误 == null;
    }
}
