namespace 青砚山;

/// <summary>同一种丹药炼够次数，加一份属性。</summary>
public sealed record 丹药炼制档位(int 炼制次数, IReadOnlyList<丹药属性> 属性列表);
