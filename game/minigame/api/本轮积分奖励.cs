/*
 * Pairs a rank with the points it earns.
 */
namespace 青砚山;

public sealed record 本轮积分奖励(int rank, int points);
