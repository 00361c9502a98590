/*
 * Maps the ten ring squares onto two saved arrays, two special cells and eight normal ones, and
 * moves skills between them. Squares 2–5 use normal cells 0–3 and squares 7–10 use cells 4–7. Zero
 * marks an empty cell. Each real change ends in 携带技能已变动.
 */
namespace 青砚山;

/// <summary>战斗环十格里带着的技能，格子从一数起：第一和第六格放特殊技能，其余八格放普通技能。</summary>
public sealed partial class 游戏数据
{
    /// <summary>这一格是那一类技能的第几格；放不下那一类就是 -1。</summary>
    public static int 获取技能栏下标(int 格子编号, bool 特殊技能) => (格子编号, 特殊技能) switch
    {
        (1, true) => 0,
        (6, true) => 1,
        ( >= 2 and <= 5, false) => 格子编号 - 2,
        ( >= 7 and <= 10, false) => 格子编号 - 3,
        _ => -1,
    };

    /// <summary>
    /// Hands out the saved array itself, so writes through it change the save data.
    /// </summary>
    int[] 技能栏(bool 特殊技能) => 特殊技能 ? 携带的特殊技能ID : 携带的普通技能ID;

    /// <summary>空格是零。</summary>
    public int 获取携带技能(int 格子编号)
    {
        bool 特殊格 = 格子编号 is 1 or 6;
        return 获取技能栏下标(格子编号, 特殊格) is >= 0 and var 下标 ? 技能栏(特殊格)[下标] : 0;
    }

    public bool 技能已携带(int 技能ID) => 技能ID > 0 && (携带的普通技能ID.Contains(技能ID) || 携带的特殊技能ID.Contains(技能ID));

    /// <summary>已经带着的，和那一格换位置；那一格放不下就不动。本来就在那一格的，什么也没有变。</summary>
    public bool 携带技能(技能基类 技能, int 格子编号)
    {
        int[] 栏 = 技能栏(技能.是否是特殊技能);
        int 下标 = 获取技能栏下标(格子编号, 技能.是否是特殊技能);
        if (下标 < 0) return false;
        // Returns success without recording a change or restarting anything.
        if (栏[下标] == 技能.技能ID) return true;

        // Find the old cell before writing the new one: moving A from square 2 onto B in square 5
        // leaves B in square 2.
        int 原处 = Array.IndexOf(栏, 技能.技能ID);
        if (原处 >= 0) 栏[原处] = 栏[下标];
        栏[下标] = 技能.技能ID;
        携带技能已变动();
        return true;
    }

    /// <summary>普通技能从每一格卸下；特殊技能是固定的。</summary>
    public bool 卸下技能(int 技能ID)
    {
        if (技能ID <= 0 || !携带的普通技能ID.Contains(技能ID)) return false;
        携带的普通技能ID.AsSpan().Replace(技能ID, 0);
        携带技能已变动();
        return true;
    }

    /// <summary>主角随即按新的技能重新上阵。</summary>
    void 携带技能已变动()
    {
        记下改动();
        属性变更通知.强制立即触发();
    }
}
