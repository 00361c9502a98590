/*
 * Carries the rows of the daily or total leaderboard; items may be null.
 */
namespace 青砚山;

public sealed record 排行榜响应(玩家排行项[]? items);
