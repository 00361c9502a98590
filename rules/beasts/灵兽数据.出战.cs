namespace 青砚山;

public sealed partial class 灵兽数据
{
    /// <summary>没有指定谁出战时，是第一只。</summary>
    public 灵兽基类? 获取出战灵兽() => 灵兽列表.Find(兽 => 兽.是否出战) ?? 灵兽列表.FirstOrDefault();
}
