/*
 * Walks the hero round the ring of cells and triggers each cell he reaches. OnUpdate advances 进度
 * along the stretch from 起点 to 当前目标点, calls 触发当前格子 once the feet enter the target cell or the
 * stretch ends, then moves on to the next index. 瞬移 instead sets him down on successive cells and
 * triggers each at once. A trigger calls into 战场, which may restart the walk or teleport him, so
 * 位置变更版本 tells the interrupted step to stop. 初始化 has to run first: it fits the cells and puts him
 * on the first.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>主角沿战斗环一格一格走；脚一踏进哪格，哪格就触发。每一圈每格一次。</summary>
public sealed partial class 人物移动 : Behaviour
{
    技能格[] 需要移动的坐标 = [];
    int 当前目标点索引;
    int 上次触发格子索引 = -1;
    bool 当前目标格子已触发;
    Vector2 起点, 当前目标点;

    /// <summary>走向目标格的路程，走完是一。</summary>
    double 进度;

    /// <summary>重新起步或瞬移之后，先前那次触发就不再往下做。</summary>
    int 位置变更版本;

    bool 是否暂停, 正在瞬移;

    public 角色 角色脚本 { get; set; } = null!;

    /// <summary>十个格子所在的节点，依次名为 1 到 10；和主角在同一处坐标里。</summary>
    public Node 技能格子预制体 { get; set; } = null!;

    /// <summary>从主角的中心往下到脚底。</summary>
    public float 脚底UI偏移 { get; set; } = 243.25f;

    /// <summary>给开发者：空格键让主角停下或接着走。</summary>
    public bool 空格暂停 { get; set; }

    战斗管理器 战场 => 角色脚本.战场;

    protected override void OnCreated() => 需要移动的坐标 = [.. 技能格子预制体.GetAllBelow<技能格>()];

    /// <summary>回到第一格重新走，先触发它。</summary>
    public void 初始化()
    {
        位置变更版本++;
        上次触发格子索引 = -1;
        for (int 格 = 0; 格 < 需要移动的坐标.Length; 格++) 需要移动的坐标[格].装上(角色脚本.数据.获取格子技能(格));
        设置位置到格子(0);
    }

    protected override void OnUpdate()
    {
        if (空格暂停 && Input.Take(Key.Space)) 是否暂停 = !是否暂停;
        if (是否暂停 || !战场.交战中 || 战场.仙品溢出连斩进行中)
        {
            角色脚本.骨骼表现?.停下();
            return;
        }
        float 走一格耗时 = 角色脚本.数据.速度换算();
        进度 += Clock.Delta / 走一格耗时;
        Node.Position = Vector2.Lerp(起点, 当前目标点, (float)Math.Min(1, 进度));
        Vector2 方向 = 当前目标点 - 起点;
        // The larger axis decides the facing, so a vertical stretch still gives one: upwards
        // counts as right, downwards as left.
        角色脚本.骨骼表现?.走动(Math.Abs(方向.X) >= Math.Abs(方向.Y) ? 方向.X : 方向.Y, 走一格耗时);

        // The trigger comes before the step to the next cell. When it returns false the position
        // was already reset during the callback, and going on would advance from the new place
        // using the old step.
        if (!当前目标格子已触发 && (进度 >= 1 || 踏进目标格) && !触发当前格子()) return;
        if (进度 >= 1) 开始移动到下一个点();
    }

    bool 踏进目标格 => 需要移动的坐标[当前目标点索引].包含(Node.Position - new Vector2(0, 脚底UI偏移));

    Vector2 获取格子目标点(int 格) => 需要移动的坐标[格].Node.Position + new Vector2(0, 脚底UI偏移);

    /// <summary>
    /// 进度 starts at 1 with the cell untriggered, so after 初始化 the next update triggers it and walks
    /// on. 瞬移 triggers it straight away, and the next update then just leaves.
    /// </summary>
    void 设置位置到格子(int 格)
    {
        (当前目标点索引, 当前目标格子已触发, 进度) = (格, false, 1);
        Node.Position = 起点 = 当前目标点 = 获取格子目标点(格);
    }

    void 开始移动到下一个点()
    {
        当前目标点索引 = (当前目标点索引 + 1) % 需要移动的坐标.Length;
        当前目标格子已触发 = false;
        // Subtracting keeps the overshoot: at 1.2 the next stretch starts at 0.2, so pace does not
        // depend on frame length.
        进度 -= 1;
        (起点, 当前目标点) = (当前目标点, 获取格子目标点(当前目标点索引));
    }

    /// <summary>触发之中若重新起步或瞬移了，返回 false。</summary>
    bool 触发当前格子()
    {
        (int 格, int 版本) = (当前目标点索引, 位置变更版本);
        // Set before the callback, which may move the walk; set afterwards, it would mark a
        // different cell as done.
        当前目标格子已触发 = true;
        角色脚本.数据.当前格子伤害加成百分比 = 快捷_异宝.获取格子伤害加成(格 + 1);
        // Needs the index of the cell being left, so it runs before 上次触发格子索引 is overwritten.
        尝试重置离开格子遮罩();
        上次触发格子索引 = 格;
        战斗技能实例? 技能 = 角色脚本.数据.获取格子技能(格);
        需要移动的坐标[格].冷却进度 = 技能?.预计算踩格后进度() ?? 1;
        战场.人物移动到位触发回调(需要移动的坐标[格], 技能);
        return 版本 == 位置变更版本;
    }

    /// <summary>没有冷却的格子，人一走就亮回来。</summary>
    void 尝试重置离开格子遮罩()
    {
        // The pattern also matches null, so an empty cell is cleared too.
        if (上次触发格子索引 >= 0 && 角色脚本.数据.获取格子技能(上次触发格子索引) is not { 最大冷却: > 0 }) 需要移动的坐标[上次触发格子索引].冷却进度 = 0;
    }

    /// <summary>往前跳，经过的每一格都触发；敌人倒下就停住。跳着的时候不再起跳。</summary>
    public void 瞬移并触发经过格子固定(int 格子数)
    {
        if (正在瞬移) return;
        正在瞬移 = true;
        try { 瞬移(格子数); }
        finally { 正在瞬移 = false; }
    }

    void 瞬移(int 格子数)
    {
        位置变更版本++;
        // A restart replaces 角色脚本.数据 with a new object, so comparing the reference stops the jump
        // from running on into another round. The loop also covers at most one lap.
        战斗角色 这一轮 = 角色脚本.数据;
        int 起点 = 当前目标点索引, 跳过 = 0;
        for (; 跳过 < Math.Min(格子数, 需要移动的坐标.Length) && 战场.交战中 && 角色脚本.数据 == 这一轮; 跳过++)
        {
            设置位置到格子((当前目标点索引 + 1) % 需要移动的坐标.Length);
            触发当前格子();
        }
        if (角色脚本.数据 == 这一轮) 显示瞬移(起点, 跳过);
    }

    // 画面上的时刻

    /// <summary>从起点那一格起，跳过了这么多格。</summary>
    partial void 显示瞬移(int 起点, int 格子数);
}
