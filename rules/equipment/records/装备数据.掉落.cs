/*
 * Decides what happens to incoming loot and finds items by ID. 处理掉落装备 skips nulls and known IDs,
 * applies the retention settings, admits the most valuable items that fit and breaks down the
 * rest. 留不下的 forecasts that outcome without moving anything.
 */
namespace 青砚山;

public sealed partial class 装备数据
{
    /// <summary>合保留设置的进背包，装不下时留下珍贵的；其余当场分解。不论多少件，只签名和发放一次。</summary>
    public 掉落去向 处理掉落装备(params IEnumerable<装备实例?> 各件)
    {
        确保装备保留设置();
        var 已持有 = 所有装备().Select(装备 => 装备.装备ID).ToHashSet();
        List<装备实例> 新来 = [];
        foreach (装备实例? 装备 in 各件)
        {
            装备?.确保装备ID();
            // Add also catches repeats within the batch; an item already held is neither stored
            // nor paid for.
            if (装备 != null && 已持有.Add(装备.装备ID)) 新来.Add(装备);
        }
        List<装备实例> 想留 = 新来.FindAll(装备 => !保留设置.是否分解(装备));
        // With five items wanted and three places free, the three highest 珍贵 enter; ties go to the
        // earlier arrival. The set is built before the backpack grows, so the free count is still
        // the original one.
        var 入包 = 想留.OrderByDescending(装备 => 装备.珍贵).Take(背包空格).ToHashSet();

        foreach (装备实例 装备 in 想留)
        {
            if (入包.Contains(装备)) 装备背包.Add(装备);
            else 装不下的.记下(装备);
        }
        // Pays for unwanted and overflowing items alike.
        装备分解结果 合计 = 计算分解收益(新来.Where(装备 => !入包.Contains(装备)));
        发放分解收益(合计);
        if (入包.Count > 0)
        {
            确认改动();
            红点系统.批量标记未读(红点Key.新入包装备, [.. 入包.Select(装备 => 装备.装备ID!)]);
        }
        return new(入包.Count, 合计);
    }

    /// <summary>这几件现在来，哪些留不下，一个原因一句。</summary>
    public IEnumerable<string> 留不下的(IReadOnlyCollection<装备实例> 各件)
    {
        确保装备保留设置();
        // Zero or negative when the rest fits. Ten items with 4 unwanted and 2 places free leave 4
        // without room.
        int 不要 = 各件.Count(保留设置.是否分解), 装不下 = 各件.Count - 不要 - 背包空格;
        if (不要 > 0) yield return $"分解设置不留其中{不要}件（{string.Join('、', 保留设置.各条规则())}）";
        if (装不下 > 0) yield return $"背包装不下其中{装不下}件";
    }

    /// <summary>三套和背包里的每一件。</summary>
    public IEnumerable<装备实例> 所有装备() => 各套.SelectMany(套 => 套).Concat(装备背包).OfType<装备实例>();

    /// <summary>数据树会整棵换掉，所以界面只记编号，用的时候再找。</summary>
    public 装备实例? 查找(string? 装备ID) => 所有装备().FirstOrDefault(装备 => 装备.装备ID == 装备ID);
}
