/*
 * Turns a ring cell, given by name or grid index, into the carried skill ID in the current save.
 */
namespace 青砚山;

/// <summary>主角绕着走的十个技能格。</summary>
public static class 战斗环
{
    /// <summary>十格按四列三行的格子阵排一圈，从左上角顺时针走；里面两格不是环上的。</summary>
    static readonly int[] 格子阵 = [1, 2, 3, 4, 10, 0, 0, 5, 9, 8, 7, 6];

    /// <summary>格子的名字是它的编号；“9999”是没有格子时的名字。</summary>
    public static int 根据格子名称对标技能(string 格子名称) => 格子名称 == "9999" ? -1
        : int.TryParse(格子名称, out int 格子编号) ? 快捷_存档.存档.获取携带技能(格子编号) : 0;

    /// <summary>
    /// An index outside the grid yields square 0, as the two inner cells do, and square 0 has no
    /// skill.
    /// </summary>
    public static int 根据下标对标技能(int 下标) => 快捷_存档.存档.获取携带技能(格子阵.ElementAtOrDefault(下标));
}
