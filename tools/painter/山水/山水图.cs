namespace 青砚山.画师;

public sealed class 山水图 : 图片族
{
    /// <summary>远景画得小：它在暗处，像没有对上焦。</summary>
    const float 远景外 = 1900, 远景比例 = 0.25f;

    public IEnumerable<图片> 各图() => [
        new("图标/界面/山水", 1080, 2340, 布 =>
        {
            布.Scale(0.75f);
            山水.画(布);
        }) { 必须无损 = true },
        new("图标/界面/远景", (int)((1440 + (2 * 远景外)) * 远景比例), (int)(3120 * 远景比例), 布 =>
        {
            布.Scale(远景比例);
            布.Translate(远景外, 0);
            山水.画远景(布, 远景外);
        }) { 必须无损 = true }];
}
