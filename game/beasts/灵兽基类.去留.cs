/*
 * Moves beasts in and out of the saved list and sets their fielded and locked flags, recording
 * each change in the save.
 */
namespace 青砚山;

/// <summary>收养、上阵、锁定、放生；后三样只对存档里的灵兽有用。</summary>
public sealed partial class 灵兽基类
{
    static 灵兽数据 全体 => 快捷_存档.存档.灵兽;

    /// <summary>放生，或者合成时作副宠。</summary>
    public bool 可以舍弃 => !是否出战 && !是否锁定;

    public void 收养()
    {
        全体.灵兽列表.Add(this);
        全体.记下改动();
        上层接口.报告灵兽变化(this);
    }

    /// <summary>只有它出战，排到最前；战斗随后按它的技能重来。</summary>
    public bool 上阵灵兽()
    {
        // A beast outside the saved list is refused before any flag changes.
        if (!全体.灵兽列表.Remove(this)) return false;
        全体.灵兽列表.Insert(0, this);
        foreach (灵兽基类 兽 in 全体.灵兽列表) 兽.是否出战 = 兽 == this;
        全体.记下改动();
        属性变更通知.标记属性变更();
        上层接口.报告新手任务(新手任务条件.上阵灵兽, 1, 1);
        return true;
    }

    public void 切换锁定()
    {
        是否锁定 = !是否锁定;
        全体.记下改动();
    }

    /// <summary>什么也换不回来。</summary>
    public bool 放生()
    {
        // The guard runs first, so a fielded or locked beast is never removed.
        if (!可以舍弃 || !全体.灵兽列表.Remove(this)) return false;
        全体.记下改动();
        return true;
    }
}
