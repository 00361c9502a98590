namespace 青砚山;

public static partial class 物品合成系统
{
    /// <summary>是丹药，并且有丹方炼得出来。</summary>
    public static bool 是合法炼丹产出(int 产出ID) =>
        产出ID > 0
        && 炼丹表.Any(配方 => 配方.产出ID == 产出ID)
        && 存档系统.物品.Any(物品 => 物品.id == 产出ID)
        && 存档系统.丹药配置.Any(丹药 => 丹药.物品ID == 产出ID);
}
