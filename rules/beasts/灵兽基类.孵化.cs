/*
 * Hatches random beasts without storing them. 孵化 gathers the ids in use and calls 孵一只 as the
 * caller enumerates. That method picks a breed, gives the beast its innate skill and fills up from
 * the non-super skills.
 */
using Ink;

namespace 青砚山;

public sealed partial class 灵兽基类
{
    const float 普通品种概率 = 0.95f;

    /// <summary>孵出一窝，编号各不相同，还没有放进存档。要一只才孵一只。</summary>
    public static IEnumerable<灵兽基类> 孵化(int 技能数量, int 只数)
    {
        // Shared by the whole brood and extended on each hatch, so siblings cannot get the same id
        // before they are stored.
        HashSet<int> 用过的编号 = [.. (存档系统.实例?.数据?.灵兽.灵兽列表 ?? []).Select(static 兽 => 兽.灵兽ID)];
        for (int i = 0; i < 只数; i++) yield return 孵一只(技能数量, 用过的编号);
    }

    public static 灵兽基类 创建随机灵兽(int 技能数量) => 孵化(技能数量, 1).First();

    static 灵兽基类 孵一只(int 技能数量, HashSet<int> 用过的编号)
    {
        IReadOnlyList<灵兽品种> 品种表 = Dice.Rules.Float() < 普通品种概率 ? 普通灵兽品种 : 稀有灵兽品种;
        灵兽品种 品种 = 品种表[Dice.Rules.Int(0, 品种表.Count)];
        int 天生 = 品种.天生技能.技能ID;
        List<int> 候选 = 获取随机补充技能列表([天生]);

        var 灵兽 = new 灵兽基类 { 灵兽ID = 生成唯一灵兽ID(用过的编号), 灵兽名称 = 品种.名称, 技能列表 = [天生] };
        // The innate skill counts towards the total: asking for 3 draws 2 more, and asking for 0
        // still gives 1.
        for (int 还差 = Math.Clamp(技能数量, 1, 最大技能数量) - 1; 还差 > 0; 还差--) 灵兽.技能列表.Add(抽走一个(候选));
        灵兽.签好();
        return 灵兽;
    }

    static int 生成唯一灵兽ID(HashSet<int> 用过的编号)
    {
        int 编号;
        do 编号 = Dice.Rules.Int(100000, 999999);
        while (!用过的编号.Add(编号));
        return 编号;
    }

    /// <summary>超级技能只能生来就会、打书或遗传得到。</summary>
    static List<int> 获取随机补充技能列表(List<int> 除去) =>
        [.. 灵兽技能名录.全部.Where(技能 => 技能.技能品质 != 灵兽技能品质.超级).Select(技能 => 技能.技能ID).Except(除去)];

    static int 抽走一个(List<int> 候选)
    {
        int 位置 = Dice.Rules.Int(0, 候选.Count), 抽中 = 候选[位置];
        候选.RemoveAt(位置);
        return 抽中;
    }
}
