/*
 * Takes over the shared Dice.Rules while it lives and gives the old dice back on Dispose, so wrap
 * it in using.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>照剧本一个个掷出来，零到一；剧本完了就一直是最后一个。</summary>
sealed class 剧本骰 : Dice, IDisposable
{
    readonly Dice 原来 = Rules;
    readonly Queue<float> 剧本 = [];
    float 数;

    public 剧本骰(params float[] 各数) : base(0)
    {
        Rules = this;
        接着(各数);
    }

    public void 接着(params float[] 各数)
    {
        剧本.Clear();
        foreach (float 一个 in 各数) 剧本.Enqueue(一个);
    }

    public override float Float() => 数 = 剧本.TryDequeue(out float 下一个) ? 下一个 : 数;

    /// <summary>
    /// A roll of 1 would land on the excluded upper end; the cap makes it to - 1.
    /// </summary>
    public override int Int(int from, int to) => Math.Min(to - 1, from + (int)(Float() * (to - from)));

    public void Dispose() => Rules = 原来;
}
