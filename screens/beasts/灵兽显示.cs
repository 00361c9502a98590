/*
 * Gives pets and their skills one look across the screens: icons, skill cells, skill names in a
 * sentence and quality tabs. Skill cells take their appearance from 技能 and open the detail panel
 * unless given another action. Written lists run from the highest quality down and drop IDs
 * without data, since a null quality fails the comparison. Tab 0 means no filter and later tabs
 * are shifted by one, so tab 2 is the quality with value 1.
 */
using Ink;

namespace 青砚山;

/// <summary>灵兽和它们的技能在各处的样子。</summary>
public static class 灵兽显示
{
    /// <summary>没有灵兽的地方是个问号。</summary>
    public static Sprite? 加载灵兽图标(灵兽基类? 灵兽) => Resources.Sprite(灵兽 == null ? "图标/通用/问号" : $"图标/灵兽/灵兽图标/{灵兽.灵兽名称}");

    /// <summary>
    /// Borrows the look of a reward of one skill book, so a skill and its book match.
    /// </summary>
    public static 奖励样子 技能(int 技能ID) => 奖励样子.看(new(奖励.灵兽技能书, 1, 技能ID));

    /// <summary>数量是零就不写；按下时打开详情，除非另有吩咐。</summary>
    public static void 显示灵兽技能(this 物品按钮 格子, int 技能ID, int 数量 = 0, string 签 = "", Action? 按下 = null) =>
        格子.显示(技能(技能ID), 数量 > 0 ? 数值显示工具.格式化(数量) : "", 签, 按下 ?? (() => 灵兽技能详情面板.打开(技能ID)));

    /// <summary>往一格格的列表里摆这些技能，点开看详情。</summary>
    public static void 摆出技能(Node 列表, List<int> 技能) => 列表.铺开(技能, (格, 技能ID) => 格.Get<物品按钮>()!.显示灵兽技能(技能ID));

    /// <summary>越难得越在前。</summary>
    public static string 写技能(IEnumerable<int> 技能, 灵兽技能品质 起码 = 灵兽技能品质.低级) => string.Join('、',
        from 技能ID in 技能
        let 一项 = 灵兽技能名录.根据ID获得技能数据(技能ID)
        where 一项?.技能品质 >= 起码
        orderby 一项.技能品质 descending
        select Text.Unbroken(一项.技能名称));

    /// <summary>其中的高级和超级；没有为空。</summary>
    public static string 写难得的(IEnumerable<int> 技能) => 写技能(技能, 起码: 灵兽技能品质.高级);

    /// <summary>四个页签依次是全部和各品质，全部为空。</summary>
    public static void 绑定品质页签(Node 切换栏, Action<灵兽技能品质?> 选中) =>
        切换栏.打开时(第几个 => 选中(第几个 == 0 ? null : (灵兽技能品质)(第几个 - 1)));
}
