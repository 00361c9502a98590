using Ink;

namespace 青砚山;

/// <summary>没有任何存档时，从这里开始新的一局。</summary>
public partial class 存档系统
{
    const int 初始技能ID = 技能数据.商店专属神速技能ID;

    bool 初始化存档()
    {
        数据 = 新的数据树();
        if (!初始化新档完整性基线(数据)) return 放弃("新档完整性基线初始化失败，已停止保存默认存档");
        if (!数据.装备.装备初始化()) return 放弃("新档装备初始化失败，已停止保存默认存档");

        红点系统.检测功能首次开放();
        神迹初始化();
        if (!技能初始化(数据)) return 放弃("新档初始技能初始化失败，已停止保存默认存档");

        加载状态 = 存档加载状态.已创建新档;
        return 立即保存() || 放弃("新档初始化完成，但首次写入失败");

        bool 放弃(string 原因)
        {
            Log.Error(原因);
            数据 = null;
            return false;
        }
    }

    static 游戏数据 新的数据树()
    {
        var 树 = new 游戏数据 { 游戏版本 = 游戏版本 };
        树.确保版本信息().数据结构版本 = 当前数据结构版本;
        写入当前存档域(树);
        foreach (存档块 块 in 树.各块) 块.开局();
        return 树;
    }

    /// <summary>让每一块都带上有效的认证码；积分商店的一向到第一次读档才签。</summary>
    static bool 初始化新档完整性基线(游戏数据 树) => 树.各块.All(块 => 块 == 树.小游戏积分商店 || 块.验收() == null);

    static bool 技能初始化(游戏数据 树)
    {
        if (树.技能.添加指定技能(初始技能ID, 1) == null) return false;
        Array.Fill(树.携带的特殊技能ID, 初始技能ID);
        树.更新携带技能认证码();
        return true;
    }
}
