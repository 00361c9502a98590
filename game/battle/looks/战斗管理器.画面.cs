/*
 * Gives the battle manager its floating-text object, which is assigned from outside.
 */
using Ink;

namespace 青砚山;

public sealed partial class 战斗管理器
{
    public 战斗飘字 飘字 { get; set; } = null!;
}
