namespace 青砚山.画师;

public sealed class 山水图 : 图片族
{
    public IEnumerable<图片> 各图() => [new("图标/界面/山水", 1080, 2340, 布 =>
    {
        布.Scale(0.75f);
        山水.画(布);
    }) { 必须无损 = true }];
}
