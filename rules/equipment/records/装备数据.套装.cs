/*
 * Moves items between the backpack and the set in use, switches sets, locks items and edits the
 * retention settings. Changes to equipment end in 确认改动. Changes to settings call only 记下改动,
 * because no item has changed.
 */
namespace 青砚山;

/// <summary>三套装备怎样穿换。</summary>
public sealed partial class 装备数据
{
    /// <summary>
    /// The array is new on each read but holds the live lists: editing a list takes effect,
    /// replacing an array element does not.
    /// </summary>
    internal List<装备实例?>[] 各套 => [各部位装备, 各部位装备2, 各部位装备3];

    public List<装备实例?> 获取当前套装备() => 获取套装备(当前使用的装备套索引);

    /// <summary>0 以外只有 1 和 2，别的都作 0。</summary>
    public List<装备实例?> 获取套装备(int 套索引) => 各套[套索引 is 1 or 2 ? 套索引 : 0];

    public bool 正穿着(装备实例? 装备) => 装备 != null && 获取当前套装备().Contains(装备);

    /// <summary>从背包穿到正在用的一套，换下的放回背包。不在背包里的穿不了。</summary>
    public bool 穿上(装备实例 装备)
    {
        // Taking the item out first frees its place, so a swap at 300 items goes to 299 and back
        // to 300.
        if (!装备背包.Remove(装备)) return false;
        List<装备实例?> 当前套 = 获取当前套装备();
        int 位置 = 装备类型转列表索引(装备.类型);
        if (当前套[位置] is { } 换下) 装备背包.Add(换下);
        当前套[位置] = 装备;
        确认改动(装备);
        红点系统.标记已读(红点Key.新入包装备, 装备.装备ID);
        return true;
    }

    /// <summary>没有这一套，或已经是这一套，返回 false。</summary>
    public bool 切换套装(int 索引)
    {
        if (索引 is < 0 or > 2 || 索引 == 当前使用的装备套索引) return false;
        当前使用的装备套索引 = 索引;
        确认改动();
        // 确认改动 was given no item and so refreshed no attributes, though the whole worn set has
        // changed.
        属性变更通知.标记属性变更();
        return true;
    }

    /// <summary>返回现在锁着没有。锁定的不会被分解。</summary>
    public bool 切换锁定状态(装备实例 装备)
    {
        装备.已锁定 = !装备.已锁定;
        确认改动();
        return 装备.已锁定;
    }

    public void 确保装备保留设置() => (保留设置 ??= new()).确保默认值();

    /// <summary>改过的设置马上生效，也管正在掉落的。</summary>
    public void 修改保留设置(Action<装备保留设置> 修改)
    {
        修改(保留设置);
        // Runs after the edit, so limits or lists the callback left out of range are corrected
        // before being recorded.
        确保装备保留设置();
        记下改动();
    }

    public void 重置保留设置()
    {
        保留设置 = new();
        修改保留设置(_ => { });
    }
}
