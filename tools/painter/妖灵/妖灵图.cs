namespace 青砚山.画师;

/// <summary>锁妖塔的妖灵，表里有谁就画谁。</summary>
public sealed class 妖灵图 : 图片族
{
    const int 边长 = 512;

    public IEnumerable<图片> 各图()
    {
        锁妖塔表.锁妖塔载入();
        return 锁妖塔表.全部.Select(灵 => new 图片($"图标/锁妖塔/{灵.名称}_{灵.id}", 边长, 布 => 妖灵画师.画(布, 灵.名称, (int)灵.品质, 边长)));
    }
}
