using Ink;

namespace 青砚山;

/// <summary>主角的动作：站着、跑、受伤、倒下。跑得越快，腿也越快。</summary>
public sealed class 骨骼角色表现 : Behaviour
{
    const string 待机动画 = "idle", 移动动画 = "run", 受伤动画 = "hurt0", 死亡动画 = "die";
    const float 最小移动动画倍率 = 0.5f, 最大移动动画倍率 = 3;

    bool _正在移动, _已死亡;

    public SpriteFrames 动画 { get; set; } = null!;

    string 当前循环 => _正在移动 ? 移动动画 : 待机动画;

    public void 初始化()
    {
        _正在移动 = _已死亡 = false;
        动画.Speed = 1;
        动画.Play(待机动画);
    }

    /// <summary>方向小于零朝左。</summary>
    public void 走动(float 方向, float 一格耗时)
    {
        if (_已死亡) return;
        if (Math.Abs(方向) > 0.01f) 动画.Turn(left: 方向 < 0);
        动画.Speed = Math.Clamp(1 / 一格耗时, 最小移动动画倍率, 最大移动动画倍率);
        换成(移动: true);
    }

    public void 停下()
    {
        if (_已死亡 || !_正在移动) return;
        动画.Speed = 1;
        换成(移动: false);
    }

    void 换成(bool 移动)
    {
        if (_正在移动 == 移动) return;
        _正在移动 = 移动;
        动画.Play(当前循环);
    }

    public void 播放受伤()
    {
        if (_已死亡) return;
        动画.Play(受伤动画, loop: false);
        动画.Queue(当前循环);
    }

    public void 播放死亡()
    {
        (_正在移动, _已死亡, 动画.Speed) = (false, true, 1);
        动画.Play(死亡动画, loop: false);
    }
}
