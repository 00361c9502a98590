/*
 * Applies the amount when switched on and its negative when switched off; setting the same state
 * again does nothing.
 */
namespace 青砚山;

/// <summary>时有时无的加成：有的时候只加一份，没有了就收回。</summary>
sealed class 临时加成(float 数值, Action<float> 增加)
{
    public bool 生效
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            增加(value ? 数值 : -数值);
        }
    }
}
