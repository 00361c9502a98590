namespace 青砚山;

/// <summary>一种丹药的炼制档位，次数从少到多；到过的档位全都算数。</summary>
public sealed record 丹药炼制属性配置(int 物品ID, IReadOnlyList<丹药炼制档位> 档位列表);
