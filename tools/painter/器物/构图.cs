using SkiaSharp;
using 青砚山.界面;

namespace 青砚山.画师;

/// <summary>把几样小画拼成一幅。</summary>
public static class 构图
{
    /// <summary>后写的盖在上面。</summary>
    public static Action<案> 叠(params Action<案>[] 各层) => 台 =>
    {
        foreach (var 层 in 各层) 层(台);
    };

    /// <summary>把一幅画缩放、转动，中心落在 (x, y)。</summary>
    public static Action<案> 于(float x, float y, float 倍, Action<案> 画, float 角 = 0) => 台 => 台.摆(x, y, 倍, 角, () => 画(台));

    /// <summary>以 (x, y) 为原点，转过一个角度来画。</summary>
    public static void 立(案 台, float x, float y, float 角, Action 画)
    {
        台.布.Save();
        台.布.Translate(x, y);
        台.布.RotateDegrees(角);
        画();
        台.布.Restore();
    }

    public static Action<案> 象(Action<案, SKColor> 画, SKColor 色) => 台 => 画(台, 色);
}
