/*
 * Counters the ground's flattening: 扁 0.5 with 跟着缩 0.4 gives scale (0.8, 1.6), which looks like
 * 0.8 both ways.
 */
using Ink;

namespace 青砚山;

/// <summary>立在地面上的一样东西：地面扁了，它不跟着扁，只是小一些。</summary>
public sealed class 立着 : Behaviour
{
    /// <summary>零是不变小，一是和地面缩得一样多。</summary>
    public float 跟着缩 { get; set; }

    public void 站直(float 扁)
    {
        float 大小 = 1 - (跟着缩 * (1 - 扁));
        Node.Scale = new(大小, 大小 / 扁);
    }
}
