/*
 * Compares the block and count it is given with the pair it stored, and stores the new pair
 * whenever either differs.
 */
namespace 青砚山;

/// <summary>替界面看着存档里的一块，或者一种货币：改过没有，整棵树换过没有。</summary>
public struct 改动哨
{
    (集合认证记录? 块, long 数目) 上次;

    /// <summary>跟上次问时比；头一回问，有东西就算变。</summary>
    public bool 变了(集合认证记录? 块) => 变了((块, 块?.改动次数 ?? 0));

    public bool 变了(long 余额) => 变了((null, 余额));

    bool 变了((集合认证记录?, long) 现在)
    {
        if (现在 == 上次) return false;
        上次 = 现在;
        return true;
    }
}
