namespace 青砚山.画师;

/// <summary>太虚古妖挑战里的厄宙。</summary>
public sealed class 古妖图 : 图片族
{
    const int 边长 = 768;

    public IEnumerable<图片> 各图() => [new("图标/太虚古妖/厄宙_战斗", 边长, 布 => 妖灵画师.画(布, "厄宙", 4, 边长))];
}
