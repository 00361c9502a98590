/*
 * Answers two separate questions about a feature: whether its stage has been cleared, and whether
 * its panel exists. 通过了 and 可以打开 also tell the player why not, so they belong in click handling,
 * while 已开放 and 有界面 are silent.
 */
using Ink;

namespace 青砚山;

/// <summary>功能开没开放，按通过的大关卡算。</summary>
public static class 功能开放
{
    /// <summary>还没开张的功能先说说里面会有什么。</summary>
    static readonly Dictionary<string, string> 预告 = new()
    {
        ["进入副本按钮"] = "副本都在右下角的菜单里",
    };

    /// <summary>没有数据树时，只有零关就开放的算开放。</summary>
    public static bool 已开放(int 关卡) => 关卡 <= 快捷_存档.最高已通关大关卡;

    /// <summary>没开放的按钮上盖着锁。</summary>
    public static void 配置开放状态(Node 按钮, int 关卡)
    {
        // Buttons without a lock child are left as they are.
        if (按钮.Find("是否开放") is { } 锁) 锁.Active = !已开放(关卡);
    }

    /// <summary>还锁着时告诉玩家到哪一关。</summary>
    public static bool 通过了(int 关卡)
    {
        if (已开放(关卡)) return true;
        UI管理器.文本提示($"通关第{关卡}关后开放");
        return false;
    }

    public static bool 有界面(string 界面) => Panels.Exists(界面名录.路径(界面));

    /// <summary>界面还没有时说一句预告；有了就放行。</summary>
    public static bool 可以打开(string 界面)
    {
        if (有界面(界面)) return true;
        UI管理器.文本提示(预告.GetValueOrDefault(界面, "稍后开放"));
        return false;
    }
}
