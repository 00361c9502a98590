/*
 * Puts itself in place of the shared Rules dice and puts the captured one back on Dispose, so
 * nested uses must end in reverse order.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>每次都掷出同一个数，用完换回原来的骰子。</summary>
sealed class 定数骰 : Dice, IDisposable
{
    readonly Dice 原来 = Rules;
    readonly float 数;

    public 定数骰(float 数) : base(0)
    {
        this.数 = 数;
        Rules = this;
    }

    public override float Float() => 数;

    public void Dispose() => Rules = 原来;
}
