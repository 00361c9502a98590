namespace 青砚山;

/// <summary>妖市的一级：升到这一级花什么，进哪些货、一次进几个。</summary>
public sealed record 妖市等级配置(int 等级, int 升级需要妖市石, int 升级需要妖晶, params 权重条目<(商店商品模板 商品, int 最小数量, int 最大数量)>[] 商品池);
