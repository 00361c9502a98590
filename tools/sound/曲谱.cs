/*
 * Turns score text into timed notes. 各记 splits it into pitch and beats, and 读 adds up the beats
 * and asks 时 for seconds, so tempo may vary. Every mark except the bar needs a slash and a length.
 */
namespace 青砚山.乐师;

/// <summary>
/// 文字写的谱："A4/1.5" 是一拍半的 A4，"b4" 是降 B，"-/2" 歇两拍，"~" 由低处滑上来，">" 不再拨弦、滑到这个音，"o" 是泛音，"|" 只为看得清。
/// </summary>
public static class 曲谱
{
    /// <summary>
    /// A letter's position is its semitone above C, so the spaces count: C is 0, A is 9, b is 10.
    /// </summary>
    const string 音级 = "C D EF G AbB";

    public static double 拍数(string 谱) => 各记(谱).Sum(static 记 => 记.拍);

    /// <param name="时">第几拍在第几秒。</param>
    public static List<音符> 读(string 谱, Func<double, double> 时)
    {
        var 各音 = new List<音符>();
        double 拍 = 0;
        foreach (var (音, 长) in 各记(谱))
        {
            double 起 = 时(拍), 止 = 时(拍 += 长);
            if (音[0] == '>')
            {
                各音[^1].走.Add((起, 频率(音)));
                // The slide needs an earlier note to extend. The copy made by with shares the same
                // 走 list, so the slide just added is kept.
                各音[^1] = 各音[^1] with { 长 = 止 - 各音[^1].起 };
            }
            else if (音 != "-") 各音.Add(new(起, 止 - 起, 频率(音), 音[0] switch { '~' => 奏法.滑, 'o' => 奏法.泛, _ => 奏法.平 }));
        }
        return 各音;
    }

    static IEnumerable<(string 音, double 拍)> 各记(string 谱) =>
        from 记 in 谱.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries)
        select 记.Split('/') into 两半
        select (两半[0], double.Parse(两半[1]));

    /// <summary>
    /// Only the last two characters count, so leading signs drop out: "b4" gives 10 + 0 - 9 = 1
    /// semitone above 440, about 466 Hz.
    /// </summary>
    static double 频率(string 音) => 440 * Math.Pow(2, (音级.IndexOf(音[^2]) + 12 * (音[^1] - '4') - 9) / 12.0);
}
