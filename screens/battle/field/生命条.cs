using Ink;

namespace 青砚山;

/// <summary>头上的血条：生命缓缓到位，护盾叠在上面。</summary>
public sealed class 生命条 : Behaviour
{
    const double 全条秒数 = 1.2, 最短秒数 = 0.25, 回满全条秒数 = 0.2;
    const float 护盾最小显示比例 = 0.06f;

    战斗角色? _数据;
    (long 生命, long 上限, long 护盾) _现状;
    double _起始, _目标, _秒数, _计时;

    public Slider 滑条 { get; set; } = null!;
    public Image 护盾条 { get; set; } = null!;
    public Text 文本 { get; set; } = null!;

    /// <summary>换一个人；马上到位的不走缓动。</summary>
    public void 显示(战斗角色 数据, bool 马上到位)
    {
        _数据 = 数据;
        更新();
        if (马上到位) _计时 = _秒数;
    }

    protected override void OnLateUpdate()
    {
        if (!Screen.Watched) return;
        更新();
        if (_计时 > _秒数) return;
        _计时 += Clock.Delta;
        滑条.SetSilently(_计时 < _秒数 ? double.Lerp(_起始, _目标, _计时 / _秒数) : _目标);
    }

    void 更新()
    {
        if (_数据 is null) return;
        var 现状 = (_数据.当前生命, 上限: Math.Max(1, _数据.返回当前核心属性(属性.最大生命值)), _数据.护盾);
        if (现状 == _现状) return;
        _现状 = 现状;

        (_起始, _目标, _计时) = (滑条.Value, Math.Clamp((double)_现状.生命 / _现状.上限, 0, 1), 0);
        double 距离 = Math.Abs(_目标 - _起始);
        _秒数 = _目标 >= 0.999 ? 距离 * 回满全条秒数 : Math.Max(最短秒数, 距离 * 全条秒数);

        护盾条.Fill = _现状.护盾 > 0 ? Math.Max(护盾最小显示比例, (float)_现状.护盾 / _现状.上限) : 0;
        string 护盾文 = _现状.护盾 > 0 ? "  +" + 数值显示工具.格式化(_现状.护盾) : "";
        文本.Value = $"{数值显示工具.格式化(_现状.生命)}/{数值显示工具.格式化(_现状.上限)}{护盾文}";
    }
}
