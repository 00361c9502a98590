/*
 * Holds the current enemy's 战斗角色, attacks the hero on a timer and turns its death into a win. 初始化
 * swaps in new data and connects it to the display. On death 倒下 sets 已进入死亡流程, which makes 交战中
 * false, and announces the fall; the win is then reported at once, or by OnUpdate when 倒下剩余秒数 runs
 * out.
 */
using Ink;

namespace 青砚山;

/// <summary>当前的敌人。同一个位置，倒下一个换上一个。</summary>
public sealed partial class 敌人 : Behaviour, IClick
{
    public const float 死亡碎裂时长 = 1;
    const int 每步最多出手 = 5;

    double 攻击计时器;
    double 倒下剩余秒数;
    bool 跳过死亡动画;

    public 战斗管理器 战场 { get; set; } = null!;
    public 生命条 血条 { get; set; } = null!;
    public Image 本体图片 { get; set; } = null!;

    public 战斗角色 数据 { get; private set; } = new("敌人");
    public bool 是Boss { get; private set; }

    /// <summary>从生命耗尽，到这一场算赢。</summary>
    public bool 已进入死亡流程 { get; private set; }

    public void 初始化(战斗角色 敌人数据, bool 是否Boss, 敌人样貌? 样貌, bool 跳过死亡动画)
    {
        // Must be read before the flag is cleared below: a new stage means the previous one had
        // fallen and the death animation is to be skipped.
        bool 换了阶段 = 跳过死亡动画 && 已进入死亡流程;
        (数据, 是Boss, this.跳过死亡动画) = (敌人数据, 是否Boss, 跳过死亡动画);
        (已进入死亡流程, 攻击计时器) = (false, 0);
        本体图片.Sprite = (样貌 is { } 样 ? Resources.Sprite(样.图像) : null) ?? 随便一只妖灵();

        // These handlers add up, so 敌人数据 should be a new object for each call; the same one passed
        // twice would show everything double.
        数据.受伤回调 += 伤害量 => 播放受击动画(伤害量);
        数据.受伤反馈回调 += 反馈 => 显示伤害(反馈);
        数据.治疗回调 += 数量 => 显示恢复(数量, 吸血: false);
        数据.吸血回调 += 数量 => 显示恢复(数量, 吸血: true);
        数据.护盾变化回调 += 变化 => 护盾变化处理(变化);
        数据.死亡回调 += 倒下;
        血条.显示(数据, 马上到位: false);
        if (换了阶段) 变强();
        else 登场(样貌?.放大 ?? 1);
    }

    static Sprite? 随便一只妖灵() =>
        Resources.Sprites("图标/锁妖塔") is { Count: > 0 } 各妖灵 ? 各妖灵[Dice.Looks.Int(0, 各妖灵.Count)] : null;

    /// <summary>出手的快慢和主角走一格一样算；冻住时停在原处。</summary>
    protected override void OnFixedStep()
    {
        if (!战场.交战中 || 数据.获取效果总加成(Buff效果类型.冻结) > 0) return;
        攻击计时器 += Clock.FixedDelta;
        double 间隔 = 数据.速度换算();
        // Time left over stays in the timer: at 1.0 with an interval of 0.4 there are two attacks
        // and 0.2 remains. The cap bounds the work of one step, and 交战中 is checked again because
        // any hit may end the fight.
        for (int i = 0; i < 每步最多出手 && 攻击计时器 >= 间隔 && 战场.交战中; i++)
        {
            攻击计时器 -= 间隔;
            数据.普通攻击(战场.角色脚本.数据, 数据.物理攻击 < 数据.法术攻击 ? 伤害类型.法术伤害 : 伤害类型.物理伤害, 允许套装追击: true);
        }
    }

    void 倒下()
    {
        // Keeps a repeated death notice from restarting the countdown and announcing the fall
        // twice.
        if (已进入死亡流程) return;
        (已进入死亡流程, 倒下剩余秒数) = (true, 死亡碎裂时长);
        战场.敌人死亡开始回调();
        if (跳过死亡动画) 战场.敌人死亡回调();
        else 开始倒下();
    }

    protected override void OnUpdate()
    {
        // 受击时画面若出了错，死亡还没有说出来
        数据.尝试通知死亡();
        // Stays true after the countdown until 初始化 clears the flag; 结束战斗 ignores the repeats once
        // the fight is over.
        if (已进入死亡流程 && (倒下剩余秒数 -= Clock.Delta) <= 0) 战场.敌人死亡回调();
    }

    /// <summary>正在倒下的也答：强的主角面前，敌人多半在倒下。</summary>
    public void OnClick(Pointer 指针)
    {
        角色属性面板控制器.打开(数据);
        新手任务系统.上报(新手任务条件.查看怪物属性);
    }

    // 画面上的时刻

    partial void 登场(float 放大);
    /// <summary>还是它，下一阶段。</summary>
    partial void 变强();
    partial void 播放受击动画(long 伤害量);
    partial void 显示伤害(战斗伤害反馈信息 反馈);
    partial void 显示恢复(long 数量, bool 吸血);
    partial void 护盾变化处理(long 变化);
    /// <summary>接下来一秒里碎裂散去。</summary>
    partial void 开始倒下();
}
