/*
 * Gate for trees from outside: missing blocks are filled, the version migration and one-time
 * repairs run, then the blocks check themselves and the first failure is returned.
 */
namespace 青砚山;

/// <summary>外来的树（存档、备份、云端）先补全、修好、逐块核对认证码，全部通过才能成为数据树。</summary>
public partial class 存档系统
{
    bool 尝试规范化并校验(游戏数据? 候选, out string? 错误)
    {
        错误 = 规范化并校验(候选, 获取北京日期(), out bool 需要写回);
        // OR-ed in, so a write-back request raised by an earlier candidate is kept.
        _本次加载需要迁移保存 |= 需要写回;
        return 错误 is null;
    }

    /// <summary>通过返回空，否则返回第一个原因，这棵树就不能再用。</summary>
    internal static string? 规范化并校验(游戏数据? 树, DateOnly 北京日期, out bool 需要写回)
    {
        需要写回 = false;
        if (树 is null) return "无法反序列化游戏数据";
        树.补上缺的块();
        if (准备存档版本迁移(树, out 需要写回) is { } 版本错误) return 版本错误;
        需要写回 |= 尝试补偿快速挂机次数语义迁移(树);
        需要写回 |= 尝试修复VIP升满异常(树, 北京日期);

        // 装备最先：几块都坏了，原因说的是它。
        foreach (存档块 块 in 树.各块.OrderBy(块 => 块 != 树.装备))
            if (块.验收() is { } 错误) return 错误;
        同步当前模块认证版本(树);
        return null;
    }
}
