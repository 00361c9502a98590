/*
 * Builds an item and puts it into its just-dropped state. The constructor gives it identity, slot
 * and tier. 应用新版掉落数据 then sets quality and clears the affixes, so affixes must be rolled after it.
 */
namespace 青砚山;

public sealed partial class 装备实例
{
    public const int 最高等阶 = 50;

    public 装备实例(装备类型 类型, int 等级)
    {
        确保装备ID();
        this.类型 = 类型;
        当前等级 = Math.Max(1, 等级);
        // 品质 still holds its default here, so this multiplier is provisional until 应用新版掉落数据 rolls
        // one for the real quality.
        基础属性倍率 = 装备生成器.获取品质基础倍率中值(品质);
    }

    public void 确保装备ID()
    {
        if (string.IsNullOrWhiteSpace(装备ID)) 装备ID = Guid.NewGuid().ToString("N");
    }

    /// <summary>刚掉落的样子：没有词缀，强化次数一次未用。</summary>
    public void 应用新版掉落数据(装备品质 品质, int 强化次数)
    {
        this.品质 = 品质;
        this.强化次数 = 剩余强化次数 = Math.Max(0, 强化次数);
        洗练次数 = 0;
        基础属性倍率 = 装备生成器.随机品质基础倍率(品质);
        不可洗练词缀 = [];
        可洗练词缀 = new 词缀数据?[可洗练词缀槽数];
        套装词缀 = null;
    }
}
