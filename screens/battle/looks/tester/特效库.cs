/*
 * Keeps a list of effects and a current index that wraps round at both ends.
 */
using Ink;

namespace 青砚山;

/// <summary>一列特效，和其中挑着的一个。</summary>
public sealed class 特效库 : Behaviour
{
    public IReadOnlyList<string> 模板 { get; set; } = 特效.全部;
    public int 当前索引 { get; set; }

    /// <summary>到了头就从另一头再来。</summary>
    public void 上一个() => 移动(-1);
    public void 下一个() => 移动(1);

    void 移动(int 步)
    {
        // Adding Count keeps the remainder from going negative: with 5 entries, index 0 and step
        // -1 give 4.
        if (模板.Count > 0) 当前索引 = (当前索引 + 步 + 模板.Count) % 模板.Count;
    }
}
