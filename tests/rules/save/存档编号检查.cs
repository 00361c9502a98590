/*
 * Pins the count, order and content of the tables whose entries saves refer to. 各表 turns each
 * table into a sequence of strings, one per entry, built from its number and mostly its name too.
 * The single test looks a table up by its key, copies it to an array and compares length and
 * fingerprint with the values in its InlineData row. 枚举 does the same job for enums, and 读表 serves
 * tables that must be loaded before they can be read.
 */
using System.Security.Cryptography;
using System.Text;

namespace 青砚山.检查;

/// <summary>
/// 存档只记编号、次序和数值，这里把它们全都钉住。
/// 哪张表变了就会报出来：添在末尾没有关系，换上新的个数与指纹；改动或删去已有的，旧存档就读不对了。
/// </summary>
public class 存档编号检查
{
    /// <summary>
    /// A key here must match the first InlineData argument exactly, because a missing key throws.
    /// An entry added here without an InlineData row is not checked.
    /// </summary>
    static readonly Dictionary<string, IEnumerable<string>> 各表 = new()
    {
        ["技能"] = 技能名录.全部.Select(项 => $"{项.技能ID}{项.技能名称}"),
        ["灵兽技能"] = 灵兽技能名录.全部.Select(项 => $"{项.技能ID}{项.技能名称}"),
        ["异宝"] = 异宝配置库.全部.Select(项 => $"{项.id}{项.名称}"),
        ["经脉"] = 经脉升级系统.获取所有经脉升级配置().Select(项 => $"{项.ID}{项.名称}"),
        ["成就"] = 成就配置表.所有成就.Select(项 => $"{项.ID}{项.描述}"),
        ["成就点奖励"] = 成就点奖励系统.获取所有奖励节点().Select(项 => $"{项.所需成就点}"),
        ["通关奖励"] = 通关奖励系统.获取所有奖励节点().Select(项 => $"{项.关卡}"),
        ["太虚古妖伤害奖励"] = 太虚古妖管理器.伤害奖励配置.Select(项 => $"{项.所需伤害}"),
        ["妖市商品"] = 妖市货单.全部.Select(项 => $"{项.模板ID}{项.奖励类型}{项.目标ID}"),
        ["每日限购"] = 限购商店系统.每日商品.Select(项 => $"{项.内容}"),
        ["永久限购"] = 限购商店系统.永久商品.Select(项 => $"{项.内容}"),
        ["试炼之地"] = 枚举<试炼之地副本类型>(),
        ["物品"] = 读表(物品表.物品载入, () => 物品表.全部.Select(项 => $"{项.id}{项.名称}")),
        ["妖灵"] = 读表(锁妖塔表.锁妖塔载入, () => 锁妖塔表.全部.Select(项 => $"{项.id}{项.名称}")),
        ["丹药"] = 读表(丹药表.丹药配置载入, () => 丹药表.全部.Select(项 => $"{项.物品ID}")),
        ["属性"] = 枚举<属性列表>(),
        ["装备部位"] = 枚举<装备类型>(),
        ["装备品质"] = 枚举<装备品质>(),
        ["词缀成色"] = 枚举<品质等级>(),
        ["套装"] = 枚举<套装类型>(),
    };

    [Theory]
    [InlineData("技能", 77, "3C526C88D186")]
    [InlineData("灵兽技能", 69, "8B4EB3966FB1")]
    [InlineData("异宝", 58, "B239482C7DBD")]
    [InlineData("经脉", 15, "9432C7F991DC")]
    [InlineData("成就", 164, "9D10711406ED")]
    [InlineData("成就点奖励", 28, "8A28B2430C76")]
    [InlineData("通关奖励", 24, "299B82CB6FDE")]
    [InlineData("太虚古妖伤害奖励", 27, "F87DFC9EC4D3")]
    [InlineData("妖市商品", 26, "7B78B875BB2B")]
    [InlineData("每日限购", 7, "7E42D15E312D")]
    [InlineData("永久限购", 14, "C6F9AFF36057")]
    [InlineData("试炼之地", 3, "7A1124AD3287")]
    [InlineData("物品", 140, "C49F512BB6C1")]
    [InlineData("妖灵", 159, "237E44CCDA5C")]
    [InlineData("丹药", 31, "BE8DBECFD7CE")]
    [InlineData("属性", 47, "9C71C514280E")]
    [InlineData("装备部位", 6, "B5DBB2E51209")]
    [InlineData("装备品质", 6, "1D7113DE83D1")]
    [InlineData("词缀成色", 15, "906E47D4B537")]
    [InlineData("套装", 12, "7633916A75C4")]
    public void 编号与次序不变(string 表, int 个数, string 指纹)
    {
        string[] 内容 = [.. 各表[表]];

        // Comparing both values as one tuple makes a failure print the actual count and
        // fingerprint together.
        Assert.Equal((个数, 指纹), (内容.Length, 取指纹(内容)));
    }

    /// <summary>
    /// Hashes the lines joined by newlines, so swapping two entries changes the result as surely as
    /// editing one. Twelve hex digits keep the first 6 bytes of the SHA-256.
    /// </summary>
    static string 取指纹(string[] 内容) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', 内容))))[..12];

    /// <summary>
    /// Enum.GetValues sorts by value, so moving a member in the source changes nothing, while
    /// renaming or renumbering it does.
    /// </summary>
    static IEnumerable<string> 枚举<种类>() where 种类 : struct, Enum =>
        Enum.GetValues<种类>().Select(值 => $"{Convert.ToInt32(值)}{值}");

    static string[] 读表(Action 载入, Func<IEnumerable<string>> 内容)
    {
        // Loading must come first, since 内容 reads the table that 载入 fills.
        载入();
        return [.. 内容()];
    }
}
