namespace 青砚山.画师;

/// <summary>
/// 主角的动画，一张图一个画面，按名称次序放：图标/主角/run/00、01……每秒二十张。
/// 双脚总在图的左右正中、底边以上 <see cref="脚下"/> 像素处，面朝右。
/// </summary>
public sealed class 主角图 : 图片族
{
    const int 每秒 = 20, 高 = 340, 脚下 = 24;
    const float 倍 = .9f;

    static readonly (string 名, int 宽)[] 各动作 = [("idle", 300), ("run", 380), ("hurt0", 384), ("die", 480)];

    public IEnumerable<图片> 各图() =>
        from 动作 in 各动作
        from 号 in Enumerable.Range(0, (int)MathF.Round(主角动作.时长(动作.名) * 每秒))
        select new 图片($"图标/主角/{动作.名}/{号:00}", 动作.宽, 高, 布 =>
        {
            布.Translate(动作.宽 / 2f, 高 - 脚下);
            主角.画(布, 动作.名, 号 / (float)每秒, 倍);
        });
}
