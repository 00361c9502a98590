/*
 * Plays short one-shot sounds through one kept player, made after the first scene, when clicks are
 * also hooked to 播放. The public methods choose a file, a pitch and a fade time, and 播放音效 does the
 * thinning. 近来 remembers, per name and loudness, when a sound last played and how much of it
 * lingers, so coins and drops share a file but are throttled apart.
 */
using Ink;

namespace 青砚山;

/// <summary>按钮、掉落、受击和翻牌的短音效。同一种声音挤在一起只响一次，来得越密越久就越轻：快打只是一阵细响，挂机时退到音乐后面。</summary>
public static class 按钮音效服务
{
    const double 最密间隔 = 0.07;

    /// <summary>D、C、G，背景音乐每一段都有这三个音；音效原来是 D。</summary>
    static readonly float[] 合乐音高 = [1, 8 / 9f, 4 / 3f];

    /// <summary>每种声音，轻的重的，上次什么时候响，耳朵里还留着多少。</summary>
    static readonly Dictionary<(string 名称, float 几成), (double 时, double 余响)> 近来 = [];

    static SoundPlayer? 音源;

    [AfterFirstScene]
    static void 初始化()
    {
        近来.Clear();
        音源 = Scene.Keep(new Node("按钮音效服务")).Add<SoundPlayer>();
        Control.ClickTaken = 播放;
    }

    public static void 播放() => 播放音效("按钮音效", 差不多(0.02f));
    public static void 播放受击音效() => 播放音效("受击音效", 差不多(0.08f), 淡忘秒数: 2);
    public static void 播放翻牌音效() => 播放音效("翻牌音效", 差不多(0.06f));

    public static void 播放掉落音效() => 播放音效("掉落音效", 合乐);
    /// <summary>每打倒一个都有，所以轻，不盖过难得的物品。</summary>
    public static void 播放货币音效() => 播放音效("掉落音效", 合乐, 淡忘秒数: 2, 几成: 0.25f);

    static void 播放音效(string 名称, float 音高, double 淡忘秒数 = 0.4, float 几成 = 1)
    {
        if (!音源.IsAlive() || 音频设置.音效音量 is not (> 0 and var 音量) || Sound.Load("音乐/音效/" + 名称) is not { } 音效) return;
        var (上次, 余响) = 近来.GetValueOrDefault((名称, 几成), (double.NegativeInfinity, 0));
        double 隔 = Clock.UnscaledNow - 上次;
        // Returns before anything is stored, so a skipped call does not push the window back.
        if (隔 < 最密间隔) return;
        // The first time, 隔 is infinite, the remainder decays to 0 and the sound has full
        // strength. With a fade of 0.4 seconds, a second play 0.1 seconds later finds 0.78 left
        // and is scaled by 1 over the cube root of 1.78, about 0.83.
        余响 *= Math.Exp(-隔 / 淡忘秒数);
        近来[(名称, 几成)] = (Clock.UnscaledNow, 余响 + 1);
        音源.PlayOnce(音效, 音量 * 几成 * (float)(1 / Math.Cbrt(1 + 余响)), 音高);
    }

    static float 合乐 => 合乐音高[Dice.Looks.Int(0, 合乐音高.Length)];

    /// <summary>每次都高低一点点，听不出是同一份录音。</summary>
    static float 差不多(float 幅度) => 1 + Dice.Looks.Float(-幅度, 幅度);
}
