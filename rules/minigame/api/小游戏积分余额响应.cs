/*
 * Carries the points balance returned by 获取小游戏积分余额.
 */
namespace 青砚山;

public sealed record 小游戏积分余额响应(int balance);
