namespace 青砚山;

/// <summary>背包满了以后掉的，只好分解。一共几件，最好的是哪一件，留着告诉玩家。</summary>
public sealed class 装不下的装备
{
    public int 件数 { get; set; }
    public 装备品质 最好品质 { get; set; }
    public int 最好等阶 { get; set; }
    public string 最好名称 { get; set; } = "";

    /// <summary>玩家已经知道；腾出地方以前不再提。</summary>
    public bool 说过 { get; set; }

    internal void 记下(装备实例 装备)
    {
        件数++;
        if (件数 > 1 && (装备.品质, 装备.当前等级).CompareTo((最好品质, 最好等阶)) <= 0) return;
        (最好品质, 最好等阶, 最好名称) = (装备.品质, 装备.当前等级, 装备.装备名称);
    }
}
