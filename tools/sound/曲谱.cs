namespace 青砚山.乐师;

/// <summary>文字写的谱："A4/1.5" 是一拍半的 A4，"-/2" 歇两拍，"~" 由低处滑上来，"o" 是泛音，"|" 只为看得清。</summary>
public static class 曲谱
{
    const string 音级 = "C D EF G A B";

    public static List<音符> 读(string 谱, double 一拍)
    {
        var 各音 = new List<音符>();
        double 拍 = 0;
        foreach (string 记 in 谱.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            string[] 两半 = 记.Split('/');
            double 长 = double.Parse(两半[1]);
            var 奏 = 记[0] switch { '~' => 奏法.滑, 'o' => 奏法.泛, _ => 奏法.平 };
            if (记[0] != '-') 各音.Add(new(拍 * 一拍, 长 * 一拍, 频率(两半[0][^2..]), 奏));
            拍 += 长;
        }
        return 各音;
    }

    static double 频率(string 音名) => 440 * Math.Pow(2, (音级.IndexOf(音名[0]) + 12 * (音名[1] - '4') - 9) / 12.0);
}
