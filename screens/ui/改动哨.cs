namespace 青砚山;

/// <summary>替界面看着存档里的一块：改过没有，或者整棵树换过没有。</summary>
public struct 改动哨
{
    集合认证记录? _块;
    int _次数;

    /// <summary>跟上次问时比；头一回问，有东西就算变。</summary>
    public bool 变了(集合认证记录? 现在)
    {
        int 次数 = 现在?.改动次数 ?? 0;
        if (现在 == _块 && 次数 == _次数) return false;
        (_块, _次数) = (现在, 次数);
        return true;
    }
}
