namespace 青砚山.画师;

/// <summary>同类的一批图。新添一族只需写一个实现它的类，画师自会找到。</summary>
public interface 图片族
{
    IEnumerable<图片> 各图();
}
