/*
 * Changes the saved beast list for adopting, deploying, locking and releasing. Each operation
 * alters the list first, then calls 记下改动, and raises events last, so listeners see the finished
 * state.
 */
namespace 青砚山;

/// <summary>收养、上阵、锁定、放生；后三样只对存档里的灵兽有用。</summary>
public sealed partial class 灵兽基类
{
    /// <summary>得到这些灵兽，或者它们的技能变了。</summary>
    public static event Action<IReadOnlyCollection<灵兽基类>>? 技能已变;
    public static event Action? 已上阵;

    static 灵兽数据 全体 => 快捷_存档.存档.灵兽;

    /// <summary>跟着主角打的就是它；没有派谁时，是第一只。</summary>
    public bool 正在出战 => this == 全体.获取出战灵兽();

    /// <summary>放生，或者合成时作副宠。</summary>
    public bool 可以舍弃 => !是否出战 && !是否锁定;

    /// <summary>一窝一起收养：攒了一个月的蛋同时孵出来，也只签一次名，只说一声。</summary>
    public static void 收养(params IReadOnlyCollection<灵兽基类> 一窝)
    {
        全体.灵兽列表.AddRange(一窝);
        全体.记下改动();
        技能已变?.Invoke(一窝);
    }

    /// <summary>只有它出战，排到最前；战斗随后按它的技能重来。</summary>
    public bool 上阵灵兽()
    {
        // A beast outside the save returns false with nothing changed.
        if (!全体.灵兽列表.Remove(this)) return false;
        全体.灵兽列表.Insert(0, this);
        // Sets the flag on every beast, which keeps at most one deployed as 验证集合结构 demands.
        foreach (灵兽基类 兽 in 全体.灵兽列表) 兽.是否出战 = 兽 == this;
        全体.记下改动();
        属性变更通知.标记属性变更();
        已上阵?.Invoke();
        return true;
    }

    public void 切换灵兽锁定()
    {
        是否锁定 = !是否锁定;
        全体.记下改动();
    }

    /// <summary>什么也换不回来。</summary>
    public bool 放生()
    {
        // The check comes first, so a deployed or locked beast is never removed.
        if (!可以舍弃 || !全体.灵兽列表.Remove(this)) return false;
        全体.记下改动();
        return true;
    }
}
