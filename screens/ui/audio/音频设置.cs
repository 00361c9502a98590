/*
 * Keeps two volumes in Preferences, held between 0 and 1 on both reading and writing; a key not
 * yet set reads as 1, and each write is saved at once.
 */
using Ink;

namespace 青砚山;

/// <summary>两个音量，记在这台机器上，不进存档。</summary>
public static class 音频设置
{
    const string 音乐音量键 = "audio.tap.music.volume", 音效音量键 = "audio.tap.sfx.volume";

    public static float 音乐音量 { get => 读取音量(音乐音量键); set => 写入音量(音乐音量键, value); }
    public static float 音效音量 { get => 读取音量(音效音量键); set => 写入音量(音效音量键, value); }

    static float 读取音量(string 键) => Math.Clamp(Preferences.Float(键, 1), 0, 1);

    static void 写入音量(string 键, float 音量)
    {
        Preferences.Set(键, Math.Clamp(音量, 0, 1));
        Preferences.Save();
    }
}
