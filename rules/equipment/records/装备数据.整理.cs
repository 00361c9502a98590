/*
 * Puts a newly created or loaded collection in order. 装备初始化 first refuses signed data that fails
 * verification, then completes the sets, repairs items and removes duplicates. Signing comes after
 * that, because each of these steps can change the signed text. False means the collection must
 * not be used as initialised.
 */
using Ink;

namespace 青砚山;

/// <summary>新得的、读来的装备，换上数据树之后先整理好。</summary>
public sealed partial class 装备数据
{
    /// <summary>每套正好六格，背包没有空项，没有两件装备编号相同，认证码有效。</summary>
    public bool 装备初始化()
    {
        // Must precede the normalising: signing afterwards would give a valid code to whatever had
        // been loaded.
        if (已迁移集合完整性 && !验证集合完整性())
        {
            Log.Error("装备集合完整性校验失败，拒绝规范化");
            return false;
        }

        各部位装备 = 初始化装备套(各部位装备);
        各部位装备2 = 初始化装备套(各部位装备2);
        各部位装备3 = 初始化装备套(各部位装备3);
        装备背包 ??= [];
        清理重复装备ID();
        确保装备保留设置();

        if (已迁移集合完整性) 更新集合认证码();
        else if (!确保集合完整性已迁移())
        {
            Log.Error("装备集合迁移失败");
            return false;
        }
        红点系统.修复存档数据();
        return 验证集合完整性();
    }

    static List<装备实例?> 初始化装备套(List<装备实例?>? 套)
    {
        // Only a null or empty set receives starter items; six empty slots are a valid set and
        // stay empty.
        if (套 is not { Count: > 0 }) return 创建新版初始装备套();
        if (套.Count == 每套件数) return 套;
        // Four entries gain two nulls; eight are cut to the first six.
        return [.. 套.Take(每套件数), .. Enumerable.Repeat<装备实例?>(null, Math.Max(0, 每套件数 - 套.Count))];
    }

    /// <summary>
    /// The order must match 装备类型转列表索引, or 验证集合结构 rejects the set.
    /// </summary>
    static List<装备实例?> 创建新版初始装备套() =>
        [.. new[] { 装备类型.武器, 装备类型.衣服, 装备类型.头盔, 装备类型.鞋子, 装备类型.戒指, 装备类型.项链 }.Select(创建初始装备)];

    static 装备实例 创建初始装备(装备类型 类型)
    {
        var 装备 = new 装备实例(类型, 等级: 1);
        装备.应用新版掉落数据(装备品质.凡品, 强化次数: 5);
        // Replaces the random roll with a fixed value, so starter items of the same slot have
        // equal base attributes.
        装备.基础属性倍率 = 0.5f;
        装备.修复存档数据();
        return 装备;
    }

    /// <summary>先到先得：三套在前，背包从末尾查起。</summary>
    void 清理重复装备ID()
    {
        HashSet<string?> 已见 = [];
        foreach (List<装备实例?> 套 in 各套)
            for (int i = 0; i < 套.Count; i++)
                if (!留下(套[i])) 套[i] = null;
        // Going backwards keeps RemoveAt from shifting entries not yet visited.
        for (int i = 装备背包.Count - 1; i >= 0; i--)
            if (!留下(装备背包[i])) 装备背包.RemoveAt(i);

        bool 留下(装备实例? 件)
        {
            // Repair comes first because it supplies missing IDs; otherwise two items without one
            // would count as duplicates.
            件?.修复存档数据();
            return 件 != null && 已见.Add(件.装备ID);
        }
    }
}
