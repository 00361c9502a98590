namespace 青砚山;

/// <summary>扣了积分、还没有确认领到的购买。</summary>
public sealed record 小游戏积分待处理响应(小游戏积分购买响应?[]? items);
