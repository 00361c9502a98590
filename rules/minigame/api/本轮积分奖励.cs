/*
 * Tells a round's rank and points, and prints as a sentence.
 */
namespace 青砚山;

public sealed record 本轮积分奖励(int rank, int points)
{
    public override string ToString() => $"本轮第 {rank} 名，获得 {points} 小游戏积分";
}
