namespace 青砚山;

/// <summary>服务器记着的一次购买：积分已经扣了，东西还要游戏自己发。</summary>
public sealed record 小游戏积分购买响应(string? purchase_id, string? product_id, int quantity, int unit_points_cost, int points_cost, int catalog_version, int balance);
