/*
 * Covers the start of an item's life and its repair after loading. The constructor assigns
 * identity, slot and tier, and 应用新版掉落数据 resets the item to an unenhanced drop. 修复存档数据 restores the
 * ranges that other code relies on and leaves valid values as they are.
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
        基础属性倍率 = 装备生成器.获取品质基础倍率中值(品质);
    }

    public void 确保装备ID()
    {
        // An existing ID is kept, because lookups and duplicate checks identify the item by it.
        if (string.IsNullOrWhiteSpace(装备ID)) 装备ID = Guid.NewGuid().ToString("N");
    }

    /// <summary>刚掉落的样子：没有词缀，强化次数一次未用。</summary>
    public void 应用新版掉落数据(装备品质 品质, int 强化次数)
    {
        this.品质 = 品质;
        // Equal totals make 已强化次数 zero.
        this.强化次数 = 剩余强化次数 = Math.Max(0, 强化次数);
        洗练次数 = 0;
        基础属性倍率 = 装备生成器.随机品质基础倍率(品质);
        不可洗练词缀 = [];
        可洗练词缀 = new 词缀数据?[可洗练词缀槽数];
        套装词缀 = null;
    }

    /// <summary>读档后把不可能的数值改回范围之内。</summary>
    public void 修复存档数据()
    {
        确保装备ID();
        当前等级 = Math.Clamp(当前等级, 1, 最高等阶);
        强化次数 = Math.Max(0, 强化次数);
        剩余强化次数 = Math.Clamp(剩余强化次数, 0, 强化次数);
        洗练次数 = Math.Max(0, 洗练次数);
        if (!(基础属性倍率 > 0)) 基础属性倍率 = 装备生成器.获取品质基础倍率中值(品质);
        不可洗练词缀 ??= [];
        if (可洗练词缀 is not { Length: 可洗练词缀槽数 })
        {
            var 原有 = 可洗练词缀 ?? [];
            // Resizing keeps the leading slots: two entries gain two empty ones, six lose the last
            // two.
            Array.Resize(ref 原有, 可洗练词缀槽数);
            可洗练词缀 = 原有;
        }
    }
}
