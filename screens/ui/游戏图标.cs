/*
 * Finds sprites for items, skills, equipment and qualities. Lookups by number go through 查找, which
 * indexes a folder on its first request and then answers from a static cache; equipment and skill
 * icons build a full path and ask Resources directly.
 */
using System.Globalization;
using Ink;

namespace 青砚山;

/// <summary>按编号找图标：文件名里最后一个下划线后面是编号。</summary>
public static class 游戏图标
{
    static readonly Dictionary<string, Dictionary<int, Sprite>> 缓存 = [];

    public static Sprite? 获取物品图标(int 物品ID) => 查找("图标/角色/物品", 物品ID);
    public static Sprite? 获取妖灵图标(int 妖灵ID) => 查找("图标/锁妖塔", 妖灵ID);
    public static Sprite? 获取异宝图标(int 异宝ID) => 查找("图标/异宝", 异宝ID);
    public static Sprite? 获取成就图标(int 成就ID) => 查找("图标/成就", 成就ID);

    public static Sprite? 获取装备图标(装备实例 装备) => Resources.Sprite(装备名录.图标路径(装备.当前等级, 装备.类型));

    /// <summary>技能书的图标就是它的技能。</summary>
    public static Sprite? 获取灵兽技能图标(int 技能ID) => 查找("图标/灵兽/灵兽技能", 技能ID);

    /// <summary>没有技能的格子是普通攻击。</summary>
    public static Sprite? 获取技能图标(技能基类? 技能) =>
        Resources.Sprite(技能 == null ? "图标/技能/普通攻击" : $"图标/技能/{技能.技能品质}技能图标/{技能.技能ID}");

    /// <summary>技能图标里画着的东西，没有底和框。</summary>
    public static Sprite? 获取技能法相(技能基类 技能) => Resources.Sprite($"图标/技能/法相/{技能.技能ID}");

    /// <summary>
    /// The file's number is the enum value plus one, so value 0 looks for a name ending in 1.
    /// </summary>
    public static Sprite? 获取品质背景(品质 品质) => 查找("图标/角色/品质", (int)品质 + 1);

    /// <summary>装备比别的多一种品质：套装。</summary>
    public static Sprite? 获取品质背景(装备品质 品质) => 查找("图标/角色/品质", (int)品质 + 1);

    static Sprite? 查找(string 目录, int 编号)
    {
        if (!缓存.TryGetValue(目录, out Dictionary<int, Sprite>? 图标)) 缓存[目录] = 图标 = 建立ID图标缓存(目录);
        return 图标.GetValueOrDefault(编号);
    }

    static Dictionary<int, Sprite> 建立ID图标缓存(string 目录)
    {
        Dictionary<int, Sprite> 图标 = [];
        // A name ending in _12 is kept under 12. Without an underscore LastIndexOf gives -1, so
        // the whole name is parsed; names that yield no number are skipped, and a repeated number
        // keeps the later sprite.
        foreach (Sprite 图 in Resources.Sprites(目录))
            if (int.TryParse(图.Name[(图.Name.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out int 编号)) 图标[编号] = 图;
        return 图标;
    }
}
