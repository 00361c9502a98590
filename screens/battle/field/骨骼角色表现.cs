/*
 * Picks the hero's looping animation from 正在移动 and plays hurt and death over it. 已死亡 blocks
 * walking, stopping and hurt until 初始化 clears it.
 */
using Ink;

namespace 青砚山;

/// <summary>主角的动作：站着、跑、受伤、倒下。跑得越快，腿也越快。</summary>
public sealed class 骨骼角色表现 : Behaviour
{
    public const string 死亡动画 = "die";
    const string 待机动画 = "idle", 移动动画 = "run", 受伤动画 = "hurt0";
    const float 最小移动动画倍率 = 0.5f, 最大移动动画倍率 = 3;

    bool 正在移动, 已死亡;

    public SpriteFrames 骨骼动画 { get; set; } = null!;

    string 当前循环 => 正在移动 ? 移动动画 : 待机动画;

    public void 初始化()
    {
        正在移动 = 已死亡 = false;
        骨骼动画.Speed = 1;
        骨骼动画.Play(待机动画);
    }

    /// <summary>方向小于零朝左。</summary>
    public void 走动(float 水平方向, float 走一格耗时)
    {
        if (已死亡) return;
        if (Math.Abs(水平方向) > 0.01f) 骨骼动画.Turn(left: 水平方向 < 0);
        // Speed is cells per second within limits: 0.5 seconds a cell gives 2, 0.2 gives 5 and is
        // cut to 3.
        骨骼动画.Speed = Math.Clamp(1 / 走一格耗时, 最小移动动画倍率, 最大移动动画倍率);
        设置移动状态(移动中: true);
    }

    public void 停下()
    {
        if (已死亡 || !正在移动) return;
        骨骼动画.Speed = 1;
        设置移动状态(移动中: false);
    }

    void 设置移动状态(bool 移动中)
    {
        // 走动 arrives every frame of walking; without this check Play would be called each time and
        // cut off a hurt animation.
        if (正在移动 == 移动中) return;
        正在移动 = 移动中;
        骨骼动画.Play(当前循环);
    }

    public void 播放受伤()
    {
        if (已死亡) return;
        骨骼动画.Play(受伤动画, loop: false);
        // Hurt does not loop, so the current loop is queued to follow it.
        骨骼动画.Queue(当前循环);
    }

    public void 播放死亡()
    {
        (正在移动, 已死亡, 骨骼动画.Speed) = (false, true, 1);
        骨骼动画.Play(死亡动画, loop: false);
    }
}
