using Ink;

namespace 青砚山;

/// <summary>按钮、掉落、受击和翻牌的短音效。</summary>
public static class 按钮音效服务
{
    static SoundPlayer? 音源;

    [AfterFirstScene]
    static void 初始化()
    {
        音源 = Scene.Keep(new Node("按钮音效服务")).Add<SoundPlayer>();
        Control.ClickTaken = 播放;
    }

    public static void 播放() => 播放音效("按钮音效");
    public static void 播放掉落音效() => 播放音效("掉落音效");
    public static void 播放受击音效() => 播放音效("受击音效");
    public static void 播放翻牌音效() => 播放音效("翻牌音效");

    static void 播放音效(string 名称)
    {
        if (音源.IsAlive() && 音频设置.音效音量 is > 0 and var 音量 && Sound.Load("音乐/音效/" + 名称) is { } 音效) 音源.PlayOnce(音效, 音量);
    }
}
