/*
 * Tracks loot that found no room, so that the player is told only when there is something new to
 * say. 记下 counts items and keeps the most valuable, and 该说 compares them with the thresholds left
 * by the last 说完了. 有地方了 discards the untold tally once space appears.
 */
namespace 青砚山;

/// <summary>背包满了以后掉的，只好分解。说过以后又有几件，最好的是哪一件，留着告诉玩家。</summary>
public sealed class 装不下的装备
{
    /// <summary>一件一件地丢，不用每次都说。</summary>
    const int 攒够才再说 = 30;

    /// <summary>腾出这么多格，再满时才从头说起；一件一件地清，也不用每次都说。</summary>
    const int 腾出才算 = 30;

    /// <summary>同一品质的，高出这么多阶才算更好。</summary>
    const int 高几阶 = 3;

    /// <summary>
    /// Both thresholds start at 0, so the first item recorded already makes 该说 true.
    /// </summary>
    int 上次件数;
    int 更好的起点;

    public int 件数 { get; private set; }
    public 装备实例? 最好的 { get; private set; }

    /// <summary>还没说过；或者说过以后，丢的比那次说的更多，或者好出一截。</summary>
    public bool 该说 => 最好的 != null && (件数 > 上次件数 || 最好的.珍贵 >= 更好的起点);

    internal void 记下(装备实例 装备)
    {
        件数++;
        // The strict comparison keeps the earlier item on a tie.
        if (最好的 == null || 装备.珍贵 > 最好的.珍贵) 最好的 = 装备;
    }

    public void 说完了()
    {
        // After telling of 5 items with a best 珍贵 of 205, 该说 waits for a 31st item or one worth
        // 208.
        if (最好的 == null) return;
        (上次件数, 更好的起点) = (Math.Max(件数, 攒够才再说), 最好的.珍贵 + 高几阶);
        (件数, 最好的) = (0, null);
    }

    /// <summary>「背包满了」不再是真话，没说的就不说了。</summary>
    internal void 有地方了(int 空格)
    {
        (件数, 最好的) = (0, null);
        if (空格 >= 腾出才算) (上次件数, 更好的起点) = (0, 0);
    }
}
